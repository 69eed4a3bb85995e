import { range } from '@/rules/numbers';
import { Relation, type RelationMap } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { Label, Plate, Row } from '@/ui';
import css from './hud.module.css';

const COLORS: Record<Relation, string> = {
  [Relation.ENEMY]: '#ff0000',
  [Relation.ALLY]: '#0000ff',
  [Relation.OWN]: '#00ff00',
  [Relation.SPAWN]: '#ff00ff',
};

const PREVAILING_SHARE = 2 / 3;

const LEGEND = [
  [Relation.OWN, '我方'],
  [Relation.ALLY, '盟方'],
  [Relation.ENEMY, '敌方'],
] as const;

/** Path data of the cells within `reach` of one. The chart's origin is the middle of the first cell. */
function diamond({ x, y }: Cell, reach = 0): string {
  const half = 2 * reach + 1;
  return `M${x - y} ${x + y - half}l${-half} ${half} ${half} ${half} ${half} ${-half}z`;
}

const peak = ({ x, y }: Cell) => `M${x - y - 0.9} ${x + y + 0.6}l.8-2.2 .4 1 .25-.4 .45 1.6z`;

/** The walled town and the roads to its gates. */
function Town({ city, size }: { city: Cell; size: number }) {
  const { x, y } = city;
  const last = size - 1;
  return (
    <>
      <path class={css.roads} d={`M${-y} ${y}l${last} ${last}M${x} ${x}l${-last} ${last}`} />
      <path class={css.town} d={diamond(city, SiegeConst.TOWN_REACH)} />
    </>
  );
}

const hall = ({ x, y }: Cell) => `M${x - y - 1.5} ${x + y - 0.6}q.8-.3 .9-1.5h1.2q.1 1.2 .9 1.5h-.7v1.4h-1.6v-1.4z`;

interface SiegeMiniMapProps {
  /** Cells a side. */
  size: number;
  relations: RelationMap;
  city: Cell | undefined;
}

/** A chart of who holds what. Whoever holds nearly all is only hatched in, so that the others' ground stands out. */
export function SiegeMiniMap({ size, relations, city }: SiegeMiniMapProps) {
  const holdings = Object.values(Relation).map((type) => ({
    type,
    cells: [...relations.values()].filter((cell) => cell.type === type),
  }));
  const span = range(0, size - 1);
  const crags = span.flatMap((x) => span.map((y) => ({ x, y }))).filter((cell) => !relations.has(cellKey(cell)));
  const middle = (size - 1) / 2;
  return (
    <Plate name="minimap" class={css.minimap} gap={6} padding={14}>
      <svg viewBox={`${-size} -1 ${2 * size} ${2 * size}`} preserveAspectRatio="none" role="img" aria-label="战场地图">
        <path class={css.land} d={diamond({ x: middle, y: middle }, middle)} />
        {city && <Town city={city} size={size} />}
        {holdings.map(({ type, cells }) => (
          <path
            key={type}
            class={cells.length > relations.size * PREVAILING_SHARE ? css.prevailing : css.held}
            d={cells.map((cell) => diamond(cell)).join('')}
            style={{ '--wash': COLORS[type] }}
            data-relation={type}
          />
        ))}
        {city && <path class={css.crags} d={crags.map(peak).join('')} />}
        {city && <path class={css.hall} d={hall(city)} />}
      </svg>
      <Row justify="evenly" gap={0}>
        {LEGEND.map(([type, caption]) => (
          <Row key={type} gap={8}>
            <i style={{ '--wash': COLORS[type] }} />
            <Label size="small">{caption}</Label>
          </Row>
        ))}
      </Row>
    </Plate>
  );
}
