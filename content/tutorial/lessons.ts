import { press, tap, visit } from './steps';

// Steps that several chapters take in the same order.

export const claim = (news: string) => tap(`${news}\n点击「领取」，收下奖励。`);

/** A building chapter: hurry the work, then claim its quest. The first step also points at the speed-up item. */
export const hurry = (building: string, news: string) => [
  visit(`「${building}」正在施工。\n点这里加速，早些完工。`),
  claim(news),
];

/** From the enemy's line-up to the attack, with one hero. */
export const attack = (sizeUp: string, pick: string, charge: string) => [
  press(`${sizeUp}\n点击「进攻」。`),
  tap(`${pick}\n点击「武将」选他出战。`),
  press(`点击「进攻」，${charge}`),
];

/** From the main screen to a hero who stands in the formation with his troops. */
export const appoint = (place: string, hero: string, troop: string, virtue: string) => [
  press('点击「编队」，安排武将上阵。'),
  tap(`点击编队一的「${place}」。`),
  tap(`选择${hero}。`),
  tap(`选择「${troop}」，${virtue}。`),
  press('点击「确定」，兵马就交给他了。'),
];
