import { secondsUntil } from '@/game/TimeManager';
import { type HeroBean, HeroConstants } from '@/protocol';

declare module '@/net/events' {
  interface ClientEvents {
    /** The id of the hero who is to do the persuading. */
    seletedCapitulateHero: number;
  }
}

/** A legion's captive is put on display before anyone may persuade him: the seconds of that which are left. */
export function displaySecondsLeft({ inLegionTime }: HeroBean): number {
  if (inLegionTime <= 0) return 0;
  return Math.max(secondsUntil(inLegionTime + HeroConstants.LEGION_HERO_CAPTRUE_TIME), 0);
}
