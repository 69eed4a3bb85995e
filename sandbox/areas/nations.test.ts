/*
 * Plays whole requests through a running sandbox to check how lords choose nations, govern them,
 * win titles and found new ones. Each test gets its own sandbox, so clock jumps and captured
 * cities do not leak into the next. Model functions such as takeCommand and transferCity set up
 * situations that would take long to reach by requests.
 */
import { afterEach, assert, beforeEach, expect, it } from 'vitest';
import { LegionConstants, OK_DEFAULT, present } from '@/protocol';
import { DAY_MS, HOUR_MS } from '@/rules/time';
import { startSandbox } from '../index';
import { addItem, grant, mailsOf, profileOf, resourcesOf } from '../model';
import { homeGuard } from '../model/marches/marchRecords';
import { createLegion, joinLegion, leaveLegion, legionsOf } from '../model/nations/legions';
import { rankOf, takeCommand } from '../model/nations/militaryOffices';
import { isKing } from '../model/nations/nations';
import { capitalIdOf, transferCity } from '../model/world/world';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(async () => {
  // Fails a test whose own expectations held but which left errors recorded in the sandbox.
  expect(sandbox.errors).toEqual([]);
  await sandbox.stop();
});

it('lets a new lord choose a nation for nothing, and follow one of its legions to its city', () => {
  const player = sandbox.play('糜竺', 'novice');
  const { lord } = player;
  const { gold } = resourcesOf(lord);
  // The 500 is the price of the next change, because the reply is built after the lord has joined.
  // That this first choice cost nothing is shown by the unchanged gold below.
  expect(player.ask('nation_change', 1)).toMatchObject({ ok: OK_DEFAULT, changeNeedGold: 500 });
  expect(resourcesOf(lord).gold).toBe(gold);

  const [legion] = present(player.ask('legion_getList', false, '', 1).legions);
  assert(legion);
  addItem(lord, 'gaojiqianfengling');
  player.ask('fief_advMoveFief', lord.id, legion.leaderCityId);
  player.ask('legion_apply', legion.id);
  expect(profileOf(lord).legionName).toBe(legion.name);
});

it("lets only an official govern, and only his own nation's legions", () => {
  const player = sandbox.play('糜竺');
  const { lord } = player;
  // The first legion of nation 1, which is the lord's own, and the first of nation 2.
  const [own = 0, foreign = 0] = [1, 2].map((nationId) => legionsOf(lord.realm, nationId)[0]?.id);
  expect(player.ask('nation_changeAnnounce', '告示').errorMsg).toContain('权限');
  expect(player.ask('nation_setLegionAuthority', own, 1, 1).errorMsg).toContain('权限');

  grant(lord, { honor: 100_000 });
  // Honour alone does not give the highest office. Three days let an election fall due, and
  // title_titleInfo holds a due election before it answers.
  sandbox.clock.advance(3 * DAY_MS);
  expect(player.ask('title_titleInfo').daChenXiangName).toBe('糜竺');
  expect(player.ask('nation_setLegionAuthority', own, 1, 0).legion).toMatchObject({ isJoin: 1, isAtk: 0 });
  expect(player.ask('nation_setLegionAuthority', foreign, 1, 0).errorMsg).toContain('本国');
});

it('pays a salary once a day, and promotes as far as renown reaches', () => {
  const player = sandbox.play('糜竺');
  const granted = (name: 'title_getSalary' | 'title_upgrade') => player.ask(name).ok === OK_DEFAULT;
  expect([granted('title_getSalary'), granted('title_getSalary')]).toEqual([true, false]);
  // Two steps succeed and the third is refused, so the outcome depends on the honour and prestige
  // with which this lord starts.
  expect([granted('title_upgrade'), granted('title_upgrade'), granted('title_upgrade')]).toEqual([true, true, false]);
});

it('has military titles won row by row, exchanged, and laid down on leaving', () => {
  const [player, rival] = [sandbox.play('糜竺'), sandbox.play('简雍')];
  // A lord without a military title may challenge only the lowest row, so rank 1 is refused before
  // the heroes are even gathered.
  expect(player.ask('nation_attack', String(homeGuard(player.lord)[0]?.id), 1).errorMsg).toContain('高一级');
  takeCommand(player.lord, 16, 101);
  takeCommand(rival.lord, 12, 101);
  // Taking a held post swaps the two ranks: the player moves from 16 to 12, and the rival drops
  // from 12 to 16.
  takeCommand(player.lord, 12, 101);
  expect([rankOf(player.lord), rankOf(rival.lord)]).toEqual([12, 16]);
  expect([player, rival].map(({ lord }) => profileOf(lord).rankAtk)).toEqual([250, 50]);

  expect(player.ask('nation_change', 2).errorMsg).toContain('军团');
  leaveLegion(player.lord);
  // Nation 10 has not been founded yet. The check for that comes before the one for legions, so
  // the request above had to name a living nation to reach the legion refusal.
  expect(player.ask('nation_change', 10).errorMsg).toContain('尚未建立');
  expect(player.ask('nation_change', 2).ok).toBe(OK_DEFAULT);
  expect(rankOf(player.lord)).toBe(0);
  expect(profileOf(player.lord)).toMatchObject({ rankAtk: 0, rankDef: 0, soldierlimit: 0 });
  // The rival is still in the old nation, so his list shows whether the leaver's post was really
  // vacated there.
  expect(present(rival.ask('title_titleInfo').fightRanks).map(({ name }) => name)).not.toContain('糜竺');
});

it.each([
  ['crowns the leader who holds the capital', false, '建国成功'],
  ['fails when the capital is lost', true, '建国失败'],
])('a founding %s', (_, isLost, news) => {
  const player = sandbox.play('糜竺');
  const { lord } = player;
  const capitalId = capitalIdOf(10);
  const legion = createLegion(lord.realm, '并州狼骑', 1);
  joinLegion(lord, legion, LegionConstants.TITLE_LEADER);
  expect(player.ask('nation_donation', legion.id, 'wumu', 1).errorMsg).toContain('都城');
  // The capital goes to the legion while it still belongs to nation 1. Holding it is what lets the
  // donations below be accepted.
  transferCity(lord.realm, capitalId, { nationId: 1, legionId: legion.id });
  expect(player.ask('nation_create', capitalId).errorMsg).toContain('物资');
  for (const { itemId = '', max } of present(player.ask('nation_createPage').donationList)) {
    player.ask('nation_donation', legion.id, itemId, max);
  }
  expect(player.ask('nation_create', capitalId).myCreateNation).toBeDefined();

  sandbox.clock.advance(6 * HOUR_MS);
  // The loss falls after the founding has begun but before it is decided, which the three days
  // below leave time for.
  if (isLost) transferCity(lord.realm, capitalId, { nationId: 2 });
  sandbox.clock.advance(3 * DAY_MS);
  // A failed founder stays an ordinary subject of nation 1; a successful one is king of nation 10.
  expect([isKing(lord), profileOf(lord).nationId]).toEqual(isLost ? [false, 1] : [true, 10]);
  expect(mailsOf(lord).map(({ title }) => title)).toContain(news);
  expect(player.pushed('SystemMsgEvent').some(({ msg }) => msg?.includes('并州狼骑建立'))).toBe(!isLost);
});
