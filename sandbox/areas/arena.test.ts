/*
 * Tests the arena ladder and the rooms for duels between lords, by sending requests as test
 * players and reading the replies and pushes. Waiting is done by advancing the sandbox clock,
 * which runs the daily award and the moves of computer lords.
 */
import { assert, expect, it } from 'vitest';
import { GeneralConstants, OK_DEFAULT, present } from '@/protocol';
import { DAY_MS } from '@/rules/time';
import { heroesOf, mailsOf } from '../model';
import { arenaRank } from '../model/arena/arena';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it.each(['novice', 'seasoned'] as const)(
  'offers a %s four opponents with different faces, none near the top',
  (realm) => {
    const opponents = present(sandbox.play('新来者', realm).ask('athletics_pageInfo').opponent);
    // Counts distinct icons, so it fails both for fewer than four opponents and for a repeated
    // face.
    expect(new Set(opponents.map(({ icon }) => icon)).size).toBe(4);
    expect(Math.min(...opponents.map(({ rank }) => rank))).toBeGreaterThan(10);
  },
);

it('swaps ranks even with a lord who has no troops left, makes the winner wait, and pays his rank daily', () => {
  const [player, holder] = [sandbox.play('挑战者'), sandbox.play('守擂者')];
  const heroIds = present(player.ask('athletics_pageInfo').athleticHeros).join();
  // Asking for the page is what puts a lord on the ladder, so both must ask before the attack. The
  // ranks expected below have the holder directly ahead of the player: with him at 50 and the
  // player at 51, they end at 51 and 50.
  const { currRank } = holder.ask('athletics_pageInfo');
  for (const hero of heroesOf(holder.lord)) hero.currTroop = 0;

  expect(player.ask('athletics_attack', holder.lord.id, heroIds)).toMatchObject({ currRank, currTimes: 1 });
  expect(arenaRank(holder.lord)).toBe(currRank + 1);
  expect(holder.ask('athletics_histroryReport').historyReports).toMatchObject([{ win: false, preRank: currRank }]);
  // Refused because the first attack started a cooldown of ten minutes, and the clock has not
  // moved since.
  expect(player.ask('athletics_attack', holder.lord.id, heroIds).ok).not.toBe(OK_DEFAULT);

  // One day crosses one midnight, hence one mail, and the count of tries starts again from 0.
  sandbox.clock.advance(DAY_MS);
  expect(mailsOf(player.lord).filter(({ title }) => title === '竞技场排名奖励')).toHaveLength(1);
  expect(player.ask('athletics_pageInfo').currTimes).toBe(0);
});

it('tells nobody a password, and dissolves the room of an owner who is cut off', async () => {
  const [owner, guest] = [sandbox.play('房主'), sandbox.play('来客')];
  owner.ask('pvpBattle_createPvpRoom', '密室', 'sesame', 1, 1);
  const list = guest.ask('pvpBattle_getPvpRoomInfoList', 1, 10);
  const room = list.rooms?.[0];
  assert(room?.roomPwd);
  // Searches the whole reply, so the password may not turn up in any field. The `roomPwd` that is
  // sent must be filled in, yet fail as a password, which the first join checks.
  expect(JSON.stringify(list)).not.toContain('sesame');
  expect(guest.ask('pvpBattle_joinPvpRoom', room.id, false, room.roomPwd).ok).not.toBe(OK_DEFAULT);
  expect(guest.ask('pvpBattle_joinPvpRoom', room.id, false, 'sesame').ok).toBe(OK_DEFAULT);

  sandbox.cut(owner.lord);
  // The cut reaches the guest some time later, so the push is polled for rather than read at once.
  await expect
    .poll(() => guest.pushed('PvpRoomUpdate'))
    .toMatchObject([{ updateType: GeneralConstants.REMOVE_CHANGE_TYPE }]);
});

it('has a computer lord start once his guest is ready, and keep his room open', () => {
  const player = sandbox.play('独行');
  const heroIds = present(player.ask('athletics_pageInfo').athleticHeros).join();
  // The last room listed is taken as a computer lord's; it opens to an empty password.
  const room = player.ask('pvpBattle_getPvpRoomInfoList', 1, 10).rooms?.at(-1);
  assert(room);
  player.ask('pvpBattle_joinPvpRoom', room.id, false, '');
  player.ask('pvpBattle_joinPvpBattle', room.battleId, false, player.lord.id, heroIds);
  sandbox.clock.advance(5000);
  expect(player.pushed('PvpBattleReportUpdate')).toHaveLength(1);
  expect(player.ask('pvpBattle_joinPvpRoom', room.id, false, '').ok).toBe(OK_DEFAULT);
});

it.each([
  { password: '', duels: 1 },
  { password: 'sesame', duels: 0 },
])('sends a computer guest to a lone owner, unless his room is locked: %o', ({ password, duels }) => {
  // The number of duels is in the name, so the two cases play different lords.
  const player = sandbox.play(`候客${duels}`);
  const heroIds = present(player.ask('athletics_pageInfo').athleticHeros).join();
  const room = player.ask('pvpBattle_createPvpRoom', '擂台', password, 1, 1).rooms?.[0];
  assert(room);
  player.ask('pvpBattle_joinPvpBattle', room.battleId, true, player.lord.id, heroIds);
  sandbox.clock.advance(15_000);
  // With no guest in the locked room, this start yields no report.
  player.ask('pvpBattle_startPvpBattle', 1);
  expect(player.pushed('PvpBattleReportUpdate')).toHaveLength(duels);
});
