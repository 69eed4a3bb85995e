import type { SimpleFieldBean } from '@/protocol';
import { anchorOf, type Cell, distance } from '@/rules/world/MapConst';
import { hasRoom } from './Filed';

/** The first field that is not used up, of the wanted kind; 0 and null stand for any. */
export function firstOpenField(fields: readonly SimpleFieldBean[], kind: number | null): SimpleFieldBean | undefined {
  return fields.find((field) => hasRoom(field) && (!kind || field.type === kind));
}

/** As the map shows distances. Of two that are equally near, the earlier. */
export function nearestTo<Place extends Cell>(home: Cell, places: readonly Place[]): Place | undefined {
  const way = (place: Cell) => distance(anchorOf(home), anchorOf(place));
  return [...places].sort((a, b) => way(a) - way(b))[0];
}
