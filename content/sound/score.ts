import { type Maker, maker } from '../pipeline/maker';
import { random } from '../pipeline/random';
import type { Instrument } from './instruments';
import { toMp3 } from './mp3';
import { BEATS_PER_BAR, parseLine } from './notation';
import { reverberate } from './reverb';
import { addInto, loudnessOf, peakOf, samplesIn, type Wave } from './wave';

export interface Voice {
  instrument: Instrument;
  gain: number;
  /** From -1, left, to 1, right. */
  pan?: number;
  octave?: number;
  /** The length in beats of a note that names none. */
  unit?: number;
}

/** The voices that play together. A line shorter than the section repeats. */
export interface Section {
  bars: number;
  lines: [Voice, string][];
}

export interface Score {
  beatsPerMinute: number;
  /** The pitch of degree 1, in hertz. */
  key: number;
  wetness: number;
  sections: Section[];
}

/** Every tune is brought to this loudness, which leaves room for the effects above it. */
const MUSIC_LOUDNESS = 0.085;
const HIGHEST_PEAK = 0.85;
/** The loop is wrapped in this much of itself, so that the codec's padding falls outside it. */
const LOOP_MARGIN_MS = 200;
/** Whole MP3 frames, so that both ends of a loop are encoded alike, and whole samples at any rate of playback. */
const LOOP_STEP_SECONDS = 0.18;

/** Plays a score into a left and a right channel. With no `silence` after it, its end rings on into its start. */
export function perform(score: Score, silence = 0): Wave[] {
  const allBeats = score.sections.reduce((sum, section) => sum + section.bars * BEATS_PER_BAR, 0);
  const seconds = Math.round((allBeats * 60) / score.beatsPerMinute / LOOP_STEP_SECONDS) * LOOP_STEP_SECONDS;
  const beat = seconds / allBeats;
  const length = samplesIn(seconds + silence);
  const [left, right] = [new Float32Array(length), new Float32Array(length)];
  const touch = random('touch');
  const recorded = new Map<Voice, Map<string, Wave>>();

  const play = (voice: Voice, line: string, firstBeat: number, beats: number) => {
    const { instrument, gain, pan = 0, octave = 0, unit } = voice;
    const phrase = parseLine(line, unit);
    if (beats % phrase.beats !== 0) throw new Error(`"${line}" does not fill its section`);
    const waves = recorded.get(voice) ?? new Map<string, Wave>();
    recorded.set(voice, waves);
    for (let start = firstBeat; start < firstBeat + beats; start += phrase.beats) {
      for (const note of phrase.notes) {
        const name = [note.semitones, note.beats, note.ornament].join();
        const hertz = score.key * 2 ** (octave + note.semitones / 12);
        const wave = waves.get(name) ?? instrument({ ...note, hertz, seconds: note.beats * beat });
        waves.set(name, wave);
        const time = (start + note.beat) * beat + touch.range(0, 0.01);
        const force = gain * touch.range(0.85, 1) * (note.accent ? 1.5 : 1) * (Number.isInteger(note.beat) ? 1 : 0.82);
        addInto(left, wave, time, force * Math.sqrt((1 - pan) / 2));
        addInto(right, wave, time, force * Math.sqrt((1 + pan) / 2));
      }
    }
  };

  let firstBeat = 0;
  for (const section of score.sections) {
    const beats = section.bars * BEATS_PER_BAR;
    for (const [voice, line] of section.lines) play(voice, line, firstBeat, beats);
    firstBeat += beats;
  }
  return [reverberate(left, score.wetness, 1), reverberate(right, score.wetness, 1.07)];
}

/** Makes a score into looping music, with a note of which stretch of the file is the loop. */
export function music(name: string, score: Score): Maker {
  return maker((out) => {
    const channels = perform(score);
    const margin = samplesIn(LOOP_MARGIN_MS / 1000);
    const wrapped = channels.map((wave) => {
      const whole = new Float32Array(wave.length + 2 * margin);
      whole.set(wave.subarray(-margin));
      whole.set(wave, margin);
      whole.set(wave.subarray(0, margin), margin + wave.length);
      return whole;
    });
    const peak = Math.min(HIGHEST_PEAK, ...channels.map((wave) => (MUSIC_LOUDNESS * peakOf(wave)) / loudnessOf(wave)));
    out.file(`mp3/${name}.mp3`, toMp3(wrapped, peak));
    out.json(`mp3/${name}.loop`, [LOOP_MARGIN_MS, ((channels[0]?.length ?? 0) * 1000) / samplesIn(1)]);
  });
}
