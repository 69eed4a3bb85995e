/*
 * Draws one half of a comparison between two pieces of equipment: the piece with its name and
 * level, its three bonuses, and below them whatever the caller passes as children. Without a piece
 * the layout stays the same, with the `empty` text as the name and zeros as the bonuses.
 */
import type { ComponentChildren } from 'preact';
import type { PlayerEquipBean } from '@/protocol';
import { GAIN_COLOR } from '@/rules/text';
import { Column, Glyph, Heading, Label, Spacer } from '@/ui';
import { PieceSlot } from '@/widgets/items/PieceSlot';
import css from './PieceSide.module.css';
import { typeOf } from './pieces';
import { Showcase } from './Showcase';

const NO_GAIN_COLOR = '#6a97d0';

/**
 * `as const` keeps each `field` a literal type, which lets it index a piece below.
 */
const BONUSES = [
  { label: '攻击+', field: 'attackAdd', icon: 'sword' },
  { label: '防御+', field: 'defendAdd', icon: 'shield' },
  { label: '生命+', field: 'hpAdd', icon: 'heal' },
] as const;

/**
 * `against` wraps the worn piece in an object so that two cases stay apart: leaving it out means
 * no comparison and no colouring, while `worn: undefined` means comparing with an empty slot.
 */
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
  const bonus = ({ label, field, icon }: (typeof BONUSES)[number]) => {
    const value = piece?.[field] ?? 0;
    // Only a strictly higher value is a gain: 15 against 15 gets `NO_GAIN_COLOR`, while 15 against
    // an empty slot is compared with 0 and gets `GAIN_COLOR`.
    const isGain = value > (against?.worn?.[field] ?? 0);
    return (
      <div key={field} class={css.bonus}>
        <Glyph icon={icon} size={36} tone="gold" />
        <Label grow size="large">
          {label}
          <Label bold color={against && (isGain ? GAIN_COLOR : NO_GAIN_COLOR)}>
            {value}
          </Label>
        </Label>
      </div>
    );
  };
  return (
    <Showcase name={name} quality={piece?.quality ?? 0} grow align="stretch" class={css.side}>
      <Heading center>{title}</Heading>
      <Column align="center" gap={6} height={330}>
        <PieceSlot piece={piece} size={210} count={undefined} />
        <Label class={css.name} size="large" bold outlined quality={piece?.quality} tone="dim">
          {piece ? (typeOf(piece)?.name ?? piece.equipId) : empty}
        </Label>
        {piece && <Label size="small" tone="gold" outlined>{`强化等级${piece.level}`}</Label>}
      </Column>
      <Column gap={6}>{BONUSES.map(bonus)}</Column>
      <Spacer />
      {children}
    </Showcase>
  );
}
