/*
 * Draws a bronze disc from plain SVG elements and writes it as the default icon.
 */
import { maker } from './pipeline/maker';
import { el, svg } from './pipeline/svg';

const SIZE = 128;
const BRONZE = '#b8935a';

/** What stands in for a missing picture: a bronze disc with a meander border. */
export default maker(async (out) => {
  // Twelve steps of 30 degrees close the ring, so the count and the angle must change together.
  // The path lies 30 to 44 units out, between the two circles.
  const meander = Array.from({ length: 12 }, (_, step) =>
    el('path', { d: 'M-8 -30v-14h16v11h-10v-6h5', transform: `rotate(${step * 30})` }),
  );
  const disc = el(
    'g',
    { transform: `translate(${SIZE / 2} ${SIZE / 2})`, fill: 'none', stroke: BRONZE, 'stroke-width': 2.2 },
    el('circle', { r: 52, fill: '#3a2c1e', 'stroke-width': 4 }),
    meander,
    el('circle', { r: 24, fill: '#57422a' }),
    el('rect', { x: -9, y: -9, width: 18, height: 18, fill: '#1e1610', 'stroke-width': 3 }),
  );
  await out.picture('icon/defaults', svg(SIZE, SIZE, disc));
});
