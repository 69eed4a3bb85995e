/** A day's first gift to a famous hero is free, and the second costs half. */
export function giftPrice(fullPrice: number, giftsToday: number): number {
  return (fullPrice * Math.min(giftsToday, 2)) / 2;
}
