import type { ComponentChildren } from 'preact';
import type { PlayerEquipBean } from '@/protocol';
import { GAIN_COLOR } from '@/rules/text';
import { Column, Heading, Label, Plate, Row, Spacer } from '@/ui';
import { PieceSlot } from '@/widgets/items/PieceSlot';
import { typeOf } from './pieces';

const NO_GAIN_COLOR = '#6a97d0';

const BONUSES = [
  { label: '攻击+', field: 'attackAdd' },
  { label: '防御+', field: 'defendAdd' },
  { label: '生命+', field: 'hpAdd' },
] as const;

interface PieceSideProps {
  name: string;
  title: string;
  piece: PlayerEquipBean | undefined;
  /** Said in place of a piece. */
  empty: string;
  /** Colours each bonus by whether it beats that of the worn piece. */
  against?: { worn: PlayerEquipBean | undefined };
  children: ComponentChildren;
}

/** One side of the comparison between the worn piece and the chosen one. */
export function PieceSide({ name, title, piece, empty, against, children }: PieceSideProps) {
  const colorOf = (field: (typeof BONUSES)[number]['field']) => {
    if (!against) return undefined;
    return (piece?.[field] ?? 0) > (against.worn?.[field] ?? 0) ? GAIN_COLOR : NO_GAIN_COLOR;
  };
  return (
    <Plate name={name} grow>
      <Heading center>{title}</Heading>
      <Column align="center" gap={6} height={330}>
        <PieceSlot piece={piece} size={210} count={undefined} />
        <Label size="large" bold quality={piece?.quality} tone="dim">
          {piece ? (typeOf(piece)?.name ?? piece.equipId) : empty}
        </Label>
        {piece && <Label size="small" tone="gold">{`强化等级${piece.level}`}</Label>}
      </Column>
      <Row justify="center">
        <Column gap={0}>
          {BONUSES.map(({ label, field }) => (
            <Label key={field} size="large">
              {label}
              <Label bold color={colorOf(field)}>
                {piece?.[field] ?? 0}
              </Label>
            </Label>
          ))}
        </Column>
      </Row>
      <Spacer />
      {children}
    </Plate>
  );
}
