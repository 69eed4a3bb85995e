import { cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { App } from '@/game/App';
import { FormationManager } from '@/game/formations/FormationManager';
import { AutoTowerMission } from '@/game/missions/AutoTowerMission';
import { DefendTitleMission } from '@/game/missions/DefendTitleMission';
import { DispatchHeroMission } from '@/game/missions/DispatchHeroMission';
import { ExerMission } from '@/game/missions/ExerMission';
import { JoinLegionBattleMission } from '@/game/missions/JoinLegionBattleMission';
import type { Mission } from '@/game/missions/Mission';
import { SweepMission } from '@/game/missions/SweepMission';
import { TowerMission } from '@/game/missions/TowerMission';
import { UserData } from '@/game/player/UserData';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import {
  BattleReportResponse,
  CommonResponse,
  DeHeroBean,
  DeHeroListBean,
  DeHeroListResponse,
  ExerBean,
  HeroBean,
  HeroConstants,
  HeroUpdate,
  LegionBattleStationBean,
  NetConst,
  PlayerInfoBean,
  PlayerInfoUpdate,
  SimpleHeroBean,
  SimpleHerosResponse,
  SweepBean,
  TowerNpc,
  TowerPageResponse,
} from '@/protocol';
import { DialogCtrl, MainConst, PanelConst, screens } from '@/ui';
import { chooseFormation, obstacleTo, restoreChoice, toggleHero } from './choice';
import { HeroSelectListView } from './HeroSelectListView';
import { muster } from './muster';

const idle = (id: number, currTroop = 10) => HeroBean.create({ id, fiefId: 5, currTroop, troopId: 1 });
const busy = (id: number) => HeroBean.create({ id, status: HeroConstants.HERO_STATUS_IDLE + 1 });

describe('choosing heroes', () => {
  it.each([
    ['adds at the end', toggleHero([2], idle(1)), { ids: [2, 1] }],
    ['lets go of one who has become busy', toggleHero([2, 1], busy(2)), { ids: [1] }],
    ['refuses a busy one', toggleHero([], busy(1)), { notice: '武将出征中' }],
    ['refuses a sixth', toggleHero([1, 2, 3, 4, 5], idle(6)), { notice: '将领最大上阵数量' }],
    ['takes the idle of a formation', chooseFormation([busy(1), idle(2)]), { ids: [2], notice: '编队有武将出征中' }],
    ['keeps the choice if all are busy', chooseFormation([busy(1)]), { notice: '编队全部武将出征中' }],
    ['keeps the choice if there is nobody', chooseFormation([]), { notice: '编队没有武将' }],
  ])('%s', (_, change, expected) => {
    expect(change).toEqual(expected);
  });

  it('restores the first five who are still listed and idle', () => {
    const heroes = [busy(1), ...[2, 3, 4, 5, 6, 7].map((id) => idle(id))];
    expect(restoreChoice([9, 7, 1, 6, 5, 4, 3, 2], heroes)).toEqual([7, 6, 5, 4, 3]);
  });

  it('holds back a hero without troops', () => {
    expect(obstacleTo([idle(1), idle(2, 0)])).toBe('battle_fighter_list.将领未配兵');
  });
});

it('counts irregular troops in the total only', () => {
  const defences = [
    SimpleHeroBean.create({ troopId: 4, troopCount: 200 }),
    SimpleHeroBean.create({ troopId: 13, troopCount: 5 }),
    idle(1, 30),
  ];
  expect(muster(defences).map(({ count }) => count)).toEqual([3, 235, 30, 200, 0, 0]);
});

describe('the picker', () => {
  beforeAll(() => startTestGame(FormationManager.instance));
  beforeEach(() => {
    logIn({ fiefs: [testFief({ heros: [idle(1)] })] });
    const list = [DeHeroListBean.create({ col: 1, heros: [DeHeroBean.create({ col: 1, id: 1 })] })];
    gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ list }));
    vi.spyOn(UserData, 'getSelectAry').mockReturnValue([1]);
  });
  afterEach(() => vi.restoreAllMocks());

  function openPicker(mission: Mission = new ExerMission(1, ExerBean.create({ exerId: 3 }), [])) {
    const picker = new HeroSelectListView(PanelConst.HeroSelectListView);
    onTestFinished(() => {
      cleanup();
      picker.destroy();
    });
    picker.init();
    picker.open({ mission });
    render(picker.render());
    return picker;
  }

  it('stores the choice of a formation, but not after one that has nobody', () => {
    const store = vi.spyOn(UserData, 'saveSelectAry').mockReturnValue();
    openPicker();
    fireEvent.click(screen.getByLabelText('编队2'));
    expect(store).not.toHaveBeenCalled();
    fireEvent.click(screen.getByLabelText('编队1'));
    expect(store).toHaveBeenCalledExactlyOnceWith([expect.objectContaining({ id: 1 })]);
  });

  it('submits once, and makes up for held back announcements after a refusal or when it is closed', () => {
    const open = vi.spyOn(screens, 'open').mockReturnValue();
    const attack = vi.spyOn(request, 'exer_attack').mockReturnValue();
    const picker = openPicker();
    const press = () => fireEvent.click(screen.getByText('进 攻'));

    press();
    press();
    expect(attack).toHaveBeenCalledExactlyOnceWith(1, '1', 3);
    expect(MainConst.isJoinBattleView).toBe(true);
    gameNet.emit(NetConst.HeroUpdate, HeroUpdate.create({ updateType: 1, herBean: idle(2) }));
    const playerInfo = PlayerInfoBean.create({ playerId: 1, level: 2 });
    gameNet.emit(NetConst.PlayerInfoUpdate, PlayerInfoUpdate.create({ playerInfo }));
    expect(open).not.toHaveBeenCalled();
    gameNet.emit(NetConst.Exer_attack_Reader, BattleReportResponse.create({ ok: 0 }));
    expect(open.mock.calls.map(([name]) => name)).toEqual(['GetHeroDialog', 'UpLevelDialog']);
    expect(MainConst.isJoinBattleView).toBe(false);

    press();
    expect(attack).toHaveBeenCalledTimes(2);
    picker.onClose();
    expect(MainConst.isJoinBattleView).toBe(false);
  });

  const pieces = { contents: ['a', 'b'], battleReport: ['a', 'b'] };
  it.each([
    [
      'a camp on the list',
      () => new SweepMission([], SweepBean.create({ index: 3 })),
      'sweep_attack',
      [5, '1', 3],
      () => gameNet.emit(NetConst.Sweep_attack_Reader, BattleReportResponse.create(pieces)),
      'ab',
    ],
    [
      'a floor of the tower',
      () => new TowerMission(7, TowerNpc.create(), []),
      'tower_attack',
      [7, '1'],
      () => gameNet.emit(NetConst.Tower_attack_Reader, TowerPageResponse.create(pieces)),
      'ab',
    ],
    [
      'another fief',
      () => new DispatchHeroMission(testFief({}, 2)),
      'hero_send',
      [1, '1', 2],
      () => gameNet.emit(NetConst.Hero_send_Reader, CommonResponse.create()),
      '派遣成功，武将已经启程。',
    ],
    [
      'a battle of legions',
      () => new JoinLegionBattleMission([], LegionBattleStationBean.create({ battleId: 8 })),
      'legion_joinLegionBattle',
      [8, 1, '1'],
      () => gameNet.emit(NetConst.Legion_joinLegionBattle_Reader, CommonResponse.create()),
      '出征成功，请留意相关军情信息。',
    ],
    [
      'the defence of a title',
      () => new DefendTitleMission(),
      'nation_chooseBattleHeros',
      ['1'],
      () => gameNet.emit(NetConst.Nation_chooseBattleHeros_Reader, SimpleHerosResponse.create()),
      '防守阵容设置成功。',
    ],
  ] as const)('sends heroes to %s, and closes with the outcome', (_, mission, method, args, reply, outcome) => {
    const send = vi.spyOn(request, method).mockReturnValue();
    const told = [vi.spyOn(App.instance, 'showFight'), vi.spyOn(DialogCtrl.instance, 'showMsg')];
    for (const spy of told) spy.mockReturnValue();
    const close = vi.spyOn(openPicker(mission()), 'onClose');
    fireEvent.click(screen.getByText('进 攻'));
    expect(send).toHaveBeenCalledExactlyOnceWith(...args);
    reply();
    expect(told.flatMap(({ mock }) => mock.calls).map(([text]) => text)).toEqual([outcome]);
    expect(close).toHaveBeenCalledOnce();
  });

  it.each([
    ['dispatched', NetConst.Hero_send_Reader],
    ['sent against a listed enemy', NetConst.Battle_attackListNpc_Reader],
  ])('closes when heroes have been %s, but not at a refusal', (_, event) => {
    const close = vi.spyOn(openPicker(), 'onClose');
    gameNet.emit(event, CommonResponse.create({ ok: 0 }));
    expect(close).not.toHaveBeenCalled();
    gameNet.emit(event, CommonResponse.create());
    expect(close).toHaveBeenCalledOnce();
  });

  it('sends the heroes up the tower once the automatic climb is granted, and only once', () => {
    vi.spyOn(request, 'tower_starAuto').mockReturnValue();
    const climb = vi.spyOn(request, 'tower_autoAttack').mockReturnValue();
    const close = vi.spyOn(openPicker(new AutoTowerMission()), 'onClose');
    const grant = () => gameNet.emit(NetConst.Tower_starAuto_Reader, CommonResponse.create());
    grant();
    expect(climb).not.toHaveBeenCalled();
    fireEvent.click(screen.getByText('进 攻'));
    grant();
    gameNet.emit(NetConst.Tower_autoAttack_Reader, TowerPageResponse.create());
    expect(climb).toHaveBeenCalledExactlyOnceWith(testFief().fief?.fiefId, '1');
    expect(close).toHaveBeenCalledOnce();
  });

  it('replays a fight in the tower, and stays open if no report comes', () => {
    const showFight = vi.spyOn(App.instance, 'showFight').mockReturnValue();
    const close = vi.spyOn(openPicker(), 'onClose');
    gameNet.emit(NetConst.Tower_attack_Reader, TowerPageResponse.create());
    expect(close).not.toHaveBeenCalled();
    gameNet.emit(NetConst.Tower_attack_Reader, TowerPageResponse.create({ battleReport: ['a', 'b'] }));
    expect(showFight).toHaveBeenCalledExactlyOnceWith('ab');
    expect(close).toHaveBeenCalledOnce();
  });
});
