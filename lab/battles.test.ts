/*
 * Checks battle and campaign screens against answers that come late, never, or after a day has
 * passed. The table test holds one request back, lets the player turn to something else, then
 * releases the answer and looks at which screen ends up in front. The remaining tests cover time
 * running on in an open arena and a room whose creation was never confirmed.
 */
import { expect, it } from 'vitest';
import type { RequestName } from '@/protocol';
import { DAY_MS, SECOND_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui/anchors';
import { line } from './line';
import { advance, confirm, enter, fill, giveUp, isOpen, isWaiting, pass, screens, tap, text, until } from './player';
import { sandbox } from './world';

type Steps = readonly (readonly [AnchorPath, number?])[];

/** Rows of the campaign's menu. */
const Target = { ladder: 0, points: 3, fiefs: 5, rooms: 6, arena: 7 };
/** The first plot that the seasoned lord has not won. */
const LOCKED_PLOT = 27;
const SEND: Steps = [['HeroSelectListView/btn_formation1'], ['HeroSelectListView/btn_attack']];
const pointAt = (row: number): Steps => [['InternalView/list', row], ['InternalView/btn_adjust']];

/**
 * The frontmost screen is the last one listed that has any text. Toasts are left out, since a
 * message lying over the screens would otherwise hide the answer.
 */
const front = () => screens().findLast((name) => name !== 'Toasts' && text(name));

/**
 * Taps strictly one after another, because a step's control may exist only once the step before
 * has opened its window.
 */
async function follow(steps: Steps) {
  for (const step of steps) await tap(...step);
}

// Each row holds the title, the row in the campaign's menu, the steps that send the request, the
// request held back, what he does meanwhile, and the screen and words expected in front at the
// end.
it.each<[string, number, Steps, RequestName, Steps, string, string]>([
  [
    'shows a battle, though its picker has been closed',
    Target.ladder,
    [['PractiseDefenceView/flag0'], ['EnemyInfoResListView/btn_attack'], ...SEND],
    'exer_attack',
    [['HeroSelectListView/btn_close'], ['PractiseDefenceView/btn_close']],
    'Fight',
    '',
  ],
  [
    'shows a room that has been joined, though the list has been closed',
    Target.rooms,
    [['PVPRoomListView/btn_join', 0]],
    'pvpBattle_joinPvpRoom',
    [['PVPRoomListView/btn_close']],
    'PVPRoomInfoView',
    '房主',
  ],
  [
    'leaves the picker to the next raid',
    Target.fiefs,
    [['EnemyFiefListView/list', 0], ...SEND],
    'battle_attackFief',
    [['HeroSelectListView/btn_close'], ['EnemyFiefListView/list', 1]],
    'HeroSelectListView',
    '',
  ],
  [
    'leaves the picker to the defence of the arena',
    Target.arena,
    [['ArenaMainView/btn_challenge', 0]],
    'athletics_viewopponent',
    [['ArenaMainView/btn_hero']],
    'HeroSelectListView',
    '竞技场',
  ],
  [
    "opens no resource point's battle over another point",
    Target.points,
    [...pointAt(0), ['InternalDetailsView/btn_up']],
    'hero_viewMypNpc',
    [['InternalDetailsView/btn_close'], ...pointAt(1)],
    'InternalDetailsView',
    '',
  ],
  [
    'leaves the open preview to the stage',
    Target.ladder,
    [['PractiseDefenceView/btn_close'], ['FiledMap/building', LOCKED_PLOT]],
    'building_viewNpc',
    [['MainView/btn_chuzheng'], ['BattleTargetView/list', Target.ladder], ['PractiseDefenceView/flag0']],
    'EnemyInfoResListView',
    '赤壁之战',
  ],
])('a late answer %s', async (_, target, steps, request, meanwhile, screen, words) => {
  await enter();
  await follow([['MainView/btn_chuzheng'], ['BattleTargetView/list', target]]);
  // Held only after the target's own window has been opened, so the way there is answered as
  // usual.
  line.hold(request);
  await follow(steps);
  // Not every request blocks the screen; there is something to give up only where it does.
  if (isWaiting()) await giveUp();
  await follow(meanwhile);
  line.letGo();
  await pass(2 * SECOND_MS);
  expect([front(), text(screen)]).toEqual([screen, expect.stringContaining(words)]);
});

it('shows the new day in an arena that was left open overnight', async () => {
  await enter();
  await follow([['MainView/btn_chuzheng'], ['BattleTargetView/list', Target.arena]]);
  await tap('ArenaMainView/btn_bonus');
  await advance(DAY_MS);
  await pass(SECOND_MS);
  expect(text('ArenaMainView') + text('ArenaBonusDialog')).not.toContain('00:00:00');
});

it('asks an arena whose payout is late for the next one once a minute', async () => {
  await enter();
  const stayLate = () => {
    // Each answer first sets itself up again, so every later request is also told that the payout
    // is due right now.
    sandbox.site.standIns.set('athletics_pageInfo', () => {
      stayLate();
      return { awardTime: Date.now() };
    });
  };
  stayLate();
  await follow([['MainView/btn_chuzheng'], ['BattleTargetView/list', Target.arena]]);
  await pass(30 * SECOND_MS);
  // The payout is due as soon as the page opens, so a second request follows the first. A third
  // within these 30 seconds would break the pace of one a minute.
  expect(sandbox.argsOf('athletics_pageInfo')).toHaveLength(2);
});

it('finds his way into a room, though he never heard that it had been made', async () => {
  await enter();
  await follow([['MainView/btn_chuzheng'], ['BattleTargetView/list', Target.rooms], ['PVPRoomListView/btn_create']]);
  await fill('PVPCreateRoomView/ed_name', '卧龙岗');
  // The server does make the room; only its answer is lost. That is why the refreshed list offers
  // it in row 0, and joining shows him as its owner.
  line.lose('pvpBattle_createPvpRoom');
  await tap('PVPCreateRoomView/btn_commit');
  await giveUp();
  await follow([['PVPCreateRoomView/btn_close'], ['PVPRoomListView/btn_refresh'], ['PVPRoomListView/btn_join', 0]]);
  expect(text('PVPRoomInfoView')).toContain('房主');
  await tap('PVPRoomInfoView/btn_close');
  await confirm();
  await until('list without his room', () => !isOpen('PVPRoomInfoView') && !text('PVPRoomListView').includes('卧龙岗'));
});
