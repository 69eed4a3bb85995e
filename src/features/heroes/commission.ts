import type { CommHeroRuleBean, HeroBean, SimpleCommHeroBean } from '@/protocol';
import { t } from './wording';

/** A hero's deputy slots, as the server last told them. */
export interface Commission {
  readonly rulelist: readonly CommHeroRuleBean[];
  readonly simplecommherolist: readonly SimpleCommHeroBean[];
  /** The items that sending a deputy away would take. */
  readonly qiansannum: number;
}

export interface DeputySlot {
  readonly title: string;
  readonly rule: CommHeroRuleBean;
  readonly deputy: SimpleCommHeroBean | undefined;
  readonly locked: boolean;
  /** The deputy's name, or why there is none. */
  readonly label: string;
}

export const NO_COMMISSION: Commission = { rulelist: [], simplecommherolist: [], qiansannum: 1 };

export const SLOT_TITLES = ['突前', '局左', '戍卫', '居右', '殿后'];

export function deputySlots(hero: HeroBean, { rulelist, simplecommherolist }: Commission): DeputySlot[] {
  return SLOT_TITLES.flatMap((title, index) => {
    const rule = rulelist[index];
    if (!rule) return [];
    const deputy = simplecommherolist.find(({ col }) => col === rule.col);
    const locked = hero.level < rule.level;
    const vacancy = locked ? t('副将栏未解锁', { lv: rule.level }) : t('副将栏未任命');
    return [{ title, rule, deputy, locked, label: deputy?.name ?? vacancy }];
  });
}
