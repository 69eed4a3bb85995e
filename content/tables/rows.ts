/** 1, 2, … up to and including `last`. */
export function upTo(last: number): number[] {
  return Array.from({ length: last }, (_, index) => index + 1);
}

export function roundTo(step: number, value: number): number {
  return Math.round(value / step) * step;
}

/** Rule tables hold every scalar as text. */
export function cells<Key extends string>(values: Record<Key, string | number>): Record<Key, string> {
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, String(value)])) as Record<Key, string>;
}
