/*
 * Numbered notation on the pentatonic scale, four beats to a bar, bars parted by "|".
 * A note is its degree (1 2 3 5 6, or 0 for a rest), then ' or , for each octave up or down, then an ornament,
 * then ":" and its length in beats when that is not the line's unit. A ! accents it.
 */

const SEMITONES: Record<string, number> = { 1: 0, 2: 2, 3: 4, 5: 7, 6: 9 };
const ORNAMENTS = { '~': 'vibrato', '^': 'bend', '*': 'tremolo' } as const;
const NOTE = /^([012356])([',]*)([~^*]?)(!?)(?::([\d.]+))?$/;

export const BEATS_PER_BAR = 4;

export type Ornament = (typeof ORNAMENTS)[keyof typeof ORNAMENTS];

interface Note {
  beat: number;
  beats: number;
  /** Above degree 1. */
  semitones: number;
  /** How far below lies the scale's next note, from which a bend starts. */
  stepBelow: number;
  ornament?: Ornament;
  accent: boolean;
}

export function parseLine(line: string, unit = 1): { notes: Note[]; beats: number } {
  const notes: Note[] = [];
  let beat = 0;
  for (const [index, bar] of line.split('|').entries()) {
    for (const word of bar.trim().split(/\s+/)) {
      const [, degree, octaves = '', mark, accent, length] = NOTE.exec(word) ?? [];
      if (!degree) throw new Error(`"${word}" is not a note`);
      const beats = length ? Number(length) : unit;
      const semitones = SEMITONES[degree];
      if (semitones !== undefined) {
        notes.push({
          beat,
          beats,
          semitones: semitones + octaves.length * (octaves.startsWith(',') ? -12 : 12),
          stepBelow: degree === '1' || degree === '5' ? 3 : 2,
          ornament: Object.entries(ORNAMENTS).find(([sign]) => sign === mark)?.[1],
          accent: Boolean(accent),
        });
      }
      beat += beats;
    }
    if (beat !== (index + 1) * BEATS_PER_BAR) throw new Error(`The bar "${bar.trim()}" is not ${BEATS_PER_BAR} beats`);
  }
  return { notes, beats: beat };
}
