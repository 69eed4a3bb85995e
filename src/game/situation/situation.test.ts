/*
 * Feeds logins and pushes to the battle situation and checks the lists, the alarm dialog and the
 * headlines that follow. The manager is a single instance shared by all tests here, so each one
 * logs in first to put its lists into a known state.
 */
import { beforeAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { logIn, startTestGame, TEST_FIEF_ID } from '@/game/testing';
import { gameNet } from '@/net';
import {
  AlarmStationUpdate,
  BattleResourcePointBean,
  BattleStationBean,
  BattleTargetBean,
  FiefInfoBean,
  MarchBean,
  MarchUpdate,
  NetConst,
  PlayerInfoBean,
  ResourcePointBean,
  SimpleCityFieldBean,
  SimpleFieldBean,
} from '@/protocol';
import { currentScene, screens } from '@/ui';
import { BattleSituationManager } from './BattleSituationManager';
import { BattleSituationViewManager } from './BattleSituationViewManager';

const situation = BattleSituationManager.instance;
const [ADD, UPDATE, REMOVE] = [1, 2, 3];
const [GARRISON, RETURNING] = [2, 4];

beforeAll(() => startTestGame(situation));

// The columns are the update type, the pushed march's id and type, then the ids expected among
// marches and garrisons. Each case starts with garrison 1 and march 2. The pushed type picks the
// list, so removing 1 as RETURNING searches the marches and leaves the garrison in place.
it.each([
  ['moves a march whose type changes to the other list', UPDATE, 1, RETURNING, [2, 1], []],
  ['appends an update for an unknown march', UPDATE, 3, RETURNING, [2, 3], [1]],
  ['leaves the other list alone on an add', ADD, 1, RETURNING, [2, 1], [1]],
  ['leaves the other list alone on a removal', REMOVE, 1, RETURNING, [2], [1]],
  ['removes a garrison', REMOVE, 1, GARRISON, [2], []],
])('%s', (_, updateType, id, type, marches, garrisons) => {
  logIn({ marches: [MarchBean.create({ id: 1, type: GARRISON }), MarchBean.create({ id: 2, type: RETURNING })] });
  gameNet.emit(NetConst.MarchUpdate, MarchUpdate.create({ march: MarchBean.create({ id, type }), updateType }));
  expect(situation.getMilitarySituation().map((march) => march.id)).toEqual(marches);
  expect(situation.getArmyDefendedData().map((march) => march.id)).toEqual(garrisons);
});

it.each([
  ['Login', []],
  ['Main', ['AlarmDialog']],
] as const)('an alarm in the scene %s opens %j', (scene, opened) => {
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  // Restores the spy even when the expectation below fails, so the next case starts with the real
  // function.
  onTestFinished(() => open.mockRestore());
  logIn();
  // Must come before the push, because the scene is read as the alarm arrives.
  currentScene.value = scene;
  const alarmStation = BattleStationBean.create({ id: 1 });
  gameNet.emit(NetConst.AlarmStationUpdate, AlarmStationUpdate.create({ alarmStation, updateType: ADD }));
  expect(open.mock.calls.map(([name]) => name)).toEqual(opened);
});

describe('the headline of a battle', () => {
  const field = SimpleFieldBean.create({ type: 1 });
  const fief = (fiefId: number) => FiefInfoBean.create({ fiefId, ownerName: '乙', fiefName: '桃源' });
  const point = ResourcePointBean.create({ playerName: '乙' });

  // Fief 99 is not the player's, so its headline loses the warning that his own fief gets. The
  // last case has ground but no point, which leaves the headline empty.
  it.each([
    [{ fief: fief(TEST_FIEF_ID) }, '【警告】甲（洛阳）对乙（桃源）发起了掠夺'],
    [{ fief: fief(99) }, '【掠夺】甲（洛阳）对乙（桃源）发起了掠夺'],
    [
      { cityField: SimpleCityFieldBean.create({ cityId: 9, cityName: '许昌' }) },
      '【攻城】甲（洛阳）对（许昌）发起了攻城',
    ],
    [{ field }, '【掠夺】甲（洛阳）对农田发起了掠夺'],
    [{ resourcePoint: BattleResourcePointBean.create({ field, point }) }, '【占领】甲(洛阳)对农田(乙)发起了占领'],
    [{ resourcePoint: BattleResourcePointBean.create({ field }) }, ''],
  ])('follows its target (%#)', (target, headline) => {
    // Without a login the player would hold no fief, and the first case could not count as his
    // own.
    logIn();
    const station = BattleStationBean.create({
      startPlayer: PlayerInfoBean.create({ playerName: '甲' }),
      startFief: FiefInfoBean.create({ cityId: 1 }),
      target: BattleTargetBean.create(target),
    });
    expect(BattleSituationViewManager.getBattleStationInfo(station)).toBe(headline);
  });
});
