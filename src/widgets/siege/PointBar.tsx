/*
 * Shows the balance of points as a bar whose divider sits at the attackers' share, and flies a
 * marker to that divider for each gain. When a flight and its flash end, the gain's `onDone` runs,
 * which lets the owner drop it from the list.
 */
import { useLayoutEffect, useRef } from 'preact/hooks';
import { toStage } from '@/platform/stage';
import type { Points } from '@/rules/siege/cells';
import { SECOND_MS } from '@/rules/time';
import { Glyph } from '@/ui';
import css from './hud.module.css';
import type { Gain } from './SiegeBoard';

const FLASH_MS = 400;

/** Stands on the divider, and starts its flight from the captured cell. */
function GainMarker({ gain }: { gain: Gain }) {
  const marker = useRef<HTMLSpanElement>(null);
  // A layout effect runs before the browser paints, so the marker is not seen resting on the
  // divider before its flight. It has to be measured before the animation moves it.
  useLayoutEffect(() => {
    if (!marker.current) return;
    const { left, top, width, height } = marker.current.getBoundingClientRect();
    const to = toStage(left + width / 2, top + height / 2);
    const [x, y] = [gain.from.x - to.x, gain.from.y - to.y];
    // An offset of 300 by 400 is 500 long; at speed 1000 that takes half a second, and the flash
    // is added after it.
    const flightMs = (Math.hypot(x, y) / gain.speed) * SECOND_MS;
    const duration = flightMs + FLASH_MS;
    const rotate = `${Math.atan2(y, x)}rad`;
    const frames = [
      { translate: `${x}px ${y}px`, rotate },
      { translate: '0 0', scale: 1, opacity: 1, offset: flightMs / duration },
      { translate: '0 0', scale: 3, opacity: 0, rotate },
    ];
    const flight = marker.current.animate(frames, { duration, fill: 'forwards' });
    flight.onfinish = gain.onDone;
    // Cancelling does not fire `onfinish`, so a marker that is removed in mid-flight does not
    // report itself done.
    return () => flight.cancel();
  }, [gain]);
  return <span ref={marker} class={css.gain} />;
}

/** The attackers' share of the points against the defenders'. */
export function PointBar({ points: { attack, defend }, gains }: { points: Points; gains: readonly Gain[] }) {
  // The floor of 1 avoids 0 / 0 before anyone has points: the share is then 0%. With 30 against 10
  // it is 75%.
  const share = `${(100 * attack) / Math.max(1, attack + defend)}%`;
  return (
    <div class={css.contest} data-anchor="HP" role="img" aria-label={`攻方${attack}，守方${defend}`}>
      <b class={css.attackers}>攻</b>
      <div class={css.bar} style={{ '--share': share }}>
        <div class={css.divider}>
          {attack > 0 && defend > 0 && <Glyph name="sp_hp" icon="battle" size={52} tone="gold" />}
          {gains.map((gain) => (
            <GainMarker key={gain} gain={gain} />
          ))}
        </div>
      </div>
      <b class={css.defenders}>守</b>
    </div>
  );
}
