/** Where the bounds cross, as for an index into an empty list, `min` holds. */
export const clamp = (value: number, min: number, max: number) => Math.max(Math.min(value, max), min);

/** A division for figures on show: by zero it gives 0. */
export const quotient = (dividend: number, divisor: number) => (divisor === 0 ? 0 : dividend / divisor);

export const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

export const sumBy = <T>(items: readonly T[], amountOf: (item: T) => number) =>
  sum(items.map((item) => amountOf(item)));

/** The integers from `first` to `last`, both included. */
export const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);
