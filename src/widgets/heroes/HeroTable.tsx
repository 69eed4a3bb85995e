/*
 * Lays out a fixed header above a virtual list whose rows show a hero's portrait, name,
 * profession, growth and attributes. The caller supplies the attribute values, the last column and
 * the list's own props, which pass straight through to `VirtualList`. Header and rows list their
 * cells separately, so a column added, moved or made optional in one must be changed in the other
 * too.
 */
import type { ComponentChildren, ComponentProps } from 'preact';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { HeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES, ATTRIBUTES, type Attributes } from '@/rules/heroes/attributes';
import { Column, Glyph, Label, qualityColor, Row, VirtualList } from '@/ui';
import { ATTRIBUTE_ICONS } from './HeroAttributes';
import { HeroName } from './HeroName';
import { HeroPortrait } from './HeroPortrait';
import css from './HeroTable.module.css';
import { TierStars } from './TierStars';

const ROW_HEIGHT = 140;

interface HeroTableProps
  extends Pick<ComponentProps<typeof VirtualList<HeroBean>>, 'name' | 'items' | 'onSelect' | 'empty'> {
  /**
   * Runs for all heroes on each render of the table and again for each row drawn, so it should be
   * cheap and give the same answer both times. Each value in the result counts towards the maxima,
   * not just those with a column.
   */
  attributesOf: (hero: HeroBean) => Attributes;
  /** Whether his portrait bears a red dot. */
  beckons?: (hero: HeroBean) => boolean;
  /** Gives the level a column of its own; otherwise it stands under the name. */
  levelColumn?: boolean;
  /** The last column. */
  action: { title: string; cell: (hero: HeroBean) => ComponentChildren };
}

/** Heroes side by side with their figures. Each bar is measured against the best figure in the list. */
export function HeroTable({ attributesOf, beckons, levelColumn, action, ...list }: HeroTableProps) {
  // The 1 keeps the divisor above zero when the items are still undefined, the list is empty or
  // all values are 0. With a best of 200, a value of 150 gets a bar of 75%.
  const best = Math.max(1, ...(list.items ?? []).flatMap((hero) => Object.values(attributesOf(hero))));

  const renderRow = (hero: HeroBean) => {
    const values = attributesOf(hero);
    // The hero's own highest value, unlike `best`, which spans the list. Equal highest values are
    // all marked.
    const forte = Math.max(...Object.values(values));
    return (
      <div class={css.row} style={{ '--quality': qualityColor(hero.quality) }}>
        <Row gap={26}>
          <HeroPortrait hero={hero} size={116} badge={beckons?.(hero)} />
          <Column grow gap={2} align="start">
            <HeroName hero={hero} rebirth title size="huge" truncate outlined class={css.name} />
            <Row gap={12}>
              <TierStars count={hero.wineCount} size={28} />
              {!levelColumn && <Label size="small">{HeroInfo.instance.getLv(hero.level)}</Label>}
            </Row>
          </Column>
        </Row>
        {levelColumn && <Label>{hero.level}</Label>}
        <Label>{HeroInfo.instance.getJobTroop(hero.jobTroop)}</Label>
        <Label bold size="huge" tone="gold">
          {hero.growth}
        </Label>
        {ATTRIBUTES.map((attribute) => (
          <span
            key={attribute}
            class={css.figure}
            data-forte={values[attribute] === forte || undefined}
            style={{ '--share': `${(100 * values[attribute]) / best}%` }}
          >
            {values[attribute]}
          </span>
        ))}
        <div>{action.cell(hero)}</div>
      </div>
    );
  };

  // `--figures` counts the columns between the name and the action: profession, growth and five
  // attributes make 7, and the level makes 8.
  return (
    <Column grow gap={0} style={{ '--figures': levelColumn ? 8 : 7 }}>
      <div class={css.head}>
        <span>武将</span>
        {levelColumn && <span>等级</span>}
        <span>类型</span>
        <span>成长</span>
        {ATTRIBUTES.map((attribute) => (
          <Row key={attribute} gap={6} justify="center">
            <Glyph icon={ATTRIBUTE_ICONS[attribute]} size={28} />
            {ATTRIBUTE_NAMES[attribute]}
          </Row>
        ))}
        <span>{action.title}</span>
      </div>
      <VirtualList
        {...list}
        label="武将"
        bare
        gap={8}
        rowHeight={ROW_HEIGHT}
        keyOf={({ id }) => id}
        render={renderRow}
      />
    </Column>
  );
}
