/*
 * Renders one march's card as of a single moment: the clock is read during the render, and the
 * phase, the time left and the troop numbers are worked out from the march record then. The
 * portrait is that of the first hero present in the record, while the name is the one that the
 * march itself carries.
 */
import { serverNow } from '@/game/TimeManager';
import { type MapMarchBean, present } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { progressOf, troopsOf } from '@/rules/siege/marches';
import { StringUtil } from '@/rules/text';
import { everySecond, Label, ProgressBar, Row } from '@/ui';
import { HeroPortrait } from '@/widgets/heroes/HeroPortrait';
import css from './map.module.css';

/** The card that floats above a march. */
export function HeroTitle({ march, shownAt }: { march: MapMarchBean; shownAt: number }) {
  const { status, left, total } = progressOf(march, shownAt, serverNow());
  // Asked for only while time is left: once `left` is 0 the text is the fixed '--:--' and has
  // nothing more to count.
  if (left > 0) everySecond();
  const { num, numMax } = troopsOf(march);
  const leader = present(march.heroes)[0];
  return (
    <div class={css.card} data-state={march.state} data-anchor="herotitle" data-row={march.id}>
      <HeroPortrait hero={leader && { iconId: leader.iconId, quality: leader.quality }} size={72} />
      <div class={css.facts}>
        <Label size="small" bold truncate>
          {march.firstHeroName}
        </Label>
        <ProgressBar label="兵力" value={num} max={numMax} height={9} />
        <Row gap={8} justify="between" class={css.status}>
          <span>{BattleInfo.getSiegeBattleMarchStatus(status)}</span>
          <span>{left > 0 ? StringUtil.getShortTime(left) : '--:--'}</span>
        </Row>
        <ProgressBar label="剩余时间" tone="gold" value={left} max={total} height={7} />
      </div>
    </div>
  );
}
