import type { Page } from '@playwright/test';
import { report } from './withGame';

const TARGET = 0.95;

export interface Pace {
  /** Frames a second. */
  readonly rate: number;
  /** The longest frame in milliseconds. */
  readonly longest: number;
}

/** How the page's frames follow each other over the next `ms`. The page's clock must be the real one. */
export function paceOf(page: Page, ms = 3000): Promise<Pace> {
  return page.evaluate(async (duration) => {
    const start = await new Promise(requestAnimationFrame);
    let [frames, last, longest] = [0, start, 0];
    for (; last - start < duration; frames++) {
      const now = await new Promise(requestAnimationFrame);
      longest = Math.max(longest, now - last);
      last = now;
    }
    return { rate: (frames * 1000) / (last - start), longest };
  }, ms);
}

const describe = ({ rate, longest }: Pace) =>
  `${rate.toFixed(0)} frames a second (the longest ${longest.toFixed(0)} ms)`;

/** The page's frame rate while `during` runs, as a share of the `empty` page's, measured before the game drew on it. */
export async function frameRateShare(page: Page, empty: Pace, during: () => Promise<void>, ms: number) {
  const [pace] = await Promise.all([paceOf(page, ms), during()]);
  console.log(`${describe(pace)}; the empty page ${describe(empty)}`);
  return pace.rate / empty.rate;
}

export function reportShare(what: string, share: number): void {
  report(what, `${share.toFixed(2)} of an empty page's frame rate`, `at least ${TARGET}`, share >= TARGET);
}
