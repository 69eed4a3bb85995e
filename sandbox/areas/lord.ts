/*
 * Supplies what belongs to the lord himself: his starting state, the bulk of the snapshot sent to
 * his client, and a few read-only tables. A new lord is seeded by the kind of realm, the snapshot
 * then reads the seeded records, and afterLogin stamps the login time and pushes the mail count.
 */
import { EquipConstants, HeroUpLevelBean } from '@/protocol';
import { upTo } from '../../content/tables/rows';
import { area } from '../core';
import {
  bagRecords,
  fiefRecord,
  GOLD_STRENGTHENED_QUALITY,
  heroesOf,
  heroPlacesAt,
  ladderRecords,
  levelGift,
  pieceRecord,
  piecesOf,
  playerBuffs,
  playerCard,
  profileOf,
  pushMailCount,
  requireOwnFief,
  resourcesOf,
  rewardFields,
  shopRecords,
  TOP_LORD_LEVEL,
  techRecords,
  upkeepRules,
  vipRecord,
} from '../model';
import { seedNovice } from '../seed/novice';
import { populateRivals } from '../seed/rivals';
import { seedSeasoned } from '../seed/seasoned';

function levelRow(level: number): HeroUpLevelBean {
  // The lord's own level is also the cap for his heroes: at level 30, herolevelMax is 30.
  const limits = { heroMax: heroPlacesAt(level), herolevelMax: level };
  return HeroUpLevelBean.create({ level, ...limits, ...rewardFields(levelGift(level)) });
}

export default area({
  populate: populateRivals,

  newLord(lord) {
    // Lords without an account get neither the novice nor the seasoned start.
    if (lord.account === undefined) return;
    if (lord.realm.seasoned) seedSeasoned(lord);
    else seedNovice(lord);
  },

  // The fief goes by the lord's own id, hence firstFief and lastviewFiefId. ladderRecords is
  // spread last, so its fields would win over any of the same name above.
  snapshot: (lord) => ({
    playerInfo: playerCard(lord),
    vipInfo: vipRecord(lord),
    buffers: playerBuffs(lord),
    resource: resourcesOf(lord),
    firstFief: lord.id,
    lastviewFiefId: lord.id,
    fiefs: [fiefRecord(lord)],
    techs: techRecords(lord),
    playerItems: bagRecords(lord),
    shopItems: shopRecords(),
    equips: piecesOf(lord).map(pieceRecord),
    appointQuality: GOLD_STRENGTHENED_QUALITY,
    qualityToStrengthItem: [`${EquipConstants.EQUIP_QUALITY_1}#${EquipConstants.STRENGTH_EQUIP_ITEM}`],
    ...ladderRecords(lord),
  }),

  afterLogin(lord) {
    profileOf(lord).lastlogintime = lord.realm.now;
    pushMailCount(lord);
  },

  requests: {
    fief_enterFief({ lord }, fiefId) {
      // Only the ownership check matters here; entering changes nothing and the reply is empty.
      requireOwnFief(lord, fiefId);
    },
    hero_getHeroUpLevelData: () => ({ list: upTo(TOP_LORD_LEVEL).map(levelRow) }),
    hero_getPlayerHeros: ({ lord }) => ({ heros: heroesOf(lord) }),
    item_getShopItems: () => ({ shopItems: shopRecords() }),
    troop_getTroopsRule: () => ({ playerTroops: upkeepRules() }),
  },
});
