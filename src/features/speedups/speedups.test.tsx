import { act, cleanup, fireEvent, render, screen } from '@testing-library/preact';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { TimeManager } from '@/game/TimeManager';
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
  ResourceBean,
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
