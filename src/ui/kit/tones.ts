export type Tone = 'plain' | 'gold' | 'dim' | 'green' | 'red' | 'blue';

export function toneColor(tone: Tone | undefined): string | undefined {
  return tone && `var(--tone-${tone})`;
}

/** The CSS colour of a quality from 1 (white) to 7 (flame); any other is bronze. */
export function qualityColor(quality: number): string {
  return `var(--quality-${quality}, var(--bronze))`;
}
