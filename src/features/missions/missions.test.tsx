/*
 * Covers the rules of choosing heroes, the count of troops by arm, and the picker from opening to
 * outcome. The first two are tested as plain functions. For the picker, a login supplies one idle
 * hero who is chosen from the start; `pick` opens it, `tap` presses its buttons and `answer` plays
 * the server's reply. The missions are real, so the tests also fix which request each one sends
 * and what the player is told afterwards.
 */
import { act } from '@testing-library/preact';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '@/game/App';
import { FormationManager } from '@/game/formations/FormationManager';
import { ArenaChanllenageMission } from '@/game/missions/ArenaChanllenageMission';
import { ArenaSettingMission } from '@/game/missions/ArenaSettingMission';
import { AutoTowerMission } from '@/game/missions/AutoTowerMission';
import { CityGarrisonMission } from '@/game/missions/CityGarrisonMission';
import { DefendTitleMission } from '@/game/missions/DefendTitleMission';
import { DispatchHeroMission } from '@/game/missions/DispatchHeroMission';
import { ExerMission } from '@/game/missions/ExerMission';
import { FiefMission } from '@/game/missions/FiefMission';
import { FieldMission } from '@/game/missions/FieldMission';
import { JoinLegionBattleMission } from '@/game/missions/JoinLegionBattleMission';
import type { Mission } from '@/game/missions/Mission';
import { SweepMission } from '@/game/missions/SweepMission';
import { TowerMission } from '@/game/missions/TowerMission';
import { UserData } from '@/game/player/UserData';
import { logIn, testFief } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, type ReplyName, request } from '@/net';
import {
  AthleticPlayer,
  CommonResponse,
  DeHeroBean,
  DeHeroListBean,
  DeHeroListResponse,
  ExerBean,
  FiefInfoBean,
  HeroBean,
  HeroConstants,
  HeroUpdate,
  LegionBattleStationBean,
  MapCityBean,
  NetConst,
  PlayerInfoBean,
  PlayerInfoUpdate,
  requests,
  SimpleHeroBean,
  SweepBean,
  TowerNpc,
} from '@/protocol';
import { closeView, DialogCtrl, MainConst, openView, PanelConst, screens } from '@/ui';
import { chooseFormation, obstacleTo, restoreChoice, toggleHero } from './choice';
import { muster } from './muster';
import * as own from './screens';

/**
 * Sets no status, so the default one has to count as idle.
 */
const idle = (id: number, currTroop = 10) => HeroBean.create({ id, fiefId: 5, currTroop, troopId: 1 });
/**
 * One more than the idle status serves as a status that is not idle.
 */
const busy = (id: number) => HeroBean.create({ id, status: HeroConstants.HERO_STATUS_IDLE + 1 });

stageScreens(own);

describe('choosing heroes', () => {
  it.each([
    ['adds at the end', toggleHero([2], idle(1)), { ids: [2, 1] }],
    ['lets go of one who has become busy', toggleHero([2, 1], busy(2)), { ids: [1] }],
    ['refuses a busy one', toggleHero([], busy(1)), { notice: '武将出征中' }],
    ['refuses a sixth', toggleHero([1, 2, 3, 4, 5], idle(6)), { notice: '将领最大上阵数量' }],
    [
      'takes the idle of a formation',
      chooseFormation([1, 2], [busy(1), idle(2), idle(3)]),
      { ids: [2], notice: '编队有武将出征中' },
    ],
    ['keeps the choice if all are busy', chooseFormation([1], [busy(1)]), { notice: '编队全部武将出征中' }],
    ['keeps the choice if all are in another fief', chooseFormation([9], [idle(1)]), { notice: '编队全部武将出征中' }],
    ['keeps the choice if there is nobody', chooseFormation([], [idle(1)]), { notice: '编队没有武将' }],
  ])('%s', (_, change, expected) => {
    expect(change).toEqual(expected);
  });

  it('restores the first five who are still listed and idle', () => {
    const heroes = [busy(1), ...[2, 3, 4, 5, 6, 7].map((id) => idle(id))];
    // 9 is not listed and 1 is busy, which leaves 7, 6, 5, 4, 3, 2. The limit of five then cuts
    // off 2, and the stored order is kept.
    expect(restoreChoice([9, 7, 1, 6, 5, 4, 3, 2], heroes)).toEqual([7, 6, 5, 4, 3]);
  });

  it('holds back a hero without troops', () => {
    expect(obstacleTo([idle(1), idle(2, 0)])).toBe('battle_fighter_list.将领未配兵');
  });
});

