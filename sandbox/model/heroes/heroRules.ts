/*
 * Sets the costs, odds and limits for raising heroes, and the terms of the deputy slots. The
 * tables are computed once at load and hold no lord's state, while `rankCost` prices a single step
 * and `rankRecords` lists those same prices for the client. Each entry of `HONES` pairs the odds
 * of a step with its cost, so both come from one `count`.
 */
import {
  CommHeroRuleBean,
  ExpBookDataBean,
  HeroRebirthDataBean,
  HeroWineDataBean,
  UpgradeExpendHeroBean,
  UpgradeRuleBean,
} from '@/protocol';
import { attributesFrom } from '@/rules/heroes/attributes';
import { growthRange } from '../../../content/tables/heroes';
import { ITEMS } from '../../../content/tables/items';
import { upTo } from '../../../content/tables/rows';
import { playerItems } from '../lord/bag';

export const HERO_FRAGMENT = 'wujiangsuipian';
export const HONE_RATE_ITEM = 'binghun';
export const HONE_PROTECTION_ITEM = 'gaojixingjunfu';
export const HONE_BOOST = 2;
export const TOP_HONE = 20;
export const TOP_RANK = 20;

const QUALITIES = upTo(6);
const STEPS_PER_TIER = 5;

/**
 * An item becomes a book here through its `heroExp` effect alone; the empty array drops the
 * others.
 */
export const EXP_BOOKS = ITEMS.flatMap(({ id, effect }) =>
  effect.kind === 'heroExp' ? [ExpBookDataBean.create({ expBookId: id, addExp: effect.amount })] : [],
);

/** A hero can be reborn as often as his quality says. */
export const REBIRTHS = QUALITIES.flatMap((quality) =>
  upTo(quality).map((rebirthCount) =>
    HeroRebirthDataBean.create({
      quality,
      rebirthCount,
      copper: 20_000 * quality * rebirthCount,
      itmeId: quality < 5 ? 'chujixingjunfu' : 'tejixingjunfu',
      count: 2 * rebirthCount,
    }),
  ),
);

/**
 * Quality 3 at rank 4 costs 2000 * 3 * 4 = 24,000 copper and 3 + 2 * 4 = 11 fragments.
 */
export function rankCost(quality: number, rank: number) {
  return { copper: 2000 * quality * rank, items: { [HERO_FRAGMENT]: quality + 2 * rank } };
}

export const pointsPerRank = (quality: number) => quality;

export function rankRecords(): HeroWineDataBean[] {
  return QUALITIES.flatMap((quality) =>
    upTo(TOP_RANK).map((wineCount) => {
      const { copper, items } = rankCost(quality, wineCount);
      return HeroWineDataBean.create({ quality, wineCount, copper, items: playerItems(items) });
    }),
  );
}

/** Each round of five stars asks for better heroes, and within a round for more of them. */
export const HONES = upTo(TOP_HONE).map((count) => {
  // Steps 1 to 5 ask for quality 1, step 6 begins quality 2, and step 20 ends quality 4.
  const quality = Math.ceil(count / STEPS_PER_TIER);
  // The success rate falls by 3 a step, from 100 at step 1 to 43 at step 20. The item limit is 0
  // at steps 1 and 2, 1 at step 3, and stays at 5 from step 10 on.
  const rule = UpgradeRuleBean.create({
    count,
    level: growthRange(quality)[0],
    successRate: 103 - 3 * count,
    addSuccessRate: 5,
    applySuccessItemLimit: Math.min(Math.floor((3 * (count - 1)) / 5), 5),
    boostAtt: HONE_BOOST,
  });
  // Within a round the number of heroes runs 1, 1, 2, 2, 3.
  const cost = UpgradeExpendHeroBean.create({
    count,
    quality,
    heroCount: 1 + Math.floor(((count - 1) % STEPS_PER_TIER) / 2),
    itemId: HONE_RATE_ITEM,
    failNotDownItemId: HONE_PROTECTION_ITEM,
  });
  return { rule, cost };
});

/**
 * Only the boost is filled in from a constant. The rest is fixed wording and has to be edited
 * along with the rules.
 */
export const HONE_HELP = [
  '1. 磨砺需要消耗指定品质、成长达标的空闲武将。',
  `2. 每次磨砺成功，武将的五项属性各提升${HONE_BOOST}点。`,
  '3. 磨砺失败会降低一段，消耗的武将不予返还。',
  '4. 使用兵魂可提升成功率，使用高级行军符可在失败后不降段。',
].join('$');

/** Every slot passes on a tenth of each attribute, and twice that of one. */
export const DEPUTY_SLOTS = (
  [
    { level: 10, quality: 1, favoured: 'power' },
    { level: 20, quality: 2, favoured: 'intelli' },
    { level: 30, quality: 3, favoured: 'manage' },
    { level: 40, quality: 4, favoured: 'politics' },
    { level: 50, quality: 5, favoured: 'glamour' },
  ] as const
).map(({ favoured, ...opening }, index) =>
  CommHeroRuleBean.create({
    col: index + 1,
    ...opening,
    ...attributesFrom((attribute) => (attribute === favoured ? 2000 : 1000)),
  }),
);
