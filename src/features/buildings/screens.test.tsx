/*
 * Drives the building screens as a player would, with the server played by the test: replies and
 * building updates are emitted on gameNet, and the result is read from the text on screen or from
 * a spied request. Most tests log in through settle, open a view, push a change and look again.
 * Emits and clicks run inside act, so that the screen has caught up before the next step.
 */
import { act, fireEvent } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { logIn, TEST_FIEF_ID, testFief } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  BuildingBean,
  BuildingConstants,
  BuildingCureBean,
  BuildingGoldInfoResponse,
  BuildingUpdate,
  CommonResponse,
  NetConst,
} from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { type AnchorPath, anchors, openView, PanelConst } from '@/ui';
import * as screens from './screens';
import { requestUpgrade } from './upgradePlan';

stageScreens(screens);

const { UPGRADE_BUILDING_STATUS: UPGRADING, DOWN_BUILDING_STATUS: DISMANTLING } = BuildingConstants;
const [PLOT, HALL, HOUSES, FARM, HOSPITAL] = [0, 1, 2, 3, 7];
/**
 * An idle building gets a finishTime of 0, since status && stops at the 0; one at work ends an
 * hour from now.
 */
const building = (type: number, position: number, level: number, status = 0) =>
  BuildingBean.create({ type, position, level, status, finishTime: status && Date.now() + HOUR_MS });
/**
 * Adds a hall of level 15 at position 0, so other buildings need positions from 1 up.
 */
const settle = (...buildings: BuildingBean[]) =>
  logIn({ fiefs: [testFief({ buildings: [building(HALL, 0, 15), ...buildings] })] });
const push = (changed: BuildingBean) =>
  act(() => gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: TEST_FIEF_ID, building: changed })));
/**
 * A missing row sends the click to the page body, so the test fails at its expectation rather than
 * here.
 */
const pick = (list: AnchorPath, row: number) =>
  act(() => void fireEvent.click(anchors.element(list)?.querySelectorAll('[role=row]')[row] ?? document.body));

// All three replies carry the same errorMsg. It must show only for -1, as 30 and 35 have their own
// answers in refuseWork.
it.each([
  [30, 'ConfirmDialog', '建筑队列不足'],
  [35, 'Toasts', '建筑等级不能超过官府等级'],
  [-1, 'Toasts', '官府正在修缮'],
])('tells why an upgrade is refused with %i', (ok, screen, text) => {
  settle();
  // A farm at level 20 has no next rule and so costs nothing, which lets the request out although
  // this login grants no resources.
  act(() => void requestUpgrade(building(FARM, 1, 20)));
  act(() =>
    gameNet.emit(NetConst.Building_upgradeBuilding_Reader, CommonResponse.create({ ok, errorMsg: '官府正在修缮' })),
  );
  expect(shown(screen) ?? document.body.textContent).toContain(text);
});

it.each([
  ['another of its kind', building(FARM, 1, 6)],
  ['one of a kind that was missing', building(HOUSES, 9, 1)],
])('stops the building that was picked, though %s has been finished', (_, finished) => {
  const cancel = vi.spyOn(request, 'building_cancleBuilding');
  settle(building(FARM, 1, 5, UPGRADING), building(FARM, 2, 5, UPGRADING), building(PLOT, 9, 0));
  act(() => openView(PanelConst.AllBuildView));
  // Groups go by ascending type, so row 1 is the farms, after the hall. Row 1 of the second list
  // is then the farm at position 2.
  pick('AllBuildView/list', 1);
  pick('AllBuildView/list1', 1);
  // New houses, type 2, sort between the hall and the farms and shift the farms down a row. The
  // choice must therefore hold to the building, not to its row.
  push(finished);
  tap('明 白 了');
  tap('取 消');
  tap('确 定');
  expect(cancel.mock.calls).toEqual([[TEST_FIEF_ID, 2]]);
});

it('shows a hospital its own rates, also when another is finished meanwhile', () => {
  const rates = (cureNum: number) => [BuildingCureBean.create({ type: 1, cureNum })];
  const answer = (lastbuilding: number, curebuilding: number, nextCurebuilding: number) =>
    act(() =>
      gameNet.emit(
        NetConst.Building_getGodBuildingMsg_Reader,
        BuildingGoldInfoResponse.create({
          lastbuilding: rates(lastbuilding),
          curebuilding: rates(curebuilding),
          nextCurebuilding: rates(nextCurebuilding),
        }),
      ),
    );
  const hospital = building(HOSPITAL, 1, 3);
  settle(hospital, building(HOSPITAL, 2, 9, UPGRADING));
  act(() => openView(PanelConst.BuildingView, hospital));
  expect(shown('BuildingView')).not.toContain('暂无效果');
  // Finishing the second hospital calls for its rates while the view still waits for the first
  // answer. The answers here name no hospital, so they have to be matched in the order of asking.
  push(building(HOSPITAL, 2, 10));
  answer(20, 30, 40);
  answer(90, 100, 110);
  // The view sets the current rate against the next, 30 to 40; the success dialog sets the last
  // against the current, 90 to 100.
  expect(shown('BuildingView')).toContain('治疗(分钟)3040');
  expect(shown('BuildSuccessDialog')).toContain('治疗(分钟)90100');
});

it('keeps up with its building, and closes once that is at work or gone', () => {
  const farm = building(FARM, 1, 5);
  settle(farm);
  // Opens the view with the old farm of level 5 each time, so the level found afterwards can only
  // come from the update. A closed view counts as false.
  const isOpenAfter = (changed: BuildingBean) => {
    act(() => openView(PanelConst.BuildingView, farm));
    push(changed);
    return shown('BuildingView')?.includes(`${changed.level}级`) ?? false;
  };
  const changes = [building(FARM, 1, 4), building(FARM, 1, 5, DISMANTLING), building(PLOT, 1, 0)];
  expect(changes.map(isOpenAfter)).toEqual([true, false, false]);
});
