/*
 * Serves the rankings of players, heroes, nations and legions. Each request builds its lines anew
 * from the realm, has ranked sort and number them, and cuts out one page. Only the battle tallies
 * of nations are stored: they are seeded at first use and then raised by the 'fought' event.
 * Asking for the player ranking also writes the asker's place and city count into his profile.
 */
import { PlayerInfoBean, RankHeroBean, RankLegionBean, RankNationBean } from '@/protocol';
import { sum } from '@/rules/numbers';
import { NATIONS } from '../../content/world/nations';
import { area, deeds, type Realm, realmState } from '../core';
import { playerCard, profileOf, rosterOf, updateProfile } from '../model';
import { citiesHeldBy, legionsOf } from '../model/nations/legions';
import { type City, citiesOf, cityCount, nationTitle, sizeOf } from '../model/world/world';

const SCORE_EACH_CITY_SIZE = 10;

const recordsOf = realmState('nationRecords', (): Record<number, { fought: number; won: number }> => ({}));

/** A nation has a history, as long as its lands are wide. */
function recordOf(realm: Realm, nationId: number) {
  const records = recordsOf(realm);
  if (records[nationId]) return records[nationId];
  const cities = cityCount(realm, nationId);
  // A nation with 5 cities starts with 15 wins in 40 battles. Without cities the twenty is left
  // out too, giving 0 of 0. Cities won or lost later do not change a stored record.
  const history = { won: cities * 3, fought: cities * 4 + (cities && 20) };
  records[nationId] = history;
  return history;
}

deeds.on('fought', (lord, { won, friendly }) => {
  if (friendly) return;
  // This is the stored object itself, so raising its fields is enough. A nation's first battle is
  // added on top of its seeded history.
  const record = recordOf(lord.realm, profileOf(lord).nationId);
  record.fought++;
  record.won += Number(won);
});

/**
 * A city counts for its duke and for everyone in the legion that holds it. Legion 0 is ruled out,
 * or a city and a lord that both have 0 would match.
 */
const isHeldBy = ({ dukeId, legionId }: City, lord: PlayerInfoBean) =>
  dukeId === lord.playerId || (legionId !== 0 && legionId === lord.legionId);

/** The lines, the highest score first, each with its place. */
function ranked<Line>(lines: readonly Line[], scoreOf: (line: Line) => number) {
  // The sort works on a copy and is stable, so equal scores keep their incoming order and still
  // get different places.
  return lines.toSorted((a, b) => scoreOf(b) - scoreOf(a)).map((line, index) => ({ ...line, rank: index + 1 }));
}

/**
 * Pages count from 1. With 45 beans and a size of 20 there are 3 pages, and the third holds the
 * last 5; a page past the end is empty.
 */
function page<Bean>(beans: Bean[], pageNo: number, pageSize: number) {
  const totalPage = Math.ceil(beans.length / pageSize);
  return { pageNo, pageSize, totalPage, beans: beans.slice((pageNo - 1) * pageSize, pageNo * pageSize) };
}

export default area({
  requests: {
    rank_getPlayerRank({ lord, realm }, _name, pageNo, pageSize) {
      // The score is the level plus a fraction for experience. The + 1 keeps a full bar below the
      // next level, 99 of 99 at level 10 scoring 10.99, and avoids a division by zero.
      const cities = citiesOf(realm);
      const lines = ranked(
        realm.lords.map(playerCard),
        ({ level, currExp, needExp }) => level + currExp / (needExp + 1),
      ).map((line) =>
        PlayerInfoBean.create({ ...line, cityCount: cities.filter((city) => isHeldBy(city, line)).length }),
      );
      const own = lines.find(({ playerId }) => playerId === lord.id);
      // The asker is sought among all lines, so his profile is updated whichever page he asked
      // for.
      if (own) updateProfile(lord, { rank: own.rank, cityCount: own.cityCount });
      return page(lines, pageNo, pageSize);
    },

    rank_getHeroRank({ realm }, _name, pageNo, pageSize) {
      const heroes = realm.lords.flatMap((lord) =>
        rosterOf(lord).map((hero) => ({ ...hero, heroName: hero.name, heroLv: hero.level, playerName: lord.name })),
      );
      return page(ranked(heroes, ({ level }) => level).map(RankHeroBean.create), pageNo, pageSize);
    },

    rank_getNationRank({ realm }, _name, pageNo, pageSize) {
      const cities = citiesOf(realm);
      const nations = NATIONS.map(({ id }) => {
        // Reading the ranking seeds a missing record, even for a nation that the filter below
        // drops for having no city.
        const { fought, won } = recordOf(realm, id);
        // The rate is a whole percentage, 15 of 40 giving 38. With no battles it stays 0 instead
        // of dividing by zero.
        return {
          name: nationTitle(realm, id)?.name,
          cityCount: cities.filter(({ nationId }) => nationId === id).length,
          population: realm.lords.filter((lord) => profileOf(lord).nationId === id).length,
          winCount: won,
          winRate: fought && Math.round((100 * won) / fought),
        };
      }).filter(({ cityCount }) => cityCount > 0);
      const lines = ranked(nations, ({ population }) => population);
      return page(
        lines.map((line) => RankNationBean.create({ ...line, ranking: line.rank })),
        pageNo,
        pageSize,
      );
    },

    rank_getLegionRankPage({ realm }, _scope, pageNo, pageSize) {
      // Sizes are added up, not cities counted: cities of sizes 1, 2 and 3 give 60.
      const legions = legionsOf(realm).map((legion) => ({
        id: legion.id,
        legionName: legion.name,
        nationId: legion.nationId,
        level: legion.level,
        scores: sum(citiesHeldBy(realm, legion).map(sizeOf)) * SCORE_EACH_CITY_SIZE,
      }));
      return page(ranked(legions, ({ scores }) => scores).map(RankLegionBean.create), pageNo, pageSize);
    },
  },
});
