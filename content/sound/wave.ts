import { random } from '../pipeline/random';

export const SAMPLE_RATE = 32_000;
export const TAU = 2 * Math.PI;

export type Wave = Float32Array;
/** A value that changes with the time in seconds. */
export type Curve = (time: number) => number;

const FADE_OUT_SECONDS = 0.02;

export const samplesIn = (seconds: number) => Math.round(seconds * SAMPLE_RATE);

/** Samples a signal, in order, and fades its very end so that it stops without a click. */
export function record(seconds: number, signal: Curve): Wave {
  const wave = new Float32Array(samplesIn(seconds));
  for (let i = 0; i < wave.length; i++) {
    const time = i / SAMPLE_RATE;
    wave[i] = signal(time) * Math.min(1, (seconds - time) / FADE_OUT_SECONDS);
  }
  return wave;
}

/** The envelope of something struck: up at once, then down to a third in every `decay` seconds. */
export const struck = (time: number, decay: number, attack = 0.002) =>
  Math.min(1, time / attack) * Math.exp(-time / decay);

/** Each call gives the next sample of noise in a band around a frequency; a small `width` makes it whistle. */
export function bandNoise(seed: string, width: number): (hertz: number) => number {
  const chance = random(seed);
  let [low, band] = [0, 0];
  return (hertz) => {
    const tuning = 2 * Math.sin((Math.PI * hertz) / SAMPLE_RATE);
    low += tuning * band;
    band += tuning * (chance.range(-1, 1) - low - width * band);
    return band * Math.sqrt(width);
  };
}

/** Each call gives the next phase of a tone whose frequency may glide. */
export function oscillator(): (hertz: number) => number {
  let phase = 0;
  return (hertz) => {
    phase += (TAU * hertz) / SAMPLE_RATE;
    return phase;
  };
}

/** Adds a wave to another; what runs past the end comes round to the start. */
export function addInto(target: Wave, wave: Wave, seconds: number, gain: number): void {
  const start = samplesIn(seconds);
  for (let i = 0; i < wave.length; i++) {
    const at = (start + i) % target.length;
    target[at] = (target[at] ?? 0) + (wave[i] ?? 0) * gain;
  }
}

export function layer(...layers: [wave: Wave, seconds: number, gain: number][]): Wave {
  const sum = new Float32Array(Math.max(...layers.map(([wave, seconds]) => samplesIn(seconds) + wave.length)));
  for (const [wave, seconds, gain] of layers) addInto(sum, wave, seconds, gain);
  return sum;
}

export const peakOf = (wave: Wave) => wave.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);

export const loudnessOf = (wave: Wave) => Math.sqrt(wave.reduce((sum, sample) => sum + sample ** 2, 0) / wave.length);
