import { act, cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { TimeManager } from '@/game/TimeManager';
import { TechManager } from '@/game/tech/TechManager';
import { logIn, startTestGame, TEST_FIEF_ID, testFief } from '@/game/testing';
import { shown, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  BuildingBean,
  BuildingConstants,
  BuildingUpdate,
  CommonResponse,
  NetConst,
  PlayerItem,
  ProduceBean,
  ProduceInfoBean,
  ResourceBean,
  TechBean,
} from '@/protocol';
import { anchors, closeDialog, DialogConst, DialogCtrl, Stage, screens } from '@/ui';
import { screens as own } from './screens';

const { UPGRADE_BUILDING_STATUS: UPGRADING, DOWN_BUILDING_STATUS: DISMANTLING } = BuildingConstants;
const NOW = 1_000_000;
const POSITION = 3;

function speedUp(status: number, secondsLeft: number) {
  const building = BuildingBean.create({
    type: 3,
    level: 9,
    position: POSITION,
    status,
    finishTime: NOW + secondsLeft * 1000,
  });
  logIn({
    fiefs: [testFief({ buildings: [building] })],
    resource: ResourceBean.create({ gold: 100 }),
    playerItems: [PlayerItem.create({ itemId: 'lugongshouce', count: 2 })],
  });
  act(() => SpeedUpManager.instance.openSpeedBuilding(building));
  return building;
}

/** A lord with an upgrade, a dismantle, a research and a recruitment under way. */
function startQueues() {
  const finishTime = NOW + 3_600_000;
  const buildings = [UPGRADING, DISMANTLING].map((status, index) =>
    BuildingBean.create({ type: 3, level: 9, position: index + 1, status, finishTime }),
  );
  const produce = ProduceBean.create({ type: 1, number: 100, mills: 60_000, allFinishTime: finishTime });
  const produceInfos = [ProduceInfoBean.create({ position: -2, produces: [produce] })];
  logIn({
    fiefs: [testFief({ buildings, produceInfos })],
    techs: [TechBean.create({ type: 1, fiefId: TEST_FIEF_ID, finishTime })],
  });
}

const tapItem = () => fireEvent.click(screen.getByText('15分钟'));
const shownTime = () => anchors.element('ItemListTimeDialog/txt_time')?.textContent;

beforeAll(async () => {
  await startTestGame(SpeedUpManager.instance);
  screens.register(own);
});
beforeEach(() => {
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockReturnValue(NOW);
  vi.spyOn(request, 'building_speedUpBuilding').mockImplementation(() => {});
  render(<Stage />);
});
afterEach(() => {
  screens.clear();
  cleanup();
  vi.restoreAllMocks();
});

const open = SpeedUpManager.instance;
const openBuilding = (index: number) => () => {
  const building = FieldData.instance.buildings[index];
  if (building) open.openSpeedBuilding(building);
};
const openTech = () => {
  const tech = TechManager.instance.getTech(1);
  if (tech) open.openSpeedTech(tech);
};

it.each([
  ['an upgrade', openBuilding(0), '只返还80%资源', 'building_cancleBuilding', [TEST_FIEF_ID, 1]],
  ['a dismantle', openBuilding(1), '是否停止拆除?', 'building_cancleBuilding', [TEST_FIEF_ID, 2]],
  ['a research', openTech, '取消后不会返还资源', 'tech_cancleUpTech', [TEST_FIEF_ID, 1]],
  ['a recruitment', () => open.openSpeedProduce(), '只返回80%资源', 'troop_cancelProduce', [TEST_FIEF_ID, -2, 0]],
] as const)('cancels %s once the player agrees', (_, openQueue, question, method, args) => {
  startQueues();
  const cancel = vi.spyOn(request, method).mockReturnValue();
  act(openQueue);
  act(() => anchors.element('ItemListTimeDialog/btn_cancel')?.click());
  expect(anchors.element('ConfirmDialog/txt')?.textContent).toContain(question);
  expect(cancel).not.toHaveBeenCalled();
  act(() => anchors.element('ConfirmDialog/btn_sure')?.click());
  expect(cancel).toHaveBeenCalledExactlyOnceWith(...args);
  expect(screens.isOpen(DialogConst.ItemListTimeDialog)).toBe(false);
});

describe('speeding up a building', () => {
  it.each([
    ['an upgrade with 600 s left is free', UPGRADING, 600, true, false],
    ['an overdue upgrade is free', UPGRADING, -5, true, false],
    ['an upgrade with more left opens the dialog', UPGRADING, 600.5, false, true],
    ['a dismantle is never free', DISMANTLING, 100, false, true],
    ['an overdue dismantle does nothing', DISMANTLING, -5, false, false],
  ])('%s', (_, status, secondsLeft, isFree, opens) => {
    speedUp(status, secondsLeft);
    const sent = isFree ? [[TEST_FIEF_ID, POSITION, true, undefined, 0]] : [];
    expect(vi.mocked(request.building_speedUpBuilding).mock.calls).toEqual(sent);
    expect(screens.isOpen(DialogConst.ItemListTimeDialog)).toBe(opens);
  });

  it('takes a dismantle for what it is: a level less, and no preview', () => {
    speedUp(DISMANTLING, 100);
    expect(shown('ItemListTimeDialog')).toMatch(/农场拆除中9级8级.*取消拆除/);
    expect(shown('ItemListTimeDialog')).not.toContain('下一等级');
  });

  it("takes an item's time off at once, and gives it back when the server refuses", () => {
    speedUp(UPGRADING, 1000);
    expect(shownTime()).toContain('00:16:39');
    expect(anchors.element('ItemListTimeDialog/txt_cost')?.textContent).toBe('12');
    tapItem();
    expect(shownTime()).toContain('00:01:39');
    act(() =>
      gameNet.emit(NetConst.Building_speedUpBuilding_Reader, CommonResponse.create({ ok: 0, errorMsg: '不行' })),
    );
    expect(shownTime()).toContain('00:16:39');
  });

  it('spends nothing on work that has ended, even when its dialog closed under the question', () => {
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
    const building = BuildingBean.create({
      ...speedUp(DISMANTLING, 1000),
      status: BuildingConstants.NORMAL_BUILDING_STATUS,
    });
    gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: TEST_FIEF_ID, building }));
    tapItem();
    tap('直接完成');
    act(() => closeDialog(DialogConst.ItemListTimeDialog));
    tap('确 定');
    expect(toast.mock.calls).toEqual([['该建筑已经完成，无需加速。'], ['该建筑已经完成，无需加速。']]);
    expect(request.building_speedUpBuilding).not.toHaveBeenCalled();
  });
});
