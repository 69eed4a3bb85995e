import { dizi, guzheng, horn, pipa, xiao } from './instruments';
import { bell, cymbal, gong, handDrum, warDrum, woodblock } from './percussion';
import type { Voice } from './score';

/** The players of every tune, seated and balanced. A drum sounds the same whichever degree is written for it. */
export const band = {
  zither: { instrument: guzheng, gain: 0.75, pan: -0.15, octave: 1 },
  ripples: { instrument: guzheng, gain: 0.25, pan: -0.45, unit: 0.5 },
  sweep: { instrument: guzheng, gain: 0.2, pan: 0.4, unit: 0.125 },
  bass: { instrument: guzheng, gain: 0.36, octave: -1 },
  lute: { instrument: pipa, gain: 0.75, pan: 0.25, octave: 1, unit: 0.5 },
  lowLute: { instrument: pipa, gain: 0.36, pan: -0.35, unit: 0.5 },
  dizi: { instrument: dizi, gain: 0.36, pan: 0.2, octave: 1 },
  xiao: { instrument: xiao, gain: 0.42, pan: 0.25, octave: 1 },
  drone: { instrument: xiao, gain: 0.15, pan: 0.5, unit: 4 },
  horn: { instrument: horn, gain: 0.42, pan: -0.15 },
  bells: { instrument: bell, gain: 0.2, pan: 0.5, octave: 1 },
  warDrum: { instrument: warDrum, gain: 0.36, unit: 0.5 },
  handDrum: { instrument: handDrum, gain: 0.24, pan: 0.35, unit: 0.25 },
  woodblock: { instrument: woodblock, gain: 0.13, pan: 0.55, unit: 0.5 },
  gong: { instrument: gong, gain: 0.4, pan: -0.2, unit: 4 },
  cymbal: { instrument: cymbal, gain: 0.16, pan: -0.5 },
} satisfies Record<string, Voice>;

/** Joins bars, or runs of bars, into one line. */
export const bars = (...runs: string[]) => runs.join(' | ');

export const rest = (count: number) => bars(...Array.from({ length: count }, () => '0:4'));

/** A flowing accompaniment for one bar, by the degree that it stands on. */
export const FLOWING = {
  1: '1, 5, 1 2 3 2 1 5,',
  2: '2, 6, 2 3 6 3 2 6,',
  3: '3, 6, 3 5 6 5 3 6,',
  5: '5,, 2, 5, 6, 2 6, 5, 2,',
  6: '6,, 3, 6, 1 3 1 6, 3,',
};

/** One bar for each digit: `over(FLOWING, '6156')`. */
export function over(figures: Record<string, string>, degrees: string): string {
  return bars(...[...degrees].map((degree) => figures[degree] ?? degree));
}

/** A run up the strings on a bar's last beat, into the next section. */
export const SWEEP_UP = "0:3 5, 6, 1 2 3 5 6 1'";
