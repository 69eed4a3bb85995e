/*
 * Answers the nation screens, lets officials set the announcement and the rights of legions, and
 * lets a lord change his allegiance. Nations and legions are kept by the model; the only state
 * held here is whether a realm's past still has to be made up. The changing requests make their
 * own checks before they write.
 */
import { NationConstants } from '@/protocol';
import { area, type Lord, realmState, refuse } from '../core';
import { pay, profileOf } from '../model';
import { marchesBy } from '../model/marches/marchState';
import { legionBean } from '../model/nations/legionRecords';
import { legionById, legionOf } from '../model/nations/legions';
import { feedOf } from '../model/nations/nationFeed';
import { changeAllegiance, governs, isKing, nationBeans, nationById } from '../model/nations/nations';
import { seedConquests } from '../seed/conquests';

const CHANGE_GOLD = 500;
const LONGEST_ANNOUNCEMENT = 200;

/** The past is made up when it is first asked for, so that a realm costs nothing to start. */
const pastOf = realmState('nationsPast', () => ({ isDue: true }));

/**
 * The records are indexed by nationId, so their places must line up with the ids.
 */
const ownNation = (lord: Lord) => ({ nation: nationBeans(lord.realm)[profileOf(lord).nationId] });

/** The first choice is free. */
const changePrice = (lord: Lord) => (profileOf(lord).nationId === NationConstants.NATION_0 ? 0 : CHANGE_GOLD);

const changePage = (lord: Lord) => ({
  changeNeedGold: changePrice(lord),
  changeNeedItems: [],
  inLegion: legionOf(lord) !== undefined,
});

function requireOfficial(lord: Lord): void {
  if (!governs(lord)) refuse('只有国君、丞相、太师和大将军才有这个权限');
}

export default area({
  snapshot: ({ realm }) => ({ nationDatas: nationBeans(realm) }),

  requests: {
    nation_getNationInfoResponse: ({ lord }) => ownNation(lord),
    nation_getNationList: ({ realm }) => ({ nations: nationBeans(realm) }),
    nation_getAllyList: () => ({ nationBeans: [] }),
    nation_getApplyAllyList: () => ({ nations: [] }),
    nation_getCanAllyList: ({ lord, realm }) => ({
      nations: nationBeans(realm).filter(({ nationId }) => nationId !== profileOf(lord).nationId),
    }),

    nation_getNationStat({ lord, realm }) {
      if (pastOf(realm).isDue) seedConquests(realm);
      // Cleared only after seeding, so the past is added once, and the feed read below already
      // contains it on the first request.
      pastOf(realm).isDue = false;
      return { currPage: 1, maxPage: 1, beans: feedOf(realm, profileOf(lord).nationId) };
    },

    nation_changeAnnounce({ lord, realm }, text) {
      requireOfficial(lord);
      // A text of exactly 200 still passes; 201 is refused.
      if (text.length > LONGEST_ANNOUNCEMENT) refuse(`公告不能超过${LONGEST_ANNOUNCEMENT}个字`);
      nationById(realm, profileOf(lord).nationId).announcement = text;
      return ownNation(lord);
    },

    nation_setLegionAuthority({ lord, realm }, legionId, isJoin, isAtk) {
      requireOfficial(lord);
      const legion = legionById(realm, legionId) ?? refuse('军团不存在');
      if (legion.nationId !== profileOf(lord).nationId) refuse('只能管理本国的军团');
      // Any non-zero value is stored as 1, so a 2 from the client becomes 1.
      Object.assign(legion, { isJoin: Number(isJoin !== 0), isAtk: Number(isAtk !== 0) });
      return { legion: legionBean(legion, lord) };
    },

    nation_changePage: ({ lord }) => changePage(lord),

    nation_change({ lord, realm }, nationId) {
      // Compared first, so a lord without a nation who asks for NATION_0 is told that he already
      // belongs there.
      if (nationId === profileOf(lord).nationId) refuse('你已是该国的臣民');
      if (nationId === NationConstants.NATION_0) refuse('不能转投大汉');
      if (!nationById(realm, nationId).live) refuse('该国尚未建立');
      if (isKing(lord)) refuse('国君不能转投他国');
      if (legionOf(lord)) refuse('请先退出军团');
      if (marchesBy(lord).length > 0) refuse('请先召回在外的部队');
      // The price must be read before the allegiance changes: afterwards the lord has a nation,
      // and his free first choice would cost 500.
      pay(lord, { gold: changePrice(lord) });
      changeAllegiance(lord, nationId);
      // Built from the new allegiance, so the price shown is that of the next change.
      return changePage(lord);
    },
  },
});
