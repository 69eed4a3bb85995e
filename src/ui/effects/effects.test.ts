/*
 * Tests the typing, award message, shader time, safe area and error hook helpers against literal
 * expected values. Each test builds its own objects; the only state they share is the global
 * console and `window.onerror`, which are reset after each one.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { markup } from '@/rules/text';
import { AwardMessageUtil } from './AwardMessageUtil';
import { installErrorHook } from './installErrorHook';
import { safeArea } from './SafeArea';
import { ShaderTimeNew } from './ShaderTimeNew';
import { TextSUtils } from './TextSUtils';

afterEach(() => {
  vi.restoreAllMocks();
  window.onerror = null;
});

it('types one character a frame, keeping the styles around it', () => {
  // The last character takes two UTF-16 code units, so splitting by code unit would give 4 frames
  // instead of 3.
  const text = markup`主<color=#ff0000>公𠮷</color>`;
  const frames = TextSUtils.richText(text);
  expect(frames).toHaveLength(3);
  expect(frames[1]).toEqual(markup`主<color=#ff0000>公</color>`.nodes);
  expect(frames[2]).toEqual(text.nodes);
  expect(TextSUtils.richText(markup`<b></b>`)).toEqual([]);
});

it('raises an award message in 5 steps, rests for 50, then stops', () => {
  const message = new AwardMessageUtil();
  message.clearOffset();
  // 5 steps of rising and 50 of rest make 55, after which it still runs; the 56th call moves the
  // offset on to 151 and ends it.
  for (let step = 0; step < 55; step++) message.refreshOffset();
  expect([message.offset, message.running]).toEqual([150, true]);
  message.refreshOffset();
  expect([message.offset, message.running]).toEqual([151, false]);
});

it('counts the frames of an animated surface, and starts over once past the most', () => {
  const time = new ShaderTimeNew(0.5, 1);
  // 1.5 is already past the most, yet it is still returned; only the call after it starts over at
  // 0.5.
  expect([1, 2, 3, 4].map(() => time.advance())).toEqual([0.5, 1, 1.5, 0.5]);
});

it.each([
  ['MicroMessenger/8.0', 1000, 500, [40, 900]],
  ['MicroMessenger/8.0', 500, 1000, [0, 500]],
  ['Safari', 1000, 500, [0, 1000]],
])('finds the safe area in %s at %d by %d', (agent, width, height, expected) => {
  const area = safeArea({ width, height }, agent);
  expect([area.x, area.width]).toEqual(expected);
});

it('logs an uncaught error and passes it on', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const earlier = vi.fn();
  window.onerror = earlier;
  // Must come after `earlier` is assigned, because the hook captures the handler present when it
  // is installed.
  installErrorHook();
  window.onerror?.('boom', 'main.js', 3);
  expect(logged.mock.calls).toEqual([['游戏报错,浏览器'], ['错误：', 'boom', 'main.js', 3]]);
  expect(earlier).toHaveBeenCalledWith('boom', 'main.js', 3);
});
