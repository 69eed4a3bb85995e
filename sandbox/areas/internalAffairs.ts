/*
 * Runs a lord's resource points, which are addressed by type and changed in place. A point is
 * first opened by the lord's level, then a won fight unlocks its hero slot, and further fights
 * raise its level. Hero, people and stock belong to the point itself. Requests other than
 * unlocking go through openPointOf, so a closed point can be neither used nor fought for.
 */
import { area, deeds, type Lord, refuse } from '../core';
import { armyCards, fight, grant, idleHeroOf, isPlaced, profileOf, rosterOf, takeTroops, troopKind } from '../model';
import { sortieOf } from '../model/battle/sortie';
import {
  mayImprove,
  nextLevelRecord,
  type Point,
  peopleLimit,
  pointGuard,
  pointKind,
  pointRecord,
  pointsOf,
} from '../model/campaign/resourcePoints';

declare module '../core/deeds' {
  interface Deeds {
    pointGathered: { type: number; count: number };
  }
}

/** A seasoned lord's first points. */
const ESTATES: readonly Partial<Point>[] = [
  { level: 7, hasSlot: true, stock: 64_000, people: 1100 },
  { level: 5, hasSlot: true, stock: 42_000, people: 350 },
  { level: 3, hasSlot: true, stock: 1900 },
  { level: 1, stock: 30, people: 120 },
  { level: 1, stock: 12 },
];

const listed = (lord: Lord) => ({ list: pointsOf(lord).map((point) => pointRecord(lord, point)) });
/**
 * Types count from 1, so type 1 is the first point. Type 0 looks at index -1, finds nothing and is
 * refused.
 */
const pointOf = (lord: Lord, type: number) => pointsOf(lord)[type - 1] ?? refuse('资源点不存在');

function openPointOf(lord: Lord, type: number): Point {
  const point = pointOf(lord, type);
  return point.open ? point : refuse('资源点尚未解锁');
}

/**
 * Fights the point's guard and writes the prize into the point only on victory. The reply is built
 * either way, so a defeat is an ordinary answer and not a refusal.
 */
function fightFor(lord: Lord, point: Point, heroIds: string, prize: Partial<Point>) {
  if (!mayImprove(lord, point)) refuse('前置条件未满足');
  const outcome = fight(lord.realm, sortieOf(lord, heroIds), pointGuard(point), { field: 'hills' });
  if (outcome.won) Object.assign(point, prize);
  return outcome.reply(lord);
}

export default area({
  newLord(lord) {
    if (!lord.realm.seasoned || lord.account === undefined) return;
    // The last hero of the roster is posted to the first estate, and 0 stands for nobody if the
    // roster is empty.
    const heroId = rosterOf(lord).at(-1)?.id ?? 0;
    for (const [index, estate] of ESTATES.entries()) {
      Object.assign(pointOf(lord, index + 1), { open: true, heroId: index === 0 ? heroId : 0 }, estate);
    }
  },

  requests: {
    hero_getMypInfoAll: ({ lord }) => listed(lord),

    hero_unLockRes({ lord }, type) {
      const point = pointOf(lord, type);
      if (profileOf(lord).level < pointKind(point).opensAt) refuse('君主等级不足');
      point.open = true;
      return listed(lord);
    },

    hero_getResType({ lord }, type) {
      const point = openPointOf(lord, type);
      // Stock can hold fractions. From 12.7 the lord gets 12, and 0.7 stays to grow on; below 1
      // there is nothing to collect.
      const count = Math.floor(point.stock);
      if (count === 0) refuse('暂无可收取的资源');
      point.stock -= count;
      grant(lord, pointKind(point).goods(count));
      deeds.emit(lord, 'pointGathered', { type, count });
      return { type, count };
    },

    hero_mypFightCommission({ lord }, type, heroId) {
      const point = openPointOf(lord, type);
      if (!point.hasSlot) refuse('武将栏位尚未解锁');
      // A heroId of 0 empties the slot, so it skips the checks on the hero.
      if (heroId !== 0 && isPlaced(lord, idleHeroOf(lord, heroId).id)) refuse('编队中的武将不能任命');
      // A hero serves one point at a time, so he is withdrawn from his former point before taking
      // this one. With 0 the loop only rewrites empty slots.
      for (const other of pointsOf(lord)) if (other.heroId === heroId) other.heroId = 0;
      point.heroId = heroId;
      return listed(lord);
    },

    hero_mypPopulation({ lord }, type, troopId, count) {
      const point = openPointOf(lord, type);
      const { population } = troopKind(troopId);
      takeTroops(lord, troopId, count);
      // Each soldier counts as his troop's population: 10 soldiers of 3 add 30 people. The troops
      // are taken in full even when the limit cuts the gain, so at 990 of 1000 only 10 of those 30
      // count.
      point.people = Math.min(point.people + count * population, peopleLimit(point));
      return listed(lord);
    },

    hero_viewMypNpc({ lord }, type) {
      const point = openPointOf(lord, type);
      return { mypUpDescBean: nextLevelRecord(point), heroes: armyCards(pointGuard(point)) };
    },

    hero_unLockHero({ lord }, type, heroIds) {
      const point = openPointOf(lord, type);
      if (point.hasSlot) refuse('武将栏位已经解锁');
      return fightFor(lord, point, heroIds, { hasSlot: true });
    },

    hero_mypUpLevel({ lord }, type, heroIds) {
      const point = openPointOf(lord, type);
      if (!point.hasSlot) refuse('请先解锁武将栏位');
      // The prize is worked out before the fight: a point at level 3 goes in with level 4 as its
      // prize.
      return fightFor(lord, point, heroIds, { level: point.level + 1 });
    },
  },
});
