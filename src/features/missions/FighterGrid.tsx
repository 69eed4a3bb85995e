/*
 * Draws a grid of heroes with portrait, stars, troops and stamina, and marks the chosen ones. The
 * choice belongs to the parent: it comes in as `chosenIds`, and a selection goes out through
 * `onSelect`. Both the attack picker and the city visit use it.
 */
import { isIdle } from '@/game/heroes/availability';
import { HeroUtil } from '@/game/heroes/HeroUtil';
import type { HeroBean } from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { Column, Grid, Label, ProgressBar, Row, Tag } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TierStars } from '@/widgets/heroes/TierStars';
import css from './missions.module.css';

interface FighterGridProps {
  heroes: readonly HeroBean[];
  chosenIds: readonly number[];
  onSelect: (hero: HeroBean) => void;
}

/**
 * `order` starts at 1, and 0 draws no badge. A busy hero is only greyed and tagged here; refusing
 * him is left to whoever handles `onSelect`.
 */
function Fighter({ hero, order }: { hero: HeroBean; order: number }) {
  const busy = !isIdle(hero);
  return (
    <>
      <Column gap={6} align="center" class={css.face}>
        <HeroPortrait hero={hero} size={128} grey={busy} />
        <TierStars count={hero.segmentCount} />
        {order > 0 && <span class={css.order}>{order}</span>}
      </Column>
      <Column grow gap={10}>
        <Row justify="between">
          <HeroName hero={hero} rebirth truncate />
          {busy && <Tag tone="red">忙碌中</Tag>}
        </Row>
        <Gauge
          label={BarracksInfo.instance.getTroopName(hero.troopId)}
          value={hero.currTroop}
          max={HeroUtil.getMaxTroop(hero)}
          tone="green"
        />
        <Gauge label="体力" value={hero.strength} max={hero.strengthMax} tone="gold" />
      </Column>
    </>
  );
}

/**
 * The label is taken out for its own column and then given to the bar again, while value, maximum
 * and tone pass straight through.
 */
function Gauge({ label, ...bar }: { label: string; value: number; max: number; tone: 'green' | 'gold' }) {
  return (
    <Row gap={8}>
      <Label size="small" tone="dim" width={100} truncate>
        {label}
      </Label>
      <ProgressBar grow caption label={label} {...bar} />
    </Row>
  );
}

/** The heroes of the formations. The chosen ones are numbered in the order of choosing. */
export function FighterGrid({ heroes, chosenIds, onSelect }: FighterGridProps) {
  // `indexOf` gives -1 for a hero who is not chosen, so adding 1 turns that into order 0. With
  // `chosenIds` of [7, 3], hero 3 gets 2 and hero 9 gets 0.
  return (
    <Grid
      name="list"
      label="出征武将"
      columns={3}
      items={heroes}
      keyOf={({ id }) => id}
      selected={({ id }) => chosenIds.includes(id)}
      onSelect={onSelect}
      empty="此封地没有编入编队的武将"
      render={(hero) => <Fighter hero={hero} order={chosenIds.indexOf(hero.id) + 1} />}
    />
  );
}
