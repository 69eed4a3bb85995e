/*
 * Tests the order of quests, the split of rewards into cells and the two quest screens, with the
 * real managers behind them. Screens and managers are set up once before the tests. A test that
 * needs a player logs in first, then feeds in server messages through gameNet, opens a view and
 * taps buttons by their label, while spies watch the requests.
 */
import { act } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { resourceLines } from '@/game/rewards/AwardManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { DailyQuestBean, DailyQuestResponse, MainQuestResponse, NetConst, RandomQuestBean } from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import { inListOrder } from './questOrder';
import { rewardCells } from './rewardCells';
import * as screens from './screens';

stageScreens(screens);
beforeAll(() => {
  NationQuestManager.instance.init();
  QuestViewManager.instance.init();
});

it('lists last the quests that offer nothing to tap', () => {
  // The ids 0 to 3 are the places in the array. Quest 1 has a destination and 3 is finished, so
  // they come first in their old order, followed by 0 and 2.
  const quests = [{}, { mid: 3 }, {}, { finish: true }].map((values, questId) =>
    DailyQuestBean.create({ ...values, questId }),
  );
  expect(inListOrder(quests)?.map(({ questId }) => questId)).toEqual([1, 3, 0, 2]);
});

it.each([
  [undefined, []],
  ['铜钱', [5]],
  ['铜钱、粮食、宝物', [5, 6, undefined]],
])('gives the reward described as %s the cells %o', (awardDesc, counts) => {
  logIn();
  // One part against two lines drops the food line; three parts against two lines leave the third
  // cell undefined.
  expect(rewardCells(awardDesc, resourceLines({ copper: 5, food: 6 })).map((cell) => cell?.count)).toEqual(counts);
});

it('says that all quests are done only when the server has said so', () => {
  logIn();
  act(() => openView(PanelConst.QuestView, { gid: 0 }));
  // Neither message carries a quest, so only ok tells an unanswered list from an empty one.
  const seen = [0, 1].map((ok) => {
    act(() => gameNet.emit(NetConst.Quest_getMainQuestList_Reader, MainQuestResponse.create({ ok })));
    return shown('QuestView')?.includes('任务已全部完成');
  });
  expect(seen).toEqual([false, true]);
});

it('claims a quest once, however quick the taps', () => {
  const send = vi.spyOn(request, 'quest_awardDailyQuest');
  const dailyQuest = [DailyQuestBean.create({ questId: 5, finish: true })];
  logIn();
  gameNet.emit(NetConst.Quest_getDailyQuestList_Reader, DailyQuestResponse.create({ dailyQuest }));
  act(() => openView(PanelConst.QuestView, { gid: 1 }));
  tap('领取奖励');
  tap('领取奖励');
  // No response is emitted between the taps, so the second one meets a claim still under way.
  expect(send.mock.calls).toEqual([[5]]);
});

it('neither exchanges a finished nation quest nor claims one past the daily limit', () => {
  // The free change shows that finish alone blocks the exchange, and 3 of 3 blocks the claim.
  const randomQuest = RandomQuestBean.create({ finish: true, freeChangeTime: 1, todayTimes: 3, maxTimes: 3 });
  logIn({ randomQuest });
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  const requests = [vi.spyOn(request, 'quest_changeRandomQuest'), vi.spyOn(request, 'quest_awardRandomQuest')];
  act(() => openView(PanelConst.NationQuestView, randomQuest));
  tap('更换任务');
  tap('领取');
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['任务已完成，请先领取奖励。', '今日任务已达上限！']);
  for (const sent of requests) expect(sent).not.toHaveBeenCalled();
});
