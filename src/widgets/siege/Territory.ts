/*
 * Turns the holders of cells into masks and borders to draw, and gives each an opacity for the
 * moment. New relations wait in `wanted` while `shown` keeps the old ones; `update` moves a cell
 * across once its mask has faded out, and `masks` recomputes from that signal. So `update` has to
 * keep running during a fade, with `now` from the same clock as `fadeTo` and `select`.
 */
import { computed, signal } from '@preact/signals';
import type { RelationMap } from '@/rules/siege/cells';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { neighboursOf } from '@/rules/siege/seekPath';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { type Placed, placed } from './pictures';

/** Out, and as long again in. */
const FADE_MS = 500;
const BLINK_MS = 1000;

export interface Mask extends Placed {
  cell: string;
}

/** From 1 down to 0 at `half`, and up again. */
const dip = (elapsed: number, half: number) => Math.abs(1 - (elapsed % (2 * half)) / half);

/** Who holds what, as the map shows it: a mask on each cell, and borders where two holders meet. */
export class Territory {
  private readonly shown = signal<RelationMap>(new Map());
  private readonly selection = signal<{ cell: Cell; since: number } | undefined>(undefined);
  private wanted: RelationMap = new Map();
  /** When each fading mask began to. */
  private readonly fades = new Map<string, number>();

  readonly masks = computed((): Mask[] => {
    const shown = this.shown.value;
    const mask = (cell: Cell, picture: string) => ({ ...placed(this.grid, cell, picture), cell: cellKey(cell) });
    const masks = [...shown.values()].flatMap((entry) => [
      mask(entry, `mask/${entry.type}`),
      ...neighboursOf(entry).flatMap((neighbour, side) => {
        const beside = shown.get(cellKey(neighbour))?.type;
        // A neighbour without an entry makes a border only when it lies off the grid.
        const isBorder = beside ? beside !== entry.type : !this.grid.has(neighbour);
        return isBorder ? [mask(entry, `edge/${entry.type}/${side}`)] : [];
      }),
    ]);
    const selected = this.selection.value?.cell;
    return selected ? [...masks, mask(selected, 'cursor')] : masks;
  });

  constructor(private readonly grid: SiegeGrid) {}

  setAtOnce(relations: RelationMap): void {
    this.fades.clear();
    this.wanted = relations;
    this.shown.value = relations;
  }

  fadeTo(relations: RelationMap, now: number): void {
    for (const [key, { type }] of relations) {
      // Compared with the last wanted relations, not the shown ones, so a repeated call in
      // mid-fade does not restart it.
      if (this.wanted.get(key)?.type !== type) this.fades.set(key, now);
    }
    this.wanted = relations;
  }

  /** That cell's mask blinks. */
  select(cell: Cell | undefined, now: number): void {
    this.selection.value = cell && { cell, since: now };
  }

  update(now: number): void {
    const shown = this.shown.peek();
    // Spreading copies the map, so entries can be deleted on the way. A first update after 1000 ms
    // still turns its cell, because `since` was read before the deletion.
    const turned = [...this.fades].flatMap(([key, since]) => {
      if (now - since >= 2 * FADE_MS) this.fades.delete(key);
      const entry = this.wanted.get(key);
      return entry && now - since >= FADE_MS && shown.get(key)?.type !== entry.type ? [[key, entry] as const] : [];
    });
    // The signal notifies only when it gets a different object, hence a new map.
    if (turned.length > 0) this.shown.value = new Map([...shown, ...turned]);
  }

  alphaOf({ cell }: Mask, now: number): number {
    const fadingSince = this.fades.get(cell);
    // A fade outranks the blink of a selected cell.
    if (fadingSince !== undefined) return dip(now - fadingSince, FADE_MS);
    const selection = this.selection.peek();
    return selection && cellKey(selection.cell) === cell ? dip(now - selection.since, BLINK_MS) : 1;
  }
}
