import type { AnchorPath } from '@/ui/anchors';
import type { Lord } from '../sandbox/core';
import { guideOf } from '../sandbox/model';
import { anchor, button, fill, isOpen, isWaiting, pass, press, tap } from './player';

const MAX_TAPS = 150;
const MAX_WAITS = 240;
const [SHORT_MS, LONG_MS] = [300, 500];

/** A player who knows nothing of the game, and taps only where the tutorial's overlay lets him. */
export class Pupil {
  constructor(private readonly lord: Lord) {}

  get chapter(): number {
    return guideOf(this.lord).chapter;
  }

  /** Until the server has heard of this chapter. */
  reach(chapter: number): Promise<void> {
    return this.playUntil(() => this.chapter >= chapter);
  }

  /** Until this screen is open. */
  meet(screen: string): Promise<void> {
    return this.playUntil(() => isOpen(screen));
  }

  /** Until the overlay points at this control or place. */
  find(path: AnchorPath, row?: number): Promise<void> {
    return this.playUntil(() => anchor(path, row)?.matches('[data-pointed]') === true);
  }

  /** Fails when he has tapped or waited for too long without coming to another chapter. */
  async playUntil(isThere: () => boolean): Promise<void> {
    let [chapter, taps, waits] = [this.chapter, 0, 0];
    while (!isThere()) {
      if (chapter !== this.chapter) [chapter, taps, waits] = [this.chapter, 0, 0];
      const act = this.invitation();
      if (act) taps++;
      else waits++;
      if (taps > MAX_TAPS || waits > MAX_WAITS) throw new Error(`Stuck in chapter ${chapter}`);
      await act?.();
      await pass(act ? SHORT_MS : LONG_MS);
    }
  }

  /** What the overlay lets him do now. */
  private invitation(): (() => unknown) | undefined {
    if (isWaiting()) return undefined;
    const next = anchor('GuideDialog/speech') ?? button('GuideDialog', '继续') ?? anchor('GuideDialog/answers');
    if (next) return () => press(next);
    const pointed = anchor('GuideDialog/hole') && document.querySelector<HTMLElement>('[data-pointed]');
    if (!pointed) return undefined;
    if (isOpen('ChangeNameDialog')) return () => this.takeName();
    if (isOpen('SelectedPlayerIconView')) return () => this.takePortrait();
    // Where it points at a whole window, that has just a way out.
    const isWindow = pointed.matches('[data-anchor="bg_canvas"]');
    return () => press((isWindow && [...pointed.querySelectorAll('button')].at(-1)) || pointed);
  }

  private async takeName() {
    await fill('ChangeNameDialog/shuru', '云中子');
    await tap('ChangeNameDialog/btn_sure');
  }

  private async takePortrait() {
    await tap('SelectedPlayerIconView/list', 2);
    await tap('SelectedPlayerIconView/btn_sure');
  }
}
