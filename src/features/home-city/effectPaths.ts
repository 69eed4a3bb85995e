import { overlaps, type Point, type Rect, rectAround, type Size } from '@/platform/canvas/geometry';

export const EFFECT_KINDS = ['cloud', 'fowl1', 'fowl2'] as const;
export type EffectKind = (typeof EFFECT_KINDS)[number];

const SIZES: Record<EffectKind, Size> = {
  cloud: { width: 640, height: 240 },
  fowl1: { width: 150, height: 150 },
  fowl2: { width: 150, height: 150 },
};
/** An effect is dropped this far beyond the view. */
const MARGIN = 200;

export interface EffectMove {
  readonly kind: EffectKind;
  readonly at: Point;
  /** Per frame. */
  readonly step: Point;
}

/** Starts an effect just out of sight: a cloud along the top edge, birds from a lower corner towards the far upper one. */
export function launch(kind: EffectKind, view: Rect, random = Math.random): EffectMove {
  const size = SIZES[kind];
  const reach = { x: (view.width + size.width) / 2, y: (view.height + size.height) / 2 };
  const fromCentre = (x: number, y: number) => ({ x: view.x + view.width / 2 + x, y: view.y + view.height / 2 + y });
  const heads = random() < 0.5;
  if (kind === 'cloud') {
    const side = heads ? 1 : -1;
    return { kind, at: fromCentre(side * reach.x, reach.y - size.height), step: { x: -side, y: 0 } };
  }
  const side = kind === 'fowl1' ? 1 : -1;
  const at = heads ? fromCentre(side * random() * reach.x, -reach.y) : fromCentre(side * reach.x, -random() * reach.y);
  return { kind, at, step: { x: -side, y: 1 } };
}

/** One frame later; nothing once the effect has left the view far behind. */
export function advance(move: EffectMove, view: Rect): EffectMove | undefined {
  const at = { x: move.at.x + move.step.x, y: move.at.y + move.step.y };
  const { width, height } = SIZES[move.kind];
  const isNear = overlaps(rectAround(at, { width: width + 2 * MARGIN, height: height + 2 * MARGIN }), view);
  return isNear ? { ...move, at } : undefined;
}
