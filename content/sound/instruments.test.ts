/*
 * Checks tuning by measuring how strongly a rendered note holds its intended pitch against pitches
 * 6 cents to either side.
 */
import { expect, test } from 'vitest';
import { dizi, guzheng, pipa } from './instruments';
import { SAMPLE_RATE, TAU, type Wave } from './wave';

function strengthAt(wave: Wave, hertz: number): number {
  const against = (turn: (angle: number) => number) =>
    wave.reduce((sum, sample, index) => sum + sample * turn((TAU * hertz * index) / SAMPLE_RATE), 0);
  // Sine and cosine together make the result independent of the wave's phase.
  return Math.hypot(against(Math.sin), against(Math.cos));
}

test.each(Object.entries({ guzheng, pipa, dizi }))('the %s is in tune from bass to treble', (_name, instrument) => {
  for (const hertz of [110, 440, 1175]) {
    // Half a second stays under the 0.6 beyond which blown notes gain vibrato, which would smear
    // the pitch.
    const wave = instrument({ hertz, seconds: 0.5 });
    const centsOff = (cents: number) => strengthAt(wave, hertz * 2 ** (cents / 1200));
    expect(centsOff(0)).toBeGreaterThan(Math.max(centsOff(-6), centsOff(6)));
  }
});
