/*
 * Checks the requirements of a research and the dialogs around it against a logged-in test player.
 * The screens are staged once, and each test starts from the same login. Server messages are
 * imitated by emitting them on gameNet, so what the tests see has passed through the real handlers
 * and dialogs.
 */
import { act, screen } from '@testing-library/preact';
import { beforeEach, expect, it, vi } from 'vitest';
import { startResearch } from '@/game/tech/research';
import { Tech } from '@/game/tech/Tech';
import { TechManager } from '@/game/tech/TechManager';
import { logIn, TEST_FIEF_ID } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { CommonResponse, NetConst, ResourceBean, ResourceUpdate, TechBean } from '@/protocol';
import { TechInfo } from '@/rules/tech/TechInfo';
import { DialogConst, openDialog } from '@/ui';
import { isMet, requirementsOf } from './requirements';
import * as screens from './screens';

stageScreens(screens);
// Technology 1 is still at level 0 and costs 140 points and 50 copper to raise, exactly what this
// player holds. One unit less is therefore enough to tip a test.
beforeEach(() => {
  logIn({
    techs: [TechBean.create({ type: 1 }), TechBean.create({ type: 2, level: 3 })],
    resource: ResourceBean.create({ copper: 50, techNum: 140 }),
  });
  // Academy level 1 just allows the step from 0 to 1.
  TechManager.instance.setTechLevel(1);
});

it('lists the academy, the prerequisites, the points and the copper, in that order', () => {
  // Technology 2 stands at level 3, so it meets 3 and misses 4. The part without a comma vanishes.
  // The player has no record of technology 3, which leaves it unmet even at level 0.
  const requirements = requirementsOf(TechBean.create({ type: 1, prepose: '2,3#junk#2,4#3,0' }));
  expect(requirements.map((each) => [each.name, each.needed, isMet(each)])).toEqual([
    ['书院', 1, true],
    ['铸币术', 3, true],
    ['铸币术', 4, false],
    ['建筑学', 0, false],
    ['科技点', 140, true],
    ['铜币', 50, true],
  ]);
});

// The price is 50 copper: with 50 one request goes out, with 49 none.
it.each([
  [50, [[TEST_FIEF_ID, 1, false]]],
  [49, []],
])('with %i copper at the confirmation, sends %j', (copper, calls) => {
  const upgrade = vi.spyOn(request, 'tech_upgradeTech');
  const [tech] = TechManager.instance.getTechs();
  act(() => tech && openDialog(DialogConst.TechSure1Dialog, { tech }));
  tap('研 究');
  // The new stock arrives after the question has appeared and before it is answered, so the check
  // made on agreement is what decides.
  gameNet.emit(
    NetConst.ResourceUpdate,
    ResourceUpdate.create({ resource: ResourceBean.create({ copper, techNum: 140 }) }),
  );
  tap(/确\s*[定认]/);
  expect(upgrade.mock.calls).toEqual(calls);
});

// Each pair holds the reason the server gives and the text the player should then read.
it.each([
  ['金币不足', '黄金不足立即研究失败'],
  ['未在研究', '研究科技失败未在研究'],
])('tells of a refusal for the reason %s', async (errorMsg, toast) => {
  startResearch(1, false);
  // The refusal is emitted by hand, and act is awaited so that the message is on screen before the
  // lookup.
  await act(() => gameNet.emit(NetConst.Tech_upgradeTech_Reader, CommonResponse.create({ ok: 99, errorMsg })));
  expect(screen.getByText(toast)).toBeTruthy();
});

it('announces no level beyond the last', () => {
  const unlocked = (level: number) => {
    // Built directly, so any level can be tried without changing the player's records.
    const tech = new Tech(TechInfo.instance.getType(1), TechBean.create({ type: 1, level }));
    act(() => openDialog(DialogConst.TechSuccessDialog, tech));
    return shown('TechSuccessDialog')?.includes('解锁');
  };
  // Level 19 still announces 20; level 20 is the last and announces nothing.
  expect([19, 20].map(unlocked)).toEqual([true, false]);
});
