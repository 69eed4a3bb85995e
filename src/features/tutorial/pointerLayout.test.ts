/*
 * Checks placeArrow and placeBubble with one step and one stage, moving just the button. In the
 * middle the arrow keeps its offset; near an edge one axis flips.
 */
import { expect, it } from 'vitest';
import { GuideConstants } from '@/rules/guide/GuideConstants';
import { BUBBLE, placeArrow, placeBubble } from './pointerLayout';

const STAGE = { width: 1920, height: 1080, scale: 1 };
const STEP = { guideType: GuideConstants.click, cameraType: 1, angle: 0, ArrowX: 70, ArrowY: -85 } as const;
const buttonAt = (x: number, y: number) => ({ x: x - 40, y: y - 40, width: 80, height: 80 });

it.each([
  ['the middle', buttonAt(900, 500), { x: 970, y: 585 }, { x: 1, y: 1 }],
  ['the top right corner', buttonAt(1860, 60), { x: 1790, y: 145 }, { x: -1, y: 1 }],
  ['the bottom left corner', buttonAt(60, 1020), { x: 130, y: 935 }, { x: 1, y: -1 }],
])('arrow and bubble stay on the stage and off a button in %s', (_, box, at, mirror) => {
  expect(placeArrow(box, STEP, STAGE)).toEqual({ at, mirror });
  const bubble = placeBubble(box, STEP, STAGE);
  expect(Math.abs(bubble.x - STAGE.width / 2)).toBeLessThan((STAGE.width - BUBBLE.width) / 2);
  // Half the bubble's height is 75. In the middle case its centre is at 759 and the arrow's at
  // 585, so 174 separates them.
  expect(Math.abs(bubble.y - at.y)).toBeGreaterThan(BUBBLE.height / 2);
});
