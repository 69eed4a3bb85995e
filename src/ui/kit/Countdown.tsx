import { useLayoutEffect, useRef } from 'preact/hooks';
import { StringUtil } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { Label, type TextStyleProps } from './text';
import { useRedraw } from './useRedraw';

interface CountdownProps extends TextStyleProps {
  /** The moment it runs out, in milliseconds on the clock `now`. */
  until: number;
  now: () => number;
  /** Called once for each `until`, also one that has already passed. */
  onEnd?: () => void;
  /** HH:MM:SS when absent. The seconds come with their fraction. */
  format?: (seconds: number) => string;
}

export function Countdown({ until, now, onEnd, format = StringUtil.getTime, ...style }: CountdownProps) {
  const redraw = useRedraw();
  const ended = useRef<number | undefined>(undefined);
  const left = Math.max(until - now(), 0);

  useLayoutEffect(() => {
    if (left > 0) {
      // The fraction of a second is not shown, so the figure changes just after a whole one.
      const timer = setTimeout(redraw, (left % SECOND_MS) + 1);
      return () => clearTimeout(timer);
    }
    if (Object.is(ended.current, until)) return;
    ended.current = until;
    onEnd?.();
  });

  return <Label {...style}>{format(left / SECOND_MS)}</Label>;
}
