/*
 * Checks how fast a text appears and what a tap does to it, on fake timers. Each frame is
 * flattened to the string that a reader would see, so that it can be compared directly.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Scope } from '@/platform/Scope';
import { markup, type RichNode } from '@/rules/text';
import { Reveal } from './Reveal';

/**
 * The concealed rest of a text sits in a transparent color node and counts as nothing. Other nodes
 * with children are searched for text.
 */
function visible(nodes: readonly RichNode[]): string {
  const textOf = (node: RichNode) => {
    if (node.kind === 'text') return node.text;
    if (node.kind === 'color' && node.color === 'transparent') return '';
    return 'children' in node ? visible(node.children) : '';
  };
  return nodes.map(textOf).join('');
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('reveals the visible characters, also those that its tags contain, and never a space alone', () => {
  const closed = vi.fn();
  const reveal = new Reveal(markup`o<color=#ff0000>l r</color>c`, new Scope(), closed);
  const frames = Array.from({ length: 4 }, () => {
    const frame = visible(reveal.nodes);
    vi.advanceTimersByTime(100);
    return frame;
  });
  // The third frame gains two characters, because the tick that reaches the space goes on to `r`.
  // The text then completes by itself, without a pause, so one tap closes it.
  expect(frames).toEqual(['o', 'ol', 'ol r', 'ol rc']);
  reveal.tap();
  expect(closed).toHaveBeenCalledOnce();
});

it('is completed by a tap, and closed only by one that comes half a second later', () => {
  const closed = vi.fn();
  const reveal = new Reveal('天下大势，分久必合', new Scope(), closed);
  reveal.tap();
  expect(visible(reveal.nodes)).toBe('天下大势，分久必合');
  vi.advanceTimersByTime(499);
  reveal.tap();
  expect(closed).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  reveal.tap();
  expect(closed).toHaveBeenCalledOnce();
});
