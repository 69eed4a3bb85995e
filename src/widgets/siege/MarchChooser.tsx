/*
 * Offers the given marches as a horizontal list of cards and passes on the one that is tapped. A
 * tap is first checked against the rules for the march's present state; a refusal ends in a
 * message, and otherwise the card is raised before the caller hears of it. What the march record
 * lacks about its leader is looked up through `leaderOf` for each card.
 */
import { useState } from 'preact/hooks';
import { serverNow } from '@/game/TimeManager';
import { type HeroBean, type MapMarchBean, present } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { isBusy, refusalOf, statusOf, troopsOf } from '@/rules/siege/marches';
import { classes, DialogCtrl, Fact, Heading, List, Plate, ProgressBar, Tag } from '@/ui';
import { HeroName } from '@/widgets/heroes/HeroName';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import { TierStars } from '@/widgets/heroes/TierStars';
import css from './hud.module.css';

type Leader = Partial<Pick<HeroBean, 'name' | 'rebirthCount' | 'segmentCount'>>;

interface MarchChooserProps {
  marches: readonly MapMarchBean[];
  /** What a march's own record does not say about its leader. */
  leaderOf(march: MapMarchBean): Leader | undefined;
  /** Not for a march that is moving or resting: that is refused with a toast. */
  onPick(march: MapMarchBean): void;
}

function Entry({ march, leader, raised }: { march: MapMarchBean; leader: Leader | undefined; raised: boolean }) {
  const heroes = present(march.heroes);
  const { num, numMax } = troopsOf(march);
  // The order of the spread matters: a name in `leader` replaces the march's own, while the
  // quality comes last and is that of the first hero. Without a leader the spread adds nothing,
  // and the march's name stays.
  const named = { name: march.firstHeroName, ...leader, quality: heroes[0]?.quality };
  return (
    <Plate class={classes(css.entry, raised && css.raised)} gap={4} padding={12} align="center">
      <HeroPortrait hero={heroes[0]} size={128} count={`x${heroes.length}`} grey={isBusy(march)} />
      {isBusy(march) && (
        <Tag name="sp_status" tone="red" class={css.busy}>
          {BattleInfo.getSiegeBattleMarchStatus(statusOf(march))}
        </Tag>
      )}
      <HeroName hero={named} rebirth truncate />
      <TierStars count={leader?.segmentCount ?? 0} size={26} />
      <Fact label="兵力">{num}</Fact>
      <ProgressBar label="兵力" width={180} value={num} max={numMax} />
    </Plate>
  );
}

/** Asks which march is to carry out an order. Its list is the anchor "mytroops". */
export function MarchChooser({ marches, leaderOf, onPick }: MarchChooserProps) {
  // Holds the record itself and is compared by identity, so a card stays raised as long as that
  // same object is in the list.
  const [raised, setRaised] = useState<MapMarchBean>();
  const pick = (march: MapMarchBean) => {
    // Judged at the moment of the tap, not of the last render, since a march may have changed its
    // state in between. A refusal returns before anything is set, so the card raised earlier stays
    // raised and `onPick` is not called.
    const refusal = refusalOf(march, serverNow());
    if (refusal) return DialogCtrl.instance.showMsg(refusal);
    setRaised(march);
    onPick(march);
  };
  return (
    <div class={css.chooser}>
      <Heading center>请选择部队</Heading>
      <List
        name="mytroops"
        horizontal
        bare
        class={css.choices}
        items={marches}
        keyOf={({ id }) => id}
        empty="战场上没有您的部队"
        onSelect={pick}
        render={(march) => <Entry march={march} leader={leaderOf(march)} raised={march === raised} />}
      />
    </div>
  );
}
