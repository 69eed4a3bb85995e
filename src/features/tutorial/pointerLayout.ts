import type { StageSize } from '@/platform/stage';
import type { ClickGuideBean } from '@/rules/guide/GuideBean';
import { clamp } from '@/rules/numbers';
import type { StageRect } from '@/ui';

type Spot = { readonly x: number; readonly y: number };

const DIAMOND_INSET = 15;
/** From the arrow's centre to the farthest that it bobs. */
const ARROW_REACH = 75;
const FINGER_DROP = 26;
export const BUBBLE = { width: 680, height: 150 } as const;
const BUBBLE_GAP = 24;

/** The left end of a title plaque, from its corner: where it leaves the frame, then over the cloud scroll to its top. */
const PLAQUE_FOOT = 14;
const PLAQUE_SHOULDER = [
  [32, 38],
  [36, 28],
  [46, 24],
  [58, 25],
  [64, 16],
  [77, 12],
  [91, 14],
  [97, 9],
  [101, 1],
] as const;

/** The side of its target on which an arrow of each angle stands, y downward. */
const ARROW_SIDES: Record<number, Spot> = {
  0: { x: 1, y: 1 },
  180: { x: -1, y: -1 },
  90: { x: -1, y: 1 },
  [-90]: { x: 1, y: -1 },
};

const centreOf = ({ x, y, width, height }: StageRect): Spot => ({ x: x + width / 2, y: y + height / 2 });

const keepInside = (value: number, margin: number, length: number) => clamp(value, margin, length - margin);

function rectangle({ x, y, width, height }: StageRect): Spot[] {
  return [
    { x, y: y + height },
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
  ];
}

function diamond(box: StageRect): Spot[] {
  const { x, y } = centreOf(box);
  const [across, up] = [box.width / 2 - DIAMOND_INSET, box.height / 2 - DIAMOND_INSET];
  return [
    { x: x - across, y },
    { x, y: y - up },
    { x: x + across, y },
    { x, y: y + up },
  ];
}

function crest({ x, y, width }: StageRect, frameTop: number): Spot[] {
  const side = [{ x: PLAQUE_FOOT, y: frameTop - y }, ...PLAQUE_SHOULDER.map(([x, y]) => ({ x, y }))];
  return [
    ...side.map((spot) => ({ x: x + spot.x, y: y + spot.y })),
    ...side.toReversed().map((spot) => ({ x: x + width - spot.x, y: y + spot.y })),
  ];
}

/** Clockwise. A window's `plaque` adds its outline to the top side. */
export function holeCorners(box: StageRect, isDiamond: boolean, plaque?: StageRect): Spot[] {
  if (isDiamond) return diamond(box);
  return rectangle(box).toSpliced(2, 0, ...(plaque ? crest(plaque, box.y) : []));
}

/** A clip path that leaves out the hole, for the eye and for the finger alike. */
export function clipAround(corners: readonly Spot[]): string {
  const hole = [...corners, ...corners.slice(0, 1)].map(({ x, y }) => `${x}px ${y}px`);
  return `polygon(evenodd, 0 0, 100% 0, 100% 100%, 0 100%, 0 0, ${hole.join(', ')})`;
}

/** The fingertip rests below the middle, where it leaves a button's label readable. */
export function placeFinger(box: StageRect): Spot {
  const { x, y } = centreOf(box);
  return { x, y: y + Math.min(box.height / 3, FINGER_DROP) };
}

/** Where the arrow stands and how it is mirrored. It changes sides rather than leave the stage. */
export function placeArrow(box: StageRect, { angle = 0, ArrowX = 0, ArrowY = 0 }: ClickGuideBean, stage: StageSize) {
  const centre = centreOf(box);
  const side = ARROW_SIDES[angle] ?? { x: 1, y: 1 };
  const keepsSide = (at: number, length: number) => (keepInside(at, ARROW_REACH, length) === at ? 1 : -1);
  const x = keepsSide(centre.x + ArrowX, stage.width);
  const y = keepsSide(centre.y - ArrowY, stage.height);
  return { at: { x: centre.x + ArrowX * x, y: centre.y - ArrowY * y }, mirror: { x: side.x * x, y: side.y * y } };
}

/** The bubble's centre: at the step's offset, or else clear of hole and arrow on the roomier side. */
export function placeBubble(box: StageRect, { txtX = 0, txtY, ArrowY = 0 }: ClickGuideBean, stage: StageSize): Spot {
  const centre = centreOf(box);
  const clearance = Math.max(box.height / 2, Math.abs(ArrowY) + ARROW_REACH) + BUBBLE.height / 2 + BUBBLE_GAP;
  const rise = txtY ?? (centre.y > stage.height / 2 ? clearance : -clearance);
  return {
    x: keepInside(centre.x + txtX, BUBBLE.width / 2 + BUBBLE_GAP, stage.width),
    y: keepInside(centre.y - rise, BUBBLE.height / 2, stage.height),
  };
}
