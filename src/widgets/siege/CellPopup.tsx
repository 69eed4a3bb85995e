import type { Point } from '@/platform/canvas/geometry';
import type { MapMarchBean } from '@/protocol';
import { clamp } from '@/rules/numbers';
import type { CellOrder } from '@/rules/siege/cells';
import { troopsOf } from '@/rules/siege/marches';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { colored, type Markup, markup } from '@/rules/text';
import { Button, Divider, Glyph, Label, Plate, ProgressBar, RichText, Row } from '@/ui';
import css from './map.module.css';
import { Pin } from './Pin';

const OWNER_COLOR = '#ebc80e';
/** On the live map, the heights between which a pop-up and its order are clear of the bars, however far it is scrolled. */
const HIGHEST = SiegeConst.MAP_DIBAN_HEIGH / 2 - 247;
const LOWEST = 190 - SiegeConst.MAP_DIBAN_HEIGH / 2;
const SALLY_LIFT = 50;

const ORDERS = {
  attack: { caption: '攻占', icon: 'sword' },
  move: { caption: '行军', icon: 'march' },
  join: { caption: '加入战局', icon: 'battle' },
} as const satisfies Record<CellOrder, unknown>;

interface CellPopupProps {
  /** The cell's centre. */
  at: Point;
  title: string;
  walls: number;
  /** Those that start on the cell. */
  marches: readonly MapMarchBean[];
  /** Only on friendly ground are the troops known exactly. */
  isFriend: boolean;
  /** Its button is the anchor `btn_<order>`. */
  order: CellOrder | undefined;
  onOrder(order: CellOrder): void;
}

function ownerLines(marches: readonly MapMarchBean[]): Markup[] {
  const lines = marches.map(
    ({ playerName, legionName }) => markup`${colored(OWNER_COLOR, playerName)}${legionName && `(${legionName})`}`,
  );
  return [...new Map(lines.map((line) => [line.source, line])).values()];
}

/** What is on a tapped cell, and the one order that suits it. */
export function CellPopup({ at, title, walls, marches, isFriend, order, onOrder }: CellPopupProps) {
  const { num, numMax } = troopsOf(...marches);
  return (
    <Pin at={{ x: at.x, y: clamp(at.y, LOWEST, HIGHEST) }} class={css.front}>
      <Plate name="siegefunction" class={css.popup} gap={6} padding={14} align="center">
        <Label title size="large" tone="gold">
          {title}
        </Label>
        {walls > 0 && (
          <Row gap={8}>
            <Glyph icon="wall" size={30} tone="gold" />
            <Label size="small">{`城防${walls}`}</Label>
          </Row>
        )}
        {marches.length > 0 && <Divider />}
        {ownerLines(marches).map((line) => (
          <RichText key={line.source} size="small" text={line} />
        ))}
        {num > 0 && isFriend && <ProgressBar label="兵力" width={220} value={num} max={numMax} caption={num} />}
        {num > 0 && !isFriend && <Label tone="red">{`约${Math.round(num / 1000)}k`}</Label>}
      </Plate>
      {order && (
        <div class={css.order}>
          <Button name={`btn_${order}`} icon={ORDERS[order].icon} onClick={() => onOrder(order)}>
            {ORDERS[order].caption}
          </Button>
        </div>
      )}
    </Pin>
  );
}

export function SallyButton({ at, onClick }: { at: Point; onClick(): void }) {
  return (
    <Pin at={{ x: at.x, y: at.y + SALLY_LIFT }} class={css.front}>
      <div class={css.sally}>
        <Button name="btn_sally" kind="lacquer" icon="horse" onClick={onClick}>
          突围
        </Button>
      </div>
    </Pin>
  );
}
