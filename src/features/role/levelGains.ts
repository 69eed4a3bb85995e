import { type RewardLine, resourceLines } from '@/game/rewards/AwardManager';
import { type HeroUpLevelBean, present } from '@/protocol';

export interface LevelGains {
  readonly level: number;
  readonly limits: readonly { label: string; icon: string; rise: number }[];
  readonly rewards: readonly RewardLine[];
}

/** The limits count from the old level, however far back; the rewards are the new level's alone. */
export function levelGains(before: HeroUpLevelBean, after: HeroUpLevelBean): LevelGains {
  const { level, copper, food, items, equips } = after;
  const limits = [
    { label: '武将栏', icon: 'helmet', rise: after.heroMax - before.heroMax },
    { label: '武将等级上限', icon: 'upgrade', rise: after.herolevelMax - before.herolevelMax },
  ];
  return {
    level,
    limits: limits.filter(({ rise }) => rise > 0),
    rewards: [...resourceLines({ copper, food }), ...present(items), ...present(equips)],
  };
}
