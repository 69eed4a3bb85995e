const TOP_ROWS = [1, 3];
const LOWER_ROWS = 4;

/** Cuts the military ranks, highest first, into rows of one, three, and then four. */
export function pyramid<Rank extends { rank: number }>(ranks: readonly Rank[]): Rank[][] {
  const rest = [...ranks].sort((a, b) => a.rank - b.rank);
  const rows: Rank[][] = [];
  while (rest.length > 0) rows.push(rest.splice(0, TOP_ROWS[rows.length] ?? LOWER_ROWS));
  return rows;
}
