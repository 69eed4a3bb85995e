/*
 * Gathers a hero's five attributes through `HeroUtil`. The equipment flag reaches power, manage
 * and intelli, while glamour and politics are worked out without it.
 */
import type { HeroBean } from '@/protocol';
import type { Attributes } from '@/rules/heroes/attributes';
import { HeroUtil } from './HeroUtil';

/** Spent points always count, equipment only if asked for. */
export function attributeTotals(hero: HeroBean, withEquip: boolean): Attributes {
  return {
    power: HeroUtil.getPower(hero, withEquip),
    manage: HeroUtil.getManage(hero, withEquip),
    intelli: HeroUtil.getIntelli(hero, withEquip),
    glamour: HeroUtil.getGlamour(hero),
    politics: HeroUtil.getPolitics(hero),
  };
}
