import { Relation, type RelationMap } from '@/rules/siege/cells';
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

/** The whole grid, `size` cells a side, coloured by who holds what. */
export function SiegeMiniMap({ size, relations }: { size: number; relations: RelationMap }) {
  const diamonds = (wanted: Relation) =>
    [...relations.values()]
      .filter(({ type }) => type === wanted)
      .map(({ x, y }) => `M${x - y + size} ${x + y}l-1 1 1 1 1-1z`)
      .join('');
  return (
    <Plate name="minimap" class={css.minimap} gap={6} padding={14}>
      <svg viewBox={`0 0 ${2 * size} ${2 * size}`} preserveAspectRatio="none" role="img" aria-label="战场地图">
        {Object.values(Relation).map((type) => (
          <path key={type} d={diamonds(type)} fill={COLORS[type]} data-relation={type} />
        ))}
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
