/*
 * Handles how lords enter, rise in and leave a legion. An application waits among the legion's
 * applicants until an officer accepts or refuses it, or is skipped when a computer's lord leads,
 * and both ways in end in admit. Officers act only after requireLegion has checked their title
 * and, for members, subordinateOf has compared ranks. Pages sent back after a change are built
 * afresh from the members.
 */
import { LegionConstants, MemberTitleBean, PlayerInfoBean } from '@/protocol';
import { LegionTextInfo } from '@/rules/legions/LegionTextInfo';
import { LANDLESS_MEMBER_LIMIT } from '@/rules/legions/limits';
import { markup } from '@/rules/text';
import { area, type Lord, type Realm, refuse } from '../core';
import { locationOf, notify, playerCard, profileOf } from '../model';
import {
  citiesHeldBy,
  dropApplication,
  hasApplied,
  highlighted,
  joinLegion,
  type Legion,
  leaderOf,
  leaveLegion,
  legionById,
  legionOf,
  logEvent,
  memberLimitOf,
  membersOf,
  removeMember,
  requireLegion,
  setApplicants,
  setRank,
} from '../model/nations/legions';
import { isKing } from '../model/nations/nations';
import { pageOf } from '../model/pages';

const { TITLE_MEMBER, TITLE_DUJUN, TITLE_LEADER, LEGION_PAGE_COUNT } = LegionConstants;
/** From the lowest rank up. */
const RANK_CAPS = (['MEMBER', 'WUZHANG', 'BAIFU', 'QIANFU', 'YINZHANG', 'DUJUN', 'LEADER'] as const).map(
  (rank) => LegionConstants[`${rank}_MAX_NUM`],
);

/**
 * Counts the holders of each title. Titles start at 1, so the row at index 0 is title 1. It needs
 * the full member list, as a single page would give counts that are too low.
 */
const rankTable = (members: readonly PlayerInfoBean[]) =>
  RANK_CAPS.map((maxCount, index) => {
    const titleId = index + 1;
    const currCount = members.filter(({ legionTitle }) => legionTitle === titleId).length;
    return MemberTitleBean.create({ titleId, maxCount, currCount });
  });

/**
 * Only the rows are cut to the page; the rank table covers the whole legion.
 */
function memberPage(realm: Realm, legion: Legion, page: number) {
  const members = membersOf(realm, legion);
  const { rows, ...pages } = pageOf(members, page, LEGION_PAGE_COUNT);
  return { ...pages, members: rows, legionTitleBeans: rankTable(members) };
}

/**
 * Finds a member the lord may manage. The title must be strictly lower, so equals are out of
 * reach, and so is the lord himself.
 */
function subordinateOf(lord: Lord, legion: Legion, playerId: number): PlayerInfoBean {
  const member = membersOf(lord.realm, legion).find((card) => card.playerId === playerId) ?? refuse('对方不在军团中');
  return member.legionTitle < profileOf(lord).legionTitle ? member : refuse('只能管理官职低于自己的成员');
}

const applicantOf = (legion: Legion, playerId: number) =>
  legion.applicants.find((card) => card.playerId === playerId) ?? refuse('申请已失效');

function requireRoom(realm: Realm, legion: Legion): void {
  const { length } = membersOf(realm, legion);
  if (length >= memberLimitOf(legion)) refuse('军团人数已满');
  // A legion without a city stops growing at the lower limit, but members it already has beyond
  // that may stay.
  if (length >= LANDLESS_MEMBER_LIMIT && citiesHeldBy(realm, legion).length === 0) refuse('军团没有城池，无法招募');
}

/**
 * Takes the applicant in, whichever way he came. One who is a lord of the realm joins himself; one
 * who exists only as a card is added to the retainers with the lowest title and no contribution.
 */
function admit(realm: Realm, legion: Legion, applicant: PlayerInfoBean): void {
  const lord = realm.lordById(applicant.playerId);
  // The lord may have changed nation since he applied. This comes before the application is
  // dropped, so it stays on the list after the refusal.
  if (lord && profileOf(lord).nationId !== legion.nationId) refuse('对方已不在本国');
  dropApplication(realm, legion, applicant.playerId);
  if (lord) joinLegion(lord, legion);
  else legion.retainers.push({ ...applicant, legionTitle: TITLE_MEMBER, legionContribution: 0 });
  logEvent(legion, realm.now, markup`${highlighted(applicant.playerName)}加入了军团`);
  if (lord) notify(lord, `申请已获批准，您已加入${legion.name}。`);
}

