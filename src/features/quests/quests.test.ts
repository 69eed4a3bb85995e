import { act } from '@testing-library/preact';
import { beforeAll, expect, it, vi } from 'vitest';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { resourceLines } from '@/game/rewards/AwardManager';
import { logIn } from '@/game/testing';
import { stageScreens, tap } from '@/game/testScreens';
import { request } from '@/net';
import { DailyQuestBean, RandomQuestBean } from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import { inListOrder } from './questOrder';
import { rewardCells } from './rewardCells';
import { screens } from './screens';

stageScreens(screens);
beforeAll(() => NationQuestManager.instance.init());

it('lists last the quests that offer nothing to tap', () => {
  const quests = [{}, { mid: 3 }, {}, { finish: true }].map((values, questId) =>
    DailyQuestBean.create({ ...values, questId }),
  );
  expect(inListOrder(quests).map(({ questId }) => questId)).toEqual([1, 3, 0, 2]);
});

it.each([
  [undefined, []],
  ['铜钱', [5]],
  ['铜钱、粮食、宝物', [5, 6, undefined]],
])('gives the reward described as %s the cells %o', (awardDesc, counts) => {
  logIn();
  expect(rewardCells(awardDesc, resourceLines({ copper: 5, food: 6 })).map((cell) => cell?.count)).toEqual(counts);
});

it('neither exchanges a finished nation quest nor claims one past the daily limit', () => {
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
