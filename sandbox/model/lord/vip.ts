import { PlayerVipInfo, VipInfoBean } from '@/protocol';
import { upTo } from '../../../content/tables/rows';
import { type Lord, lordState } from '../../core';
import { profileOf } from './profile';

/** The gold bought in all that reaches each level, from 1. */
const THRESHOLDS = [60, 300, 1000, 2000, 5000, 10_000, 20_000, 50_000, 100_000, 200_000];
const HERO_PLACES_PER_LEVEL = 2;

const vipOf = lordState('vip', () => ({ paidGold: 0 }));

export const vipLevel = (lord: Lord) => THRESHOLDS.filter((gold) => vipOf(lord).paidGold >= gold).length;

export const vipHeroPlaces = (lord: Lord) => HERO_PLACES_PER_LEVEL * vipLevel(lord);

/** The privileges of a VIP level; all are 0 at level 0. */
export function vipRule(level: number): VipInfoBean {
  const percent = 2 * level;
  const needPayGold = THRESHOLDS[level - 1] ?? 0;
  const privileges = [
    `建筑时间缩短<绿色小号字体>${percent}%</绿色小号字体>`,
    `研究时间缩短<绿色小号字体>${percent}%</绿色小号字体>`,
    `招募士兵加成<绿色小号字体>${percent}%</绿色小号字体>`,
    `劝降成功率增加<绿色小号字体>${percent}%</绿色小号字体>`,
    `武将上限增加<绿色小号字体>${HERO_PLACES_PER_LEVEL * level}</绿色小号字体>`,
  ];
  return VipInfoBean.create({
    level,
    needPayGold,
    mainDesc: `累计充值${needPayGold}黄金即可成为VIP${level}`,
    detailDesc: [`VIP${level}特权`, ...privileges].join('$'),
    lowerBuildingCdPercent: percent,
    lowerTechCdPercent: percent,
    lowerHireTroopPercent: percent,
    boostPersuadeHeroPercent: percent,
  });
}

export function vipRecord(lord: Lord): PlayerVipInfo {
  const level = vipLevel(lord);
  // The client takes this share off again to find the places that VIP gives.
  const levelShare = Math.min(Math.ceil(profileOf(lord).level / 5), 20);
  return PlayerVipInfo.create({
    vipLevel: level,
    currPayGold: vipOf(lord).paidGold,
    needPayGold: THRESHOLDS[level] ?? THRESHOLDS.at(-1),
    maxHeroCount: levelShare + vipHeroPlaces(lord),
    persuadeHeroPercent: vipRule(level).boostPersuadeHeroPercent,
    vipInfos: upTo(THRESHOLDS.length).map(vipRule),
  });
}

/** Counts bought gold towards the VIP level; the gold itself is given by `earn`. */
export function addPaidGold(lord: Lord, gold: number): void {
  vipOf(lord).paidGold += gold;
  lord.push('PlayerVipUpdate', { vipInfo: vipRecord(lord) });
}
