import { stageSize, toStage } from './stage';

/** In design units. */
export const TAP_RADIUS = 5;
/** On a phone a design unit is a fraction of a pixel, and no finger is that still. */
const FINGER_RADIUS_PIXELS = 10;

/** How far, in design units, this press may stray and still be a tap or a hold. */
export function tapRadiusOf({ pointerType }: PointerEvent): number {
  return pointerType === 'touch' ? Math.max(FINGER_RADIUS_PIXELS / stageSize.peek().scale, TAP_RADIUS) : TAP_RADIUS;
}

export function hasStrayed(press: PointerEvent, now: MouseEvent): boolean {
  const { x, y } = toStage(now.clientX - press.clientX, now.clientY - press.clientY);
  return Math.hypot(x, y) >= tapRadiusOf(press);
}
