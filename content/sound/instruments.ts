import { random } from '../pipeline/random';
import type { Ornament } from './notation';
import {
  bandNoise,
  type Curve,
  layer,
  oscillator,
  record,
  SAMPLE_RATE,
  samplesIn,
  struck,
  TAU,
  type Wave,
} from './wave';

export interface Tone {
  hertz: number;
  seconds: number;
  ornament?: Ornament;
  stepBelow?: number;
}

export type Instrument = (tone: Tone) => Wave;

interface StringKind {
  /** Seconds until the sound has all but died. */
  sustain: number;
  /** Seconds that it may ring on past the note's end. */
  overhang: number;
  /** Where it is plucked, as a part of its length: nearer the bridge is brighter. */
  pluckPoint: number;
  /** The scrape of the nail. */
  scrape: number;
}

const BEND_SECONDS = 0.2;
const VIBRATO_HERTZ = 5.2;
const TREMOLO_SECONDS = 0.075;
/** The share of a string's treble that each round trip takes away. */
const DAMPING = 0.06;

const ease = (progress: number) => (1 - Math.cos(Math.PI * Math.min(1, Math.max(0, progress)))) / 2;

function pitchOf({ hertz, ornament, stepBelow = 2 }: Tone): Curve {
  const shifted = (semitones: number) => hertz * 2 ** (semitones / 12);
  if (ornament === 'bend') return (time) => shifted(stepBelow * (ease((time - 0.04) / BEND_SECONDS) - 1));
  if (ornament === 'vibrato') return (time) => shifted(0.22 * ease(time / 0.6) * Math.sin(TAU * VIBRATO_HERTZ * time));
  return () => hertz;
}

/** Karplus-Strong: a pluck runs round a delay of one period, which shortens as the string is pressed. */
function pluck(tone: Tone, kind: StringKind): Wave {
  const pitch = pitchOf(tone);
  const seconds = tone.seconds + kind.overhang;
  const nail = random(tone.hertz);
  const feedback = 0.001 ** (1 / (kind.sustain * tone.hertz));
  const string = new Float32Array(samplesIn(seconds));
  const past = (position: number) => {
    if (position < 0) return 0;
    const index = Math.floor(position);
    const fraction = position - index;
    return (string[index] ?? 0) * (1 - fraction) + (string[index + 1] ?? 0) * fraction;
  };
  let [now, lastPull, heard] = [0, 0, 0];
  return record(seconds, (time) => {
    const hertz = pitch(time);
    const along = time * pitch(0);
    const shape = along < 1 ? Math.min(along / kind.pluckPoint, (1 - along) / (1 - kind.pluckPoint)) : 0;
    const back = now - (SAMPLE_RATE / hertz - DAMPING);
    const returning = (1 - DAMPING) * past(back) + DAMPING * past(back - 1);
    const pull = shape * (1 + kind.scrape * nail.range(-1, 1)) + feedback * returning;
    string[now++] = pull;
    // The bridge passes on the string's movement, not its offset, and favours the overtones.
    heard = pull - lastPull + heard * Math.exp((-TAU * hertz * 2.5) / SAMPLE_RATE);
    lastPull = pull;
    return heard * 2.2 * ease((seconds - time) / kind.overhang) * Math.min(1, time / 0.002);
  });
}

function plucked(kind: StringKind): Instrument {
  return (tone) => {
    if (tone.ornament !== 'tremolo') return pluck(tone, kind);
    const stroke = pluck({ ...tone, seconds: 0.02 }, { ...kind, overhang: 0.16 });
    const count = Math.max(2, Math.round(tone.seconds / TREMOLO_SECONDS));
    const fingers = random(tone.hertz);
    return layer(
      ...Array.from({ length: count }, (_, index): [Wave, number, number] => [
        stroke,
        index * TREMOLO_SECONDS + fingers.range(0, 0.008),
        index === 0 ? 0.9 : fingers.range(0.35, 0.5),
      ]),
    );
  };
}

export const guzheng = plucked({ sustain: 4.5, overhang: 1.4, pluckPoint: 0.17, scrape: 0.05 });
export const pipa = plucked({ sustain: 1.8, overhang: 0.35, pluckPoint: 0.11, scrape: 0.1 });

/** `harmonics` are the strengths of the overtones, from the fundamental up. Long notes waver by themselves. */
function blown(harmonics: number[], attack: number, breathiness: number): Instrument {
  const release = 0.12;
  return (tone) => {
    const pitch = pitchOf({ ...tone, ornament: tone.ornament ?? (tone.seconds > 0.6 ? 'vibrato' : undefined) });
    const [phaseAt, breath] = [oscillator(), bandNoise('breath', 0.35)];
    const seconds = tone.seconds + release / 2;
    return record(seconds, (time) => {
      const phase = phaseAt(pitch(time));
      const voice = harmonics.reduce((sum, strength, index) => sum + strength * Math.sin((index + 1) * phase), 0);
      const swell = 0.75 + 0.25 * Math.sin((Math.PI * time) / seconds ** 0.9) ** 2;
      const air = breath(tone.hertz * 2) * breathiness * (1 + 2 * struck(time, 0.06));
      return 0.4 * (voice + air) * swell * ease(time / attack) * ease((seconds - time) / release);
    });
  };
}

export const dizi = blown([1, 0.35, 0.22, 0.08, 0.04], 0.05, 0.25);
export const xiao = blown([1, 0.16, 0.09, 0.02], 0.12, 0.35);
export const horn = blown([0.7, 0.6, 0.42, 0.28, 0.16, 0.09, 0.05], 0.14, 0.08);
