import { type HeroBean, TroopAddBean } from '@/protocol';
import { integerList } from '@/rules/tables/cells';
import { area, type Lord } from '../core';
import { assignTroops, countTroops, formationRecords, idleHeroOf, lineUp, requireOwnFief, troopLimit } from '../model';

/** The rest of a seasoned lord's heroes are free for other posts. */
const SEASONED_LINE_UP = 8;

function refill(lord: Lord, hero: HeroBean): TroopAddBean[] {
  const preTroop = hero.currTroop;
  const addTroop = Math.min(troopLimit(lord, hero) - preTroop, countTroops(lord, hero.troopId));
  if (addTroop <= 0) return [];
  assignTroops(lord, hero, hero.troopId, preTroop + addTroop);
  return [TroopAddBean.create({ heroId: hero.id, preTroop, addTroop })];
}

/** What the hero picker needs: who stands in the formations, and soldiers for them. */
export default area({
  newLord(lord) {
    if (lord.realm.seasoned) lineUp(lord, SEASONED_LINE_UP);
  },

  requests: {
    hero_getDeCommInfo: ({ lord }) => formationRecords(lord),

    battle_addBattleTroops({ lord }, fiefId, heroIds) {
      requireOwnFief(lord, fiefId);
      const heroes = integerList(heroIds.replace(/,$/, '')).map((id) => idleHeroOf(lord, id));
      return { troopAdds: heroes.length > 0 ? heroes.flatMap((hero) => refill(lord, hero)) : undefined };
    },
  },
});
