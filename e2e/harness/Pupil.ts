import { expect } from '@playwright/test';
import type { AnchorPath } from '@/ui/anchors';
import { guideOf } from '../../sandbox/model';
import type { Game } from './Game';
import { type Point, press } from './pointer';

/** What the overlay asks for, and where a tap would answer it. */
interface Sight {
  wants: 'hurry' | 'tap' | 'name' | 'portrait' | 'time' | 'nothing';
  at: Point;
}

const PAUSE_MS = 500;
/** The siege counts at most a tenth of a second for each frame, and the tutorial loses patience after a minute. */
const LONG_WAIT_MS = 3000;
/** In one chapter. */
const MAX_TAPS = 250;
const MAX_WAITS = 100;

/** Runs in the page. It gives the overlay a few frames to come to rest on something. */
async function look(): Promise<Sight> {
  const screen = (name: string) => document.querySelector(`[data-screen="${name}"]`);
  const part = (selector: string) => screen('GuideDialog')?.querySelector(selector);
  let last = '';
  for (let frames = 0; frames < 8; frames++) {
    await new Promise(requestAnimationFrame);
    const hole = part('[data-anchor="hole"]');
    const speech = part('[data-anchor="speech"]');
    const box = (hole ?? speech ?? part('[data-anchor="answers"] button'))?.getBoundingClientRect();
    if (!box || screen('LoadingPred') || screen('Loadbar')) continue;
    // A notice that fills the window has things of its own in the middle.
    const share = hole && box.height > innerHeight * 0.95 ? 0.97 : 0.5;
    const at = { x: Math.round(box.x + box.width / 2), y: Math.round(box.y + box.height * share) };
    if (speech) return { wants: part('[data-anchor="more"]') ? 'tap' : 'hurry', at };
    if (screen('ChangeNameDialog')) return { wants: 'name', at };
    if (screen('SelectedPlayerIconView')) return { wants: 'portrait', at };
    if (last === JSON.stringify(at)) return { wants: 'tap', at };
    last = JSON.stringify(at);
  }
  const isWatching = screen('Fight') ?? part('[data-anchor="mask"][class*="transparent"]');
  return { wants: isWatching ? 'time' : 'nothing', at: { x: 0, y: 0 } };
}

/** A player who knows nothing of the game, and taps only where the tutorial's overlay lets him. */
export class Pupil {
  private progress = { chapter: -1, taps: 0, waits: 0 };

  /** Every step of the `pictured` chapters gets a screenshot. */
  constructor(
    private readonly game: Game,
    private readonly pictured: readonly number[] = [],
  ) {}

  get chapter(): number {
    return guideOf(this.game.lord).chapter;
  }

  /** Until the server has heard of this chapter. */
  reach(chapter: number): Promise<void> {
    return this.playUntil(() => this.chapter >= chapter);
  }

  /** Until this screen is open. */
  meet(screen: string): Promise<void> {
    return this.playUntil(async () => (await this.game.screen(screen).count()) > 0);
  }

  /** Until the overlay points at this control or place. */
  find(path: AnchorPath, row?: number): Promise<void> {
    const pointed = this.game.page.locator('[data-pointed]');
    return this.playUntil(async () => (await this.game.anchor(path, row).and(pointed).count()) > 0);
  }

  private async playUntil(isThere: () => boolean | Promise<boolean>) {
    for (;;) {
      // Looking comes first: what he is after may appear meanwhile, and he must not tap it away.
      const sight = await this.game.page.evaluate(look);
      if (await isThere()) return;
      const { chapter } = this;
      if (chapter !== this.progress.chapter) this.progress = { chapter, taps: 0, waits: 0 };
      const { taps, waits } = this.progress;
      expect(this.game.errors).toEqual([]);
      if (taps > MAX_TAPS || waits > MAX_WAITS) throw new Error(`The tutorial is stuck in chapter ${chapter}`);
      await this.answer(sight);
    }
  }

  private async answer({ wants, at }: Sight) {
    const { game, progress } = this;
    if (wants === 'time' || wants === 'nothing') {
      progress.waits++;
      return game.advance(wants === 'time' ? LONG_WAIT_MS : PAUSE_MS);
    }
    if (wants !== 'hurry') {
      progress.taps++;
      if (this.pictured.includes(progress.chapter))
        await game.shot(`tutorial/${progress.chapter}-${progress.taps}`, 'allow');
    }
    if (wants === 'name') {
      await game.fill('ChangeNameDialog/shuru', '云中子');
      await game.tap('ChangeNameDialog/btn_sure');
    } else if (wants === 'portrait') {
      await game.tap('SelectedPlayerIconView/list', 2);
      await game.tap('SelectedPlayerIconView/btn_sure');
    } else {
      await press(game.page, at);
      if (wants === 'hurry') await game.advance(PAUSE_MS);
    }
  }
}
