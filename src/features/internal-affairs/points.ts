import { InternalManager } from '@/game/campaign/InternalManager';
import { KeyValueBean, type MypBean, type MypUpDescBean } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { texts } from '@/rules/text';

const t = texts('ui_internal');

const TOP_TITLE = 10;

/** The point as the server has listed it since. */
export const latest = (point: MypBean) =>
  InternalManager.instance.list.find(({ type }) => type === point.type) ?? point;

export const isUnlocked = ({ lock }: MypBean) => lock === 1;
export const hasHeroSlot = ({ lockHero }: MypBean) => lockHero !== 0;

/** The id of the resource or item that a kind of point produces. */
export const goodsOf = (kind: number) => t(`type_sp_${kind}`).replace(/\s/g, '').split('|')[1] ?? '';

/** A point earns a new badge with every second level. */
export const titleOf = ({ level }: MypBean) => clamp(Math.ceil(level / 2), 1, TOP_TITLE);

/** What the next level brings, as the rows of the target preview. */
export function levelUpGains(point: MypBean, next: MypUpDescBean | undefined): KeyValueBean[] {
  if (!next) return [];
  return [next.level > point.level ? next.level : 0, next.food, next.stock, next.pop]
    .map((value, index) => KeyValueBean.create({ id: String(index + 1), value }))
    .filter(({ value }) => value > 0);
}

/** The population that a point can reach with these soldiers, each of whom counts for `perSoldier`. */
export const reachWith = ({ popCur, popMax }: MypBean, soldiers: number, perSoldier: number) =>
  clamp(popCur + soldiers * perSoldier, popCur, popMax);

export const soldiersFor = ({ popCur }: MypBean, population: number, perSoldier: number) =>
  perSoldier > 0 ? Math.ceil((population - popCur) / perSoldier) : 0;
