/** Flags; a diagonal is two of them. `UP` is up on the screen, whatever the map's axes. */
export const Direction = { UP: 1, DOWN: 2, LEFT: 4, RIGHT: 8 } as const;

export const Animation = { STAND: 0, MOVE: 1, ACT: 2, DEAD: 3, HIT: 4 } as const;
export type Animation = (typeof Animation)[keyof typeof Animation];

export const PaintElement = {
  NORMAL: 0,
  ROT90: 1,
  ROT180: 2,
  ROT270: 3,
  MIRROR: 4,
  MIRROR_ROT90: 5,
  MIRROR_ROT180: 6,
  MIRROR_ROT270: 7,
} as const;

const { UP, DOWN, LEFT, RIGHT } = Direction;

const CLOCKWISE = [RIGHT, RIGHT | DOWN, DOWN, LEFT | DOWN, LEFT, LEFT | UP, UP, RIGHT | UP];
/** Figures are drawn in these five; the other three are their mirror images. */
const HEADINGS = [UP, LEFT | UP, LEFT, LEFT | DOWN, DOWN];
const SECTOR = 360 / CLOCKWISE.length;

/** The nearest of the eight directions from one point to another, where y grows upwards. */
export function getDirection(x1: number, y1: number, x2: number, y2: number): number {
  const degrees = (Math.atan2(y1 - y2, x2 - x1) * 180) / Math.PI;
  return CLOCKWISE[Math.floor(((degrees + 360 + SECTOR / 2) % 360) / SECTOR)] ?? RIGHT;
}

/** Which of the five drawn headings shows a direction; -1 for a value that is none. */
export function getAniIndex(direction: number): number {
  if (!CLOCKWISE.includes(direction)) return -1;
  return HEADINGS.indexOf(direction & RIGHT ? direction - RIGHT + LEFT : direction);
}

export function getTrans(direction: number): number {
  if (!CLOCKWISE.includes(direction)) return -1;
  return direction & RIGHT ? PaintElement.MIRROR : PaintElement.NORMAL;
}

export function isMirrored(direction: number): boolean {
  return getTrans(direction) === PaintElement.MIRROR;
}

/** The name of an animation in a figure's atlas. */
export function clipName(kind: Animation, direction: number): string {
  return `${kind}${getAniIndex(direction)}`;
}
