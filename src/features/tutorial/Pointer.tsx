/*
 * Draws what leads the eye to a target: the arrow alone, or everything around a hole. Both take
 * their place from the target's box in stage coordinates, which the layout functions turn into
 * positions, and both draw nothing while there is no box. The box and the stage size are signals
 * read during rendering, so a target that moves or a stage that is resized brings a new drawing.
 */
import { stepText } from '@/game/guide/showStep';
import { stageSize } from '@/platform/stage';
import type { ClickGuideBean } from '@/rules/guide/GuideBean';
import { px, RichText, type StageRect } from '@/ui';
import type { PointerCue } from './Cue';
import css from './Pointer.module.css';
import { BUBBLE, holeCorners, placeArrow, placeBubble, placeFinger } from './pointerLayout';

const placed = ({ x, y }: { x: number; y: number }) => ({ left: px(x), top: px(y) });

/** Drawn pointing up and to the left. */
export function Arrow({ box, step }: { box: StageRect | undefined; step: ClickGuideBean }) {
  if (!box || !step.isArrow) return null;
  // `mirror` becomes the CSS scale below, so that one drawing serves for several directions: `-1
  // 1` flips it to point up and to the right.
  const { at, mirror } = placeArrow(box, step, stageSize.value);
  return (
    <div class={css.arrow} style={{ ...placed(at), scale: `${mirror.x} ${mirror.y}` }} data-anchor="arrow">
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <path d="M6 6 68 16 55 32 94 66 74 74 66 94 32 55 16 68Z" fill="#f8d878" />
        <path d="M6 6 74 74 66 94 32 55 16 68Z" fill="#cf8f2a" />
        <path d="M6 6 68 16 55 32 94 66 74 74 66 94 32 55 16 68Z" class={css.edge} />
      </svg>
    </div>
  );
}

function Finger({ box }: { box: StageRect }) {
  return (
    <div class={css.finger} style={placed(placeFinger(box))}>
      <svg viewBox="0 0 80 100" aria-hidden="true">
        <path
          d="M22 10a7 7 0 0 1 14 0v27a6.5 6.5 0 0 1 13 2 6 6 0 0 1 12 4 6 6 0 0 1 12 4v17q0 12-8 22H29L6 58q-4-9 4-10 5 0 12 10Z"
          fill="#fbe6c8"
          stroke="#4a2a12"
          stroke-width="3"
        />
        <path d="M36 37v13M49 39v12M61 43v10" stroke="#4a2a12" stroke-width="2.5" stroke-linecap="round" />
        <path d="M26 84h42v13H26Z" fill="#8f2418" stroke="#d9b56a" stroke-width="3" />
      </svg>
    </div>
  );
}

/** All that surrounds the hole: its shining rim, the finger, the arrow and the bubble. */
export function Pointer({ cue: { step, tracker, diamond, tapped } }: { cue: PointerCue }) {
  // Without a box the target is missing or out of reach, and neither the bubble nor the button may
  // hang in the air.
  const { box } = tracker;
  if (!box) return null;
  // Shared by the rim and the button, so that both lie exactly on the target's box.
  const area = { ...placed(box), width: px(box.width), height: px(box.height) };
  // The corners come in stage coordinates, but the svg starts at the box. With a box at x = 300, a
  // corner at 340 is drawn at 40.
  const rim = holeCorners(box, diamond).map(({ x, y }) => `${x - box.x},${y - box.y}`);
  const bubble = { ...placed(placeBubble(box, step, stageSize.value)), maxWidth: px(BUBBLE.width) };
  return (
    <>
      <svg class={css.rim} style={area} data-anchor="hole" aria-hidden="true">
        {(step.isArrow || step.isAni) && <polygon points={rim.join(' ')} />}
      </svg>
      {tapped && <button type="button" class={css.catcher} style={area} aria-label="继续" onClick={tapped} />}
      {step.isAni && <Finger box={box} />}
      <Arrow box={box} step={step} />
      {step.txt && (
        <div class={css.bubble} style={bubble} data-surface="paper" role="status">
          <RichText text={stepText(step)} />
        </div>
      )}
    </>
  );
}
