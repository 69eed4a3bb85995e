import type { MapPixel } from '@/rules/world/MapConst';
import { inset, type Outline, rounded } from '@/rules/world/outlines';
import { TinyMap } from '@/rules/world/TinyMap';
import css from './MiniMap.module.css';

/** Lengths are in squares of the map's board. */
const BRUSH = { rounding: 3, stray: 1.3, pool: 2.4, stride: 2 };

/** Depends on the place alone, so that two neighbours stray together. */
const strayed = ({ x, y }: MapPixel) => ({
  x: x + BRUSH.stray * Math.sin(y / 3.1 + 2 * Math.sin(x / 7.3)),
  y: y + BRUSH.stray * Math.sin(x / 3.7 + 2 * Math.sin(y / 6.1)),
});

const brushed = (outline: Outline) =>
  rounded(rounded(outline, BRUSH.rounding).map(strayed), 1).filter((_, index) => index % BRUSH.stride === 0);

const pathOf = (outlines: readonly Outline[]) =>
  outlines.map((outline) => `M${outline.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' ')}Z`).join('');

/** The nations' lands as washes of colour that pool along their borders. Plain paths: a filter would cost every frame. */
export function Territories({ outlines }: { outlines: ReadonlyMap<string, readonly Outline[]> }) {
  const { BLEED, SQUARES } = TinyMap;
  return (
    <svg viewBox={`${BLEED} ${BLEED} ${SQUARES} ${SQUARES}`} data-anchor="territories" aria-hidden="true">
      {[...outlines].map(([color, stepped]) => {
        const borders = stepped.map(brushed);
        const pools = borders.map((border) => inset(border, BRUSH.pool / 2));
        return (
          <g key={color} stroke={color}>
            <path class={css.land} fill={color} d={pathOf(borders)} />
            <path class={css.pool} stroke-width={BRUSH.pool} d={pathOf(pools)} />
          </g>
        );
      })}
    </svg>
  );
}
