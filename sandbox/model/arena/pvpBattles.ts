/*
 * Fights the battle of a room once both seats have an army, and keeps the scores from which the
 * rankings are made. Each lord has a lifetime score and a weekly one; both grow with every bout,
 * and the weekly one is cleared when it is first read in a new week. Rankings and fights therefore
 * both reach the scores through the same function.
 */
import { GeneralConstants, PvpRankInfo } from '@/protocol';
import { DAY_MS } from '@/rules/time';
import { type Lord, lordState, type Realm } from '../../core';
import type { Battlefield } from '../battle/battleReport';
import { fight } from '../battle/fight';
import { midnight } from '../daily';
import { profileOf } from '../lord/profile';
import { sendMail } from '../social/mailbox';
import { isComputer, pushRoom, type Room, roomsOf } from './pvpRooms';

const RANKED_LORDS = 20;

/** By terrain id. */
export const PVP_FIELDS: Readonly<Record<number, Battlefield>> = {
  1: 'plain',
  4: 'desert',
  5: 'snow',
  6: 'city',
  7: 'hills',
  8: 'forest',
};

const weekOf = ({ now }: Realm) => Math.floor(midnight(now) / (7 * DAY_MS));

/** A computer lord has a past that suits his level. */
const storedScores = lordState('pvpScores', (lord) => {
  const { realm } = lord;
  const past = lord.account === undefined ? profileOf(lord).level : 0;
  // At level 40 the upper bounds are 10 wins and 5 losses for the week, and 80 and 40 for the time
  // before. A lord with an account starts from 0.
  const score = (most: number) => ({ winTimes: realm.random.int(0, most), failTimes: realm.random.int(0, most >> 1) });
  const weekly = score(past >> 2);
  const earlier = score(past * 2);
  // The lifetime score includes the current week, so the two must be raised together.
  const ever = { winTimes: earlier.winTimes + weekly.winTimes, failTimes: earlier.failTimes + weekly.failTimes };
  return { ever, weekly, week: weekOf(realm) };
});

function scoresOf(lord: Lord) {
  const scores = storedScores(lord);
  const week = weekOf(lord.realm);
  // Changes the stored object itself, so the reset lasts and the lifetime score is kept.
  return scores.week === week ? scores : Object.assign(scores, { week, weekly: { winTimes: 0, failTimes: 0 } });
}

export function pvpRanking(realm: Realm, span: 'ever' | 'weekly'): PvpRankInfo[] {
  return realm.lords
    .map((lord) => ({ ...scoresOf(lord)[span], playerId: lord.id, playerName: lord.name }))
    .filter(({ winTimes, failTimes }) => winTimes + failTimes > 0)
    .map((line) => ({ ...line, winRate: Math.round((100 * line.winTimes) / (line.winTimes + line.failTimes)) }))
    .toSorted((a, b) => b.winTimes - a.winTimes || b.winRate - a.winRate)
    .slice(0, RANKED_LORDS)
    .map((line, index) => PvpRankInfo.create({ ...line, rankId: index + 1 }));
}

/** Once both sides are ready: fights, sends each his report, and ends the room. A computer lord keeps his open. */
export function fightInRoom(room: Room): void {
  const { owner, member } = room;
  if (!owner.army || !member?.army) return;
  const { realm } = owner.lord;
  const outcome = fight(realm, owner.army, member.army, { field: PVP_FIELDS[room.terrainId], friendly: true });
  for (const seat of [owner, member]) {
    const { lord } = seat;
    // The owner fights as the attacker, so the member has won when the outcome is not a win.
    const won = outcome.won === (seat === owner);
    const { ever, weekly } = scoresOf(lord);
    for (const score of [ever, weekly]) score[won ? 'winTimes' : 'failTimes']++;
    if (isComputer(seat)) continue;
    const report = outcome.keep(lord);
    sendMail(lord, { title: `竞技房间对战${won ? '胜利' : '失败'}`, text: outcome.summary(lord), report });
    lord.push('PvpBattleUpdate', { battleId: room.id, battleTime: realm.now, troopConfigEnd: false });
    // This must come before the member is cleared, or the record sent would lack him.
    pushRoom(room, GeneralConstants.REMOVE_TIME_CHANGE_TYPE, [seat]);
    lord.push('PvpBattleReportUpdate', { battleReport: report });
  }
  room.member = undefined;
  if (!isComputer(owner)) roomsOf(realm).delete(room);
}
