import { stageSize } from '@/platform/stage';
import type { TapMoment } from './guide';

/** "screen/name". Places on a canvas have an element too, in the layer that follows the camera. */
export type AnchorPath = `${string}/${string}`;

/** In design units from the stage's top left corner. */
export interface StageRect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const revealers = new WeakMap<Element, (row: number) => void>();

function search(path: AnchorPath, row: number | undefined): HTMLElement | undefined {
  const slash = path.indexOf('/');
  const anchor = `[data-anchor="${path.slice(slash + 1)}"]`;
  const inRow = `[data-row="${row}"]`;
  const selector = row === undefined ? anchor : `${anchor}${inRow}, ${anchor} ${inRow}, ${inRow} ${anchor}`;
  const instances = [...document.querySelectorAll(`[data-screen="${path.slice(0, slash)}"]`)];
  const screen = instances.findLast((instance) => !instance.closest('[hidden]'));
  return screen?.querySelector<HTMLElement>(selector) ?? undefined;
}

/** Finds named controls and places. They are attributes of what is drawn, so none can outlive its screen. */
export const anchors = {
  /** With `row`: that row of the list of this name, or the control of this name within that row. */
  element(path: AnchorPath, row?: number): HTMLElement | undefined {
    return search(path, row);
  },

  rect(path: AnchorPath, row?: number): StageRect | undefined {
    const box = search(path, row)?.getBoundingClientRect();
    if (!box || (box.width === 0 && box.height === 0)) return undefined;
    const { scale } = stageSize.peek();
    return { x: box.x / scale, y: box.y / scale, width: box.width / scale, height: box.height / scale };
  },

  /** Scrolls the anchor into view, also when it is a row that its list has not drawn. */
  reveal(path: AnchorPath, row?: number): void {
    const list = search(path, undefined);
    const revealRow = list && revealers.get(list);
    if (revealRow && row !== undefined) revealRow(row);
    else search(path, row)?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  },

  /** For lists that draw only some of their rows. */
  revealWith(list: Element, revealRow: (row: number) => void): () => void {
    revealers.set(list, revealRow);
    return () => revealers.delete(list);
  },

  /** The named control around an event's target. */
  at(target: EventTarget | null): TapMoment | undefined {
    if (!(target instanceof Element)) return undefined;
    const name = target.closest<HTMLElement>('[data-anchor]')?.dataset.anchor;
    const row = target.closest<HTMLElement>('[data-row]')?.dataset.row;
    return name === undefined ? undefined : { name, row: row === undefined ? undefined : Number(row) };
  },
};
