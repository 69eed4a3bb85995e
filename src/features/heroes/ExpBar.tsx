/*
 * Turns level and experience into one goal number and steps a local value up to it frame by frame
 * while it lags behind.
 */
import { useEffect, useState } from 'preact/hooks';
import { Scope } from '@/platform/Scope';
import type { HeroBean } from '@/protocol';
import { ProgressBar } from '@/ui';

const LENGTHS_PER_MS = 3 / 1000;

/** A hero's experience. A gain runs the bar up, once round for each level. */
export function ExpBar({ hero: { level, currExp, needExp } }: { hero: HeroBean }) {
  const fraction = needExp > 0 ? currExp / needExp : 0;
  // Level 7 with 50 of 200 gives 7.25, and the bar shows the part after the point, so passing a
  // whole number starts it from empty again.
  const goal = level + fraction;
  // Starting at the goal keeps the first render still; a later gain sets the bar running.
  const [reached, setReached] = useState(goal);
  const running = reached < goal;

  useEffect(() => {
    if (!running) return;
    const run = new Scope();
    run.onFrame((elapsed) => setReached((before) => Math.min(before + elapsed * LENGTHS_PER_MS, goal)));
    return () => run.dispose();
  }, [running, goal]);

  return (
    <ProgressBar
      name="bar_exp"
      label="经验"
      tone="blue"
      value={running ? reached % 1 : fraction}
      caption={`${currExp}/${needExp}`}
    />
  );
}
