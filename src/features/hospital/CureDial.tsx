/*
 * Turns the time left in a cure step into a fraction from 0 to 1, and hands it to the stylesheet
 * as `--done` and to screen readers as a percentage.
 */
import type { ComponentChildren } from 'preact';
import { serverNow } from '@/game/TimeManager';
import type { InjurePlayerTroop } from '@/protocol';
import { clamp } from '@/rules/numbers';
import { MINUTE_MS } from '@/rules/time';
import { everySecond, Picture } from '@/ui';
import css from './CureDial.module.css';

/**
 * With `mins` 3 and one minute left, the result is 1 - 1/3, about 0.67. The clamp holds it at 1
 * once `nextTime` has passed.
 */
function stepDone({ mins, nextTime }: InjurePlayerTroop): number {
  const left = (nextTime - serverNow()) / (mins * MINUTE_MS);
  return clamp(1 - left, 0, 1);
}

/** An open ring round its children, which fills as the running cure step goes by. */
export function CureDial({ entry, children }: { entry: InjurePlayerTroop | undefined; children: ComponentChildren }) {
  everySecond();
  const done = entry ? stepDone(entry) : 0;
  return (
    <div class={css.dial}>
      <Picture path="scene/plot_tall" class={css.view} />
      <div
        class={css.ring}
        style={{ '--done': done }}
        role="progressbar"
        aria-label="治疗进度"
        aria-valuenow={Math.round(done * 100)}
      />
      {children}
    </div>
  );
}