it('counts irregular troops among those of their arm', () => {
  const defences = [
    SimpleHeroBean.create({ troopId: 4, troopCount: 200 }),
    SimpleHeroBean.create({ troopId: 13, troopCount: 5 }),
    idle(1, 30),
  ];
  // Three defenders have 200 + 5 + 30 = 235 troops. Type 13 is counted with type 1, giving 5 + 30
  // = 35, and type 4 gives 200. The number comes from `troopCount` for the simple beans and from
  // `currTroop` for the full one.
  expect(muster(defences).map(({ count }) => count)).toEqual([3, 235, 35, 200, 0, 0]);
});

describe('the picker', () => {
  beforeAll(() => FormationManager.instance.init());
  beforeEach(() => {
    // The only hero has id 1, hence the '1' among the arguments expected below.
    logIn({ fiefs: [testFief({ heros: [idle(1)] })] });
    // Only formation 1 gets a member, so formation 2 can serve as the one that has nobody.
    const list = [DeHeroListBean.create({ col: 1, heros: [DeHeroBean.create({ col: 1, id: 1 })] })];
    gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ list }));
    // The stored choice makes the picker open with hero 1 chosen, so the tests can attack without
    // selecting anybody.
    vi.spyOn(UserData, 'getSelectAry').mockReturnValue([1]);
    // A replay becomes a toast that can be read: the pieces 'a' and 'b' arrive as one report and
    // show "replay ab".
    vi.spyOn(App.instance, 'showFight').mockImplementation((report) => DialogCtrl.instance.showMsg(`replay ${report}`));
  });

  const stage = () => new ExerMission(1, ExerBean.create({ exerId: 3 }), []);
  const field = (name: string) => new FieldMission(name, 6, 8, [], 0, undefined);
  const pick = (mission: Mission) => act(() => openView(PanelConst.HeroSelectListView, { mission }));
  const leave = () => act(() => closeView(PanelConst.HeroSelectListView));
  // The defaults of `CommonResponse` count as success, so a refusal has to pass `ok: 0`. The cast
  // is needed because the event, and with it the type of the reply, varies from call to call.
  const answer = (event: ReplyName, values: object = {}) =>
    act(() => gameNet.emit(event, { ...CommonResponse.create(), ...values } as never));

  it('stores the choice of a formation, but not after one that has nobody', () => {
    const store = vi.spyOn(UserData, 'saveSelectAry').mockReturnValue();
    pick(stage());
    tap('编队2');
    // Neither opening the picker nor tapping the empty formation may store anything.
    expect(store).not.toHaveBeenCalled();
    tap('编队1');
    expect(store).toHaveBeenCalledExactlyOnceWith([expect.objectContaining({ id: 1 })]);
  });

  it('submits once, and makes up for held back announcements after a refusal or when it is closed', () => {
    const attack = vi.spyOn(request, 'exer_attack');
    pick(stage());
    // Replaced only after the picker has opened, which needs the real method. From here on it
    // records the announcements without showing them.
    const open = vi.spyOn(screens, 'open').mockReturnValue();
    tap('进 攻');
    // With the wait ended, the second press reaches the picker, whose own guard answers with a
    // toast instead of a second request.
    endWait();
    tap('进 攻');
    expect(attack).toHaveBeenCalledExactlyOnceWith(1, '1', 3);
    expect(shown('Toasts')).toContain('出征尚无回音');
    // A new hero and, below, a new level each call for an announcement, which must wait while the
    // attack is pending.
    gameNet.emit(NetConst.HeroUpdate, HeroUpdate.create({ updateType: 1, herBean: idle(2) }));
    const playerInfo = PlayerInfoBean.create({ playerId: 1, level: 2 });
    gameNet.emit(NetConst.PlayerInfoUpdate, PlayerInfoUpdate.create({ playerInfo }));
    expect(open).not.toHaveBeenCalled();
    answer(NetConst.Exer_attack_Reader, { ok: 0 });
    // The refusal releases both announcements, in the order in which their causes arrived.
    expect(open.mock.calls.map(([name]) => name)).toEqual(['GetHeroDialog', 'UpLevelDialog']);

    // The refusal has also unlocked the picker, so this press sends a second request. It gets no
    // reply, which leaves closing the picker as the only way to lower the flag.
    tap('进 攻');
    expect(attack).toHaveBeenCalledTimes(2);
    expect(MainConst.isJoinBattleView).toBe(true);
    leave();
    expect(MainConst.isJoinBattleView).toBe(false);
  });

  const opponent = AthleticPlayer.create({ playerId: 8 });
  const city = MapCityBean.create({ cityId: 2 });
  const fief = FiefInfoBean.create({ fiefId: 7 });
  const pieces = ['a', 'b'];
  // Narrows the method names to the requests used in the table, so that one name can serve both
  // `vi.spyOn` and the lookup in `requests`.
  type Sent =
    | 'exer_attack'
    | 'athletics_attack'
    | 'athletics_chooseBattleHeros'
    | 'hero_defendCity'
    | 'battle_attackFief'
    | 'sweep_attack'
    | 'tower_attack'
    | 'hero_send'
    | 'legion_joinLegionBattle'
    | 'nation_chooseBattleHeros';
  const camp = SweepBean.create({ index: 3 });
  // Each row holds a title, a mission, its request, the expected arguments, the reply and the text
  // shown at the end. The missions are wrapped in functions so that they are built inside the
  // test, after the login.
  it.each<[string, () => Mission, Sent, unknown[], object, string]>([
    ['a stage', stage, 'exer_attack', [1, '1', 3], { contents: pieces }, 'replay ab'],
    ['a stage of which no report comes', stage, 'exer_attack', [1, '1', 3], {}, '演武开始。'],
    [
      'a lord of the arena',
      () => new ArenaChanllenageMission(opponent, []),
      'athletics_attack',
      [8, '1'],
      { battleReportContent: pieces },
      'replay ab',
    ],
    [
      'the defence of the arena',
      () => new ArenaSettingMission(''),
      'athletics_chooseBattleHeros',
      ['1'],
      {},
      '防守阵容设置成功。',
    ],
    ['a city', () => new CityGarrisonMission(city), 'hero_defendCity', [1, '1', 2], {}, '城池驻防成功'],
    ['a fief', () => new FiefMission(fief), 'battle_attackFief', [7, 5, '1'], {}, '出征成功'],
    [
      'a camp on the list',
      () => new SweepMission([], camp),
      'sweep_attack',
      [5, '1', 3],
      { contents: pieces },
      'replay ab',
    ],
    [
      'a floor of the tower',
      () => new TowerMission(7, TowerNpc.create(), []),
      'tower_attack',
      [7, '1'],
      { battleReport: pieces },
      'replay ab',
    ],
    ['another fief', () => new DispatchHeroMission(testFief({}, 2)), 'hero_send', [1, '1', 2], {}, '派遣成功'],
    [
      'a battle of legions',
      () => new JoinLegionBattleMission([], LegionBattleStationBean.create({ battleId: 8 })),
      'legion_joinLegionBattle',
      [8, 1, '1'],
      {},
      '出征成功',
    ],
    [
      'the defence of a title',
      () => new DefendTitleMission(),
      'nation_chooseBattleHeros',
      ['1'],
      {},
      '防守阵容设置成功',
    ],
  ])('sends heroes to %s, and closes with the outcome', (_, mission, method, args, values, outcome) => {
    const send = vi.spyOn(request, method);
    pick(mission());
    tap('进 攻');
    expect(send).toHaveBeenCalledExactlyOnceWith(...args);
    // The reply is emitted under the id of its request, which spares the table a column of event
    // names.
    answer(String(requests[method].id) as ReplyName, values);
    expect(shown('HeroSelectListView')).toBeUndefined();
    // The whole page is searched, since the picker is gone by now and the outcome appears outside
    // it.
    expect(document.body.textContent).toContain(outcome);
  });

  it('sends the heroes up the tower once the automatic climb is granted', () => {
    const climb = vi.spyOn(request, 'tower_autoAttack');
    pick(new AutoTowerMission());
    tap('进 攻');
    // The press asks only for leave to climb. The heroes go with the second request, after the
    // first has been granted.
    expect(climb).not.toHaveBeenCalled();
    answer(NetConst.Tower_starAuto_Reader);
    expect(climb).toHaveBeenCalledExactlyOnceWith(1, '1');
    answer(NetConst.Tower_autoAttack_Reader, { battleReport: pieces });
    expect(document.body.textContent).toContain('replay ab');
  });

  // One reply brings a battle report to replay, the other only confirms that the heroes have set
  // out.
  const [fought, marched] = [NetConst.Exer_attack_Reader, NetConst.Battle_attackMapPoint_Reader];
  it.each<[string, ReplyName, string | undefined, object, string]>([
    ['to a player who has left', fought, undefined, { contents: pieces }, 'replay ab'],
    ['to a player who has left', marched, undefined, {}, '甲地：出征成功'],
    ['to a player who picks heroes for another field', marched, '乙地', {}, '甲地：出征成功'],
    ['to a player who picks heroes for another field', marched, '乙地', { ok: 0, errorMsg: '体力不足' }, '体力不足'],
  ])('tells a late outcome %s, and does no more', (_, event, next, values, outcome) => {
    pick(event === fought ? stage() : field('甲地'));
    tap('进 攻');
    endWait();
    // Closes the picker while the reply is still due, so the outcome has to reach the player
    // without it.
    leave();
    if (next) pick(field(next));
    answer(event, values);
    // If another field was picked meanwhile, its picker must still be open and name 乙地: the late
    // reply belongs to 甲地 and may not close it.
    expect(shown('HeroSelectListView') ?? '').toContain(next ?? '');
    // The outcome is told all the same, as a replay, as a success that names the first field, or
    // as the error message of the refusal.
    expect(shown('Toasts')).toContain(outcome);
  });
});
