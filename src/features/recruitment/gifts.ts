import type { FavorHeroBean } from '@/game/favor/FavorHeroBean';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import { secondsUntil } from '@/game/TimeManager';
import { type Markup, StringUtil, texts } from '@/rules/text';
import { everySecond } from '@/ui';
import type { Standing } from './FavorLedger';

const t = texts('ui_favor');

/** The warmer a hero already is, the warmer his thanks. */
const THANKS = [
  { from: 0.8, key: 'msg_3' },
  { from: 0.4, key: 'msg_2' },
];

/** A hero who joins starts again from nothing. */
export const hasJoined = (favorAfterGift: number) => favorAfterGift <= 0;

/** What a hero says to a gift that took him from `before` to `favorAfter`. */
export function thanksFor(
  hero: Pick<FavorHeroBean, 'name' | 'quality'>,
  before: Pick<Standing, 'favor' | 'limit'>,
  favorAfter: number,
): Markup {
  const warmth = before.limit > 0 ? before.favor / before.limit : 0;
  const phrases = t(THANKS.find(({ from }) => warmth >= from)?.key ?? 'msg_1').split('|');
  return t.rich('msg', {
    color: HeroInfo.instance.getNameColor(hero.quality),
    name: hero.name,
    context: phrases[Math.floor(Math.random() * phrases.length)],
    num: (hasJoined(favorAfter) ? before.limit : favorAfter) - before.favor,
  });
}

/** The wait for the next gift, if there is one. A `render` that calls this ticks until it is over. */
export function giftWait({ unlockTime }: Standing): string | undefined {
  const seconds = secondsUntil(unlockTime);
  if (seconds <= 0) return undefined;
  everySecond();
  return StringUtil.getShortTime(seconds);
}