export default area({
  requests: {
    legion_members: ({ lord, realm }, page) => memberPage(realm, requireLegion(lord), page),

    legion_apply({ lord, realm, afterReply }, legionId) {
      const legion = legionById(realm, legionId) ?? refuse('军团不存在');
      const leader = leaderOf(realm, legion);
      if (legionOf(lord)) refuse('你已经加入了军团');
      if (legion.nationId !== profileOf(lord).nationId) refuse('只能加入本国的军团');
      // A legion without a leader is refused here as well, because undefined equals no city id.
      // Further down, the leader is therefore known to exist.
      if (leader?.cityId !== locationOf(lord).cityId) refuse('请迁移至军团城市重新申请');
      if (legion.isJoin !== 0) refuse('国家已禁止该军团招募成员');
      if (hasApplied(legion, lord.id)) refuse('已经申请过该军团');
      requireRoom(realm, legion);
      // The computer's leaders turn nobody down, and keep nobody waiting.
      if (realm.lordById(leader.playerId)?.account === undefined) {
        // The admission runs once the reply is out, and the card is made at that moment, not when
        // the request came in.
        afterReply(() => admit(realm, legion, playerCard(lord)));
      } else setApplicants(realm, legion, [...legion.applicants, playerCard(lord)]);
    },

    legion_applyList: ({ lord }) => ({
      applyers: requireLegion(lord).applicants.map((card) => PlayerInfoBean.create(card)),
    }),

    legion_acceptApply({ lord, realm }, playerId) {
      const legion = requireLegion(lord, TITLE_DUJUN);
      const applicant = applicantOf(legion, playerId);
      // Places may have filled up since the application was made, so room is checked again.
      requireRoom(realm, legion);
      admit(realm, legion, applicant);
    },

    legion_refuseApply({ lord, realm }, playerId) {
      const legion = requireLegion(lord, TITLE_DUJUN);
      dropApplication(realm, legion, applicantOf(legion, playerId).playerId);
    },

    legion_promote({ lord, realm, now }, playerId, rank, page) {
      const legion = requireLegion(lord, TITLE_DUJUN);
      const member = subordinateOf(lord, legion, playerId);
      // Rank 1 is row 0, so a rank of 0 or one beyond the top finds no row and is refused.
      const seats = rankTable(membersOf(realm, legion))[rank - 1] ?? refuse('没有这个官职');
      // An officer can neither raise somebody to his own rank nor above it, so the leader's title
      // passes on only through legion_transferLeader.
      if (rank >= profileOf(lord).legionTitle) refuse('只能任命低于自己的官职');
      if (rank === member.legionTitle) refuse('对方已经担任该官职');
      if (seats.currCount >= seats.maxCount) refuse('该官职人数已满');
      setRank(realm, legion, playerId, rank);
      logEvent(legion, now, markup`${highlighted(member.playerName)}被任命为${LegionTextInfo.getLegionTitle(rank)}`);
      // The member's card was read before the change, so the new rank is written into the copy
      // that is sent.
      return { ...memberPage(realm, legion, page), bean: PlayerInfoBean.create({ ...member, legionTitle: rank }) };
    },

    legion_kick({ lord, realm, now }, playerId, page) {
      const legion = requireLegion(lord, TITLE_DUJUN);
      // The name is read while he is still a member, since the log needs it after the removal.
      const { playerName } = subordinateOf(lord, legion, playerId);
      removeMember(realm, legion, playerId);
      logEvent(legion, now, markup`${highlighted(playerName)}被${highlighted(lord.name)}请出了军团`);
      return memberPage(realm, legion, page);
    },

    legion_transferLeader({ lord, realm, now }, playerId, page) {
      const legion = requireLegion(lord, TITLE_LEADER);
      // This has to come before the ranks change, since it compares the member with the leader's
      // present title.
      const { playerName } = subordinateOf(lord, legion, playerId);
      if (isKing(lord)) refuse('君主不可转让军团长');
      // The old leader steps down first, so the legion does not have two at any moment.
      setRank(realm, legion, lord.id, TITLE_MEMBER);
      setRank(realm, legion, playerId, TITLE_LEADER);
      logEvent(legion, now, markup`${highlighted(lord.name)}将团长转让给了${highlighted(playerName)}`);
      return memberPage(realm, legion, page);
    },

    legion_quit({ lord }) {
      requireLegion(lord);
      // A king must stay in his legion, just as he may not hand over its lead.
      if (isKing(lord)) refuse('君主不可退出军团');
      leaveLegion(lord);
    },
  },
});
