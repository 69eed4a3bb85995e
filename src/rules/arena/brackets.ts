/** Each bracket runs from its own rank up to that of the next, so the last one only closes the list. */
export function bracketOf<Bracket extends { rank: number }>(brackets: readonly Bracket[], rank: number) {
  return brackets.find((bracket, index) => {
    const next = brackets[index + 1];
    return next !== undefined && bracket.rank <= rank && rank < next.rank;
  });
}

/** The heroes on each side of an arena battle. */
export const LINE_UP_SIZE = 5;
