/*
 * Tests the order of an activity's goals and how the activity window reacts to its opening data,
 * to replies and to passing time. The window tests spy on `request` or emit replies on `gameNet`,
 * then check the calls made or the text shown.
 */
import { act } from '@testing-library/preact';
import { expect, test, vi } from 'vitest';
import { shown, stageScreens } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  ActivityBean,
  ActivityInfoBean,
  ActivityListResponse,
  ActivityUpdate,
  AwardActivityResponse,
  NetConst,
} from '@/protocol';
import { MINUTE_MS } from '@/rules/time';
import { openView, PanelConst } from '@/ui';
import { goalsInOrder } from './goals';
import * as screens from './screens';

stageScreens(screens);

/**
 * Makes one goal per state, with its index as id: activity(2, 1) has a single goal 0 with progress
 * 1.
 */
const activity = (id: number, ...states: number[]) =>
  ActivityBean.create({
    id,
    icon: 2,
    awardList: states.map((progress, index) =>
      ActivityInfoBean.create({ id: index, progress, desc: `目标${id}，甲，乙` }),
    ),
  });

test('goals to claim come first and claimed ones last, each in the order received', () => {
  // The goal with progress 1 can be claimed, those with 0 are under way, and 7, being neither,
  // counts as claimed.
  expect(goalsInOrder(activity(1, 7, 0, 1, 0)).map(({ id }) => id)).toEqual([2, 1, 3, 0]);
});

test('an unknown activity opens on the famous heroes, whose comings and goings it follows', () => {
  const askTips = vi.spyOn(request, 'hero_heroTips');
  // No activity has the id -1, so row 0 is selected. That makes the first request for tips, and
  // the minute timer the second.
  openView(PanelConst.ActivityView, { bean: [activity(1, 0)], gid: -1 });
  expect(askTips).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(MINUTE_MS);
  expect(askTips).toHaveBeenCalledTimes(2);
});

test('a claim that ends the last activity moves to the one before', () => {
  // Activity 2 sits at row 2; the reply leaves only rows 0 and 1.
  act(() => void openView(PanelConst.ActivityView, { bean: [activity(1, 0), activity(2, 1)], gid: 2 }));
  expect(shown('ActivityView')).toContain('目标2甲');
  act(
    () =>
      void gameNet.emit(
        NetConst.Quest_awardActivity_Reader,
        AwardActivityResponse.create({ activities: [activity(1, 0)] }),
      ),
  );
  expect(shown('ActivityView')).toContain('目标1甲');
});

test('looks once for all the news of a sleep, and at the famous heroes when the last activity has ended', () => {
  const look = vi.spyOn(request, 'quest_activityList');
  const askTips = vi.spyOn(request, 'hero_heroTips');
  act(() => void openView(PanelConst.ActivityView, { bean: [activity(1, 0)], gid: 1 }));
  for (let news = 0; news < 100; news++) gameNet.emit(NetConst.ActivityUpdate, ActivityUpdate.create());
  vi.advanceTimersByTime(1000);
  expect([look.mock.calls.length, askTips.mock.calls.length]).toEqual([1, 0]);
  // A reply without activities removes the chosen one, and the fallback to row 0 asks for the
  // tips.
  act(() => gameNet.emit(NetConst.Quest_activityList_Reader, ActivityListResponse.create()));
  expect(askTips).toHaveBeenCalledOnce();
});
