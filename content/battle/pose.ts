/** Frames in each clip. A clip's name is its index here, then its heading's. */
export const CLIPS = [
  { action: 'stand', frames: 2 },
  { action: 'march', frames: 6 },
  { action: 'attack', frames: 6 },
] as const;

export interface Pose {
  action: (typeof CLIPS)[number]['action'];
  frame: number;
  /** The angle of the stride's cycle; none when the figure is not marching. */
  stride: number | undefined;
}

/** A measure of the pose: its value at rest, or the one for this frame of the attack. */
export function keyed({ action, frame }: Pose, rest: number, attack: readonly number[]): number {
  return action === 'attack' ? (attack[frame] ?? rest) : rest;
}

/** How far the body is lifted by a breath or a step. */
export function bob({ action, frame, stride }: Pose): number {
  if (stride !== undefined) return Math.abs(Math.cos(stride)) * 2 - 1;
  return action === 'stand' ? -frame * 0.9 : 0;
}
