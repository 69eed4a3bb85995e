import type { ComponentChildren } from 'preact';
import { type BoxProps, box } from '@/ui';
import css from './Radar.module.css';

export interface RadarAxis {
  /** How far out the value lies, from 0 to 1. */
  fraction: number;
  label: ComponentChildren;
  name?: string;
}

interface RadarProps extends BoxProps {
  /** Counter-clockwise. */
  axes: readonly RadarAxis[];
  radius: number;
  /** The direction of the first axis, in radians counter-clockwise from the right. */
  start?: number;
}

const RINGS = [1, 0.75, 0.5, 0.25];
/** From the end of an axis to the middle of its label, which is wider than tall. */
const LABEL_GAP = { x: 72, y: 46 };

/** A chart of several values around one centre. */
export function Radar({ axes, radius, start = 0, ...props }: RadarProps) {
  const spokes = axes.map((axis, index) => {
    const angle = start + (2 * Math.PI * index) / axes.length;
    return { ...axis, x: Math.cos(angle), y: -Math.sin(angle) };
  });
  const outline = (reach: (fraction: number) => number) =>
    spokes.map(({ x, y, fraction }) => `${x * reach(fraction)},${y * reach(fraction)}`).join(' ');
  const size = { width: `${2 * (radius + 2 * LABEL_GAP.x)}px`, height: `${2 * (radius + LABEL_GAP.y) + 32}px` };

  return (
    <div {...box(props, css.radar, size)}>
      <svg class={css.chart} width={2 * radius} height={2 * radius} viewBox="-1 -1 2 2" aria-hidden="true">
        {RINGS.map((ring) => (
          <polygon key={ring} class={css.ring} points={outline(() => ring)} />
        ))}
        <path class={css.ring} d={spokes.map(({ x, y }) => `M0 0L${x} ${y}`).join('')} />
        <polygon class={css.values} points={outline((fraction) => fraction)} />
        {spokes.map(({ x, y, fraction }, index) => (
          <circle key={index} class={css.point} cx={x * fraction} cy={y * fraction} r={5 / radius} />
        ))}
      </svg>
      {spokes.map(({ x, y, label, name }, index) => (
        <div
          key={index}
          class={css.label}
          data-anchor={name}
          style={{ translate: `${x * (radius + LABEL_GAP.x)}px ${y * (radius + LABEL_GAP.y)}px` }}
        >
          {label}
        </div>
      ))}
    </div>
  );
}
