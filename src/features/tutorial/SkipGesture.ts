/*
 * Counts pointer releases at the stage's edges. Each release, hit or miss, starts the patience
 * anew, and when it runs out the count returns to zero.
 */
import type { Cancel, Scope } from '@/platform/Scope';
import { stageSize, toStage } from '@/platform/stage';

const EDGE = 200;
const TAPS = 10;
const PATIENCE_MS = 1000;

/** Ten quick taps on the left and the right edge in turn, the left one first. */
export class SkipGesture {
  private clicknum = 0;
  private cancelReset: Cancel | undefined;

  constructor(
    private readonly scope: Scope,
    private readonly made: () => void,
  ) {
    const release = (event: PointerEvent) => this.clickBtnTrue(toStage(event.clientX, event.clientY).x);
    // Listens in the capture phase, so that an element which stops the event cannot hide the tap.
    document.addEventListener('pointerup', release, true);
    scope.add(() => document.removeEventListener('pointerup', release, true));
  }

  private clickBtnTrue(x: number) {
    // An even count waits for the left edge, an odd one for the right. A miss leaves the count as
    // it is.
    const isLeft = this.clicknum % 2 === 0;
    if (isLeft ? x <= EDGE : x >= stageSize.peek().width - EDGE) this.clicknum++;
    if (this.clicknum === TAPS) this.made();
    this.cancelReset?.();
    this.cancelReset = this.scope.after(PATIENCE_MS, () => {
      this.clicknum = 0;
    });
  }
}
