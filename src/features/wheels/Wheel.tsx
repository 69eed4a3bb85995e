/*
 * Draws one wheel from the signals of its WheelState and reports a press on the hub through
 * onTurn. It keeps no state of its own: travel sets the angle and timing of the disc, phase and
 * framed the highlight.
 */
import { AssetConst } from '@/platform/AssetConst';
import { classes, Picture, Pressable } from '@/ui';
import { SLOTS } from './spin';
import type { WheelState } from './WheelState';
import css from './wheels.module.css';

const SLOT_DEGREES = 360 / SLOTS;

/** The disc turns so that the framed slot comes to rest under the pointer. The hub is the button. */
export function Wheel({ wheel, face, onTurn }: { wheel: WheelState; face: string; onTurn: () => void }) {
  const { turned, ms, shares } = wheel.travel.value;
  const framed = wheel.framed.value;
  const phase = wheel.phase.value;
  // Slot 3 is drawn three slots clockwise, so turned = 3 turns the disc back by as much and brings
  // it to the top.
  const rotate = `${-turned * SLOT_DEGREES}deg`;
  // Outside 'turning' the duration is 0, so a changed angle is taken at once without animation.
  const transitionDuration = `${phase === 'turning' ? ms : 0}ms`;
  // Browsers that do not know this curve keep that of the style sheet.
  const transitionTimingFunction = `linear(${shares.join()})`;
  // The pointer's key contains framed, so each new framed slot mounts a fresh picture and its CSS
  // animation can start again.
  return (
    <div class={css.wheel} data-phase={phase}>
      <div class={css.disc} style={{ rotate, transitionDuration, transitionTimingFunction }}>
        <Picture path={`activities/wheel-${face}`} class={css.layer} />
        {wheel.prizes.map((prize, slot) => (
          <div
            key={slot}
            class={classes(css.slot, phase !== 'resting' && slot === framed && css.framed)}
            style={{ rotate: `${slot * SLOT_DEGREES}deg` }}
          >
            {prize && <Picture src={AssetConst.getItemUrl(prize.icon)} size={84} />}
            <span class={css.name}>{prize?.name}</span>
          </div>
        ))}
      </div>
      <Picture path="activities/wheel-rim" class={css.layer} />
      <Picture path="activities/wheel-lamps" class={classes(css.layer, css.lamps)} />
      <Picture key={`tick ${framed}`} path="activities/wheel-pointer" size={100} class={css.pointer} />
      <Pressable name="hub" label="抽奖" class={css.hub} onClick={onTurn}>
        <Picture path="activities/wheel-hub" size={210} />
      </Pressable>
    </div>
  );
}
