/*
 * Renders an SVG that draws nothing itself and only holds a filter for other elements to refer to
 * by its id.
 */
import css from './MiniMap.module.css';

/** Defines the filter `#ink-wash`: flat blocks of colour become watercolour, which pools along an uneven edge. */
export function InkWash() {
  // The steep alpha ramp re-hardens the blurred edge: 0.5 becomes 6 × 0.5 − 2.2 = 0.8. The last
  // step subtracts a blurred copy, leaving 0.9 − 0.48 = 0.42 deep inside but more near the edge.
  return (
    <svg class={css.definitions} aria-hidden="true">
      <filter id="ink-wash" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">
        <feGaussianBlur in="SourceGraphic" stdDeviation="6" />
        <feComponentTransfer result="rounded">
          <feFuncA type="linear" slope="6" intercept="-2.2" />
        </feComponentTransfer>
        <feTurbulence type="fractalNoise" baseFrequency="0.025" numOctaves="2" result="grain" />
        <feDisplacementMap
          in="rounded"
          in2="grain"
          scale="26"
          xChannelSelector="R"
          yChannelSelector="G"
          result="land"
        />
        <feGaussianBlur stdDeviation="9" result="heart" />
        <feComposite in="land" in2="heart" operator="arithmetic" k2="0.9" k3="-0.48" />
      </filter>
    </svg>
  );
}
