/*
 * Synthesises the struck instruments in two ways: `ring` sums decaying sine modes for wood and
 * metal, and `skin` combines a sinking tone with a slap of noise for drums. The cymbal is filtered
 * noise alone. Only the bell takes its pitch from the note.
 */
import type { Instrument } from './instruments';
import { bandNoise, oscillator, record, struck, TAU, type Wave } from './wave';

/** Something that rings: each mode is a multiple of the pitch, its strength and its decay in seconds. */
export function ring(hertz: number, modes: [ratio: number, strength: number, decay: number][], attack = 0.002): Wave {
  // The slowest mode sets the length, 4.95 seconds for the gong, so `modes` must not be empty.
  const seconds = 4.5 * Math.max(...modes.map(([, , decay]) => decay));
  return record(seconds, (time) =>
    modes.reduce(
      (sum, [ratio, strength, decay]) =>
        sum + strength * struck(time, decay, attack) * Math.sin(TAU * hertz * ratio * time),
      0,
    ),
  );
}

/** A skin starts sharp and sinks as it slackens. */
export function skin(hertz: number, decay: number): Wave {
  const [phaseAt, slap] = [oscillator(), bandNoise('slap', 1)];
  return record(decay * 5, (time) => {
    // The pitch starts at 1.6 times `hertz` and falls quickly: a skin of 72 begins near 115 and is
    // near 88 after 0.025 seconds. The overtones are taken from the same phase, so they sink with
    // it.
    const phase = phaseAt(hertz * (1 + 0.6 * Math.exp(-time / 0.025)));
    const overtones = 0.45 * Math.sin(phase * 1.59) + 0.3 * Math.sin(phase * 2.3) + 0.15 * Math.sin(phase * 3.6);
    return (
      0.6 * Math.sin(phase) * struck(time, decay) +
      0.6 * overtones * struck(time, decay / 2.5) +
      slap(900) * struck(time, 0.02)
    );
  });
}

export const warDrum = () => skin(72, 0.24);
export const handDrum = () => skin(175, 0.07);

export const woodblock = () =>
  ring(880, [
    [1, 0.6, 0.025],
    [2.57, 0.25, 0.012],
  ]);

/**
 * The modes at 2.02 and 2.05 lie about 3 hertz apart, so they beat slowly against each other and
 * the tone shimmers. The longer attack softens the blow.
 */
export const gong = () =>
  ring(
    98,
    [
      [1, 0.35, 1.1],
      [1.48, 0.25, 1],
      [2.02, 0.2, 0.9],
      [2.05, 0.14, 0.9],
      [2.93, 0.13, 0.7],
      [4.17, 0.1, 0.55],
      [5.43, 0.07, 0.4],
      [7.9, 0.04, 0.3],
    ],
    0.015,
  );

export function cymbal(): Wave {
  const [body, sizzle] = [bandNoise('cymbal', 0.15), bandNoise('sizzle', 0.6)];
  return record(0.9, (time) => (0.4 * body(3100) + 0.3 * sizzle(5200)) * struck(time, 0.17));
}

/**
 * The note's length is ignored, so a bell rings for 3.15 seconds even on a short note.
 */
export const bell: Instrument = ({ hertz }) =>
  ring(hertz, [
    [1, 0.5, 0.7],
    [2, 0.18, 0.45],
    [2.76, 0.1, 0.25],
    [5.4, 0.04, 0.1],
  ]);
