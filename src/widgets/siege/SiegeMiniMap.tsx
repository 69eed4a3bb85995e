import { Relation, type RelationMap } from '@/rules/siege/cells';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import type { Cell } from '@/rules/world/MapConst';
import { Label, Plate, Row } from '@/ui';
import css from './hud.module.css';

const COLORS: Record<Relation, string> = {
  [Relation.ENEMY]: '#ff0000',
  [Relation.ALLY]: '#0000ff',
  [Relation.OWN]: '#00ff00',
  [Relation.SPAWN]: '#ff00ff',
};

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

interface SiegeMiniMapProps {
  /** Cells a side. */
  size: number;
  relations: RelationMap;
  city: Cell | undefined;
}

/** A chart of who holds what, with the town's rampart. The bare land shows where there is nothing to hold. */
export function SiegeMiniMap({ size, relations, city }: SiegeMiniMapProps) {
  const middle = (size - 1) / 2;
  return (
    <Plate name="minimap" class={css.minimap} gap={6} padding={14}>
      <svg viewBox={`${-size} -1 ${2 * size} ${2 * size}`} preserveAspectRatio="none" role="img" aria-label="战场地图">
        <path class={css.land} d={diamond({ x: middle, y: middle }, middle)} />
        {Object.values(Relation).map((type) => {
          const cells = [...relations.values()].filter((cell) => cell.type === type);
          return (
            <path key={type} class={css.held} fill={COLORS[type]} d={cells.map((cell) => diamond(cell)).join('')} />
          );
        })}
        {city && <path class={css.rampart} d={diamond(city, SiegeConst.TOWN_REACH)} />}
      </svg>
      <Row justify="evenly" gap={0}>
        {LEGEND.map(([type, caption]) => (
          <Row key={type} gap={8}>
            <i style={{ background: COLORS[type] }} />
            <Label size="small">{caption}</Label>
          </Row>
        ))}
      </Row>
    </Plate>
  );
}
