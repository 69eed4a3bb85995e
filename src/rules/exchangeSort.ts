// Two ascending sorts that are not stable. They are kept in place of `Array.sort` because players
// know the order in which they leave equal keys.

type KeyOf<T> = (item: T) => number;

function orderPair<T>(items: T[], earlier: number, later: number, keyOf: KeyOf<T>) {
  const [first, second] = [items[earlier], items[later]];
  if (first === undefined || second === undefined || keyOf(first) <= keyOf(second)) return;
  items[earlier] = second;
  items[later] = first;
}

/** A sorted copy, made by settling the last place first. */
export function sortFromEnd<T>(list: readonly T[], keyOf: KeyOf<T>): T[] {
  const items = [...list];
  for (let later = items.length - 1; later > 0; later--) {
    for (let earlier = 0; earlier < later; earlier++) orderPair(items, earlier, later, keyOf);
  }
  return items;
}

/** A sorted copy, made by settling the first place first. */
export function sortFromStart<T>(list: readonly T[], keyOf: KeyOf<T>): T[] {
  const items = [...list];
  for (let earlier = 0; earlier < items.length; earlier++) {
    for (let later = earlier + 1; later < items.length; later++) orderPair(items, earlier, later, keyOf);
  }
  return items;
}
