/*
 * Builds the silhouettes that the scenes are put together from: towers, walls, banners, spearmen
 * and a horseman. Each is a string drawn around x 0 with its foot at y 0 and its height in
 * negative y, so callers place it by moving the origin to the ground. Buildings are lit along
 * their left edges and the rider along his right, so a scene has to set them on the matching sides
 * of its light.
 */
import { mix } from '../art/palette';
import { line, mirrored, moved, polygon, rect, repeat, shape, spread, stroke, wash } from '../art/svg';

// Things seen from the side against the dawn, each standing on the origin.

const GLOW = '#ffc46b';

function eaves(half: number, rise: number, topHalf: number, color: string): string {
  // Only the right half is drawn. It begins at x -1 so that it overlaps its mirror image and no
  // seam shows in the middle.
  const side = shape(
    `M-1 0H${half - 22}Q${half - 4} -1 ${half + 8} -15Q${topHalf + 14} -8 ${topHalf} ${-rise}H-1Z`,
    color,
  );
  const ribs = repeat(
    half / 7,
    (index) => `M${(index * 7 * topHalf) / half} ${2 - rise}Q${index * 5.4} -9 ${index * 6.6} -3`,
  );
  const tiled = side + stroke(ribs, mix(color, GLOW, 0.16), 1.4);
  const rim = stroke(`M${half + 8} -15Q${topHalf + 14} -8 ${topHalf} ${-rise}H${-topHalf}`, GLOW, 2, { opacity: 0.85 });
  // The rim is added to the mirrored half alone, which puts the bright slope on the left.
  return tiled + mirrored(tiled + rim);
}

/** A tower of several storeys with lamps behind its lattices. */
export function storeys(count: number, half: number, color: string): string {
  return repeat(count, (index) => {
    // Each storey is 17 percent of the lowest one narrower than the storey beneath, so half 100
    // gives 100, 83, 66 and so on. A seventh storey would have a negative width, so count must not
    // go above six.
    const wide = half * (1 - index * 0.17);
    const isTop = index === count - 1;
    const windows = spread(14 - wide, wide - 14, 22).map(
      (x) => rect(x - 6, -28, 12, 19, GLOW) + stroke(`M${x - 2}-28v19M${x + 2}-28v19M${x - 6}-19h12`, color, 1.2),
    );
    const horn = stroke(`M${wide * 0.55} -84q9 -2 5 -15`, color, 5);
    // An ordinary roof ends at -38 - 26 = -64, just past the floor of the next storey at -62, so
    // no sky shows between them. The top roof reaches -86, and the horns take root on it at -84.
    const cover = moved([0, -38], eaves(wide + 34, isTop ? 48 : 26, isTop ? wide * 0.55 : wide * 0.85, color));
    return moved(
      [0, -index * 62],
      rect(-wide, -40, wide * 2, 41, mix(color, '#a3281a', 0.42)) +
        windows.join('') +
        rect(-wide - 8, -7, wide * 2 + 16, 7, color) +
        cover +
        (isTop ? horn + mirrored(horn) : ''),
    );
  });
}

export function rampart(half: number, height: number, color: string): string {
  // Battlements are 14 wide with gaps of 10. Stopping at half - 14 keeps the last one from jutting
  // out over the end of the wall.
  const merlons = spread(-half, half - 14, 24).map((x) => rect(x, -height - 12, 14, 13, color));
  // Here y is negative, and so is its remainder: y -80 gives -3 and a dash of 33. The dash length
  // changes from course to course, so the joints do not line up into columns.
  const courses = spread(12 - height, -6, 13).map((y) =>
    line(
      [
        [-half, y],
        [half, y],
      ],
      GLOW,
      1,
      { opacity: 0.1, 'stroke-dasharray': `${30 - (y % 11)} 4` },
    ),
  );
  // The foot is 14 wider than the top on each side. The order of the corners matters, since the
  // first two are taken below as the sunlit left edge.
  const outline = [
    [-half - 14, 0],
    [-half, -height],
    [half, -height],
    [half + 14, 0],
  ] as const;
  return (
    polygon(outline, color) +
    merlons.join('') +
    courses.join('') +
    polygon(outline, wash.round, { opacity: 0.5 }) +
    line(outline.slice(0, 2), GLOW, 2, { opacity: 0.7 })
  );
}

/** A war banner streaming to the left. */
export function streamer(height: number, size: number, cloth: string, pole: string): string {
  // Only the cloth and the spike are scaled by size, while height is the length of the pole as
  // given. A banner of size 2.1 thus reaches 210 to the left, whatever its pole.
  const flag =
    shape('M0 0Q-22-9-44 2T-96 4L-78 17L-100 32L-76 35L-88 52Q-62 58-42 48T0 50Z', cloth) +
    shape('M-30-3Q-40 20-30 45L-48 50Q-58 24-48 4Z', '#000000', { opacity: 0.2 }) +
    stroke('M0 0Q-22-9-44 2T-96 4', GLOW, 1.2) +
    stroke('M-4 5V45M-24 24v-4h-5v9h11V14h-17v21h23', '#f3cf7a', 1.8);
  return (
    line(
      [
        [0, 0],
        [0, -height],
      ],
      pole,
      2 + size * 1.6,
    ) + moved([0, 4 - height], flag + shape('M-3-4L0-22L3-4Z', pole), size)
  );
}

export const spearman = (color: string) =>
  shape('M-9 0L-6-24L-11-26L-9-48L-4-52Q-8-62 0-65L1-72L3-65Q9-61 6-52L11-47L12-25L7-24L10 0H4L0-20L-3 0Z', color) +
  line(
    [
      [14, 0],
      [17, -104],
    ],
    color,
    2,
  ) +
  shape('M14-102L17.5-120L20-102Z', color);

/** A general on his horse, looking to the right. */
export function rider(color: string, cloak: string): string {
  const steed =
    'M-62-92Q-40-104-8-96Q14-98 26-108Q38-140 62-148L66-160L71-147Q82-140 96-116Q96-106 86-107Q74-116 66-118Q60-100 56-84L80-72Q85-68 82-60L72-38L63-40L71-62L44-62L40-34L42-6L48 0H33L31-34L26-60Q0-54-26-62L-34-38L-28-6L-22 0H-37L-46-38L-44-54L-62-34L-64-6L-59 0H-73L-73-38Q-62-54-68-70Q-70-84-62-92Z';
  const tail = 'M-62-92Q-92-98-98-66Q-102-46-120-38Q-88-36-82-60Q-78-78-66-80Z';
  const man =
    'M-18-96L-16-128L-21-148Q-16-157-7-158L-9-166Q-9-180 2-181L3-188L6-180Q14-176 12-166L9-157L20-152L36-146L52-158L56-152L38-135L16-139L12-112L26-92L20-62L28-56H11L12-86Z';
  // The bright copies lie under the dark ones, shifted by 1.4 to the right and 1 up, and what
  // sticks out is the thin rim of light. The cloak comes first so that man and horse cover its
  // inner edge.
  return [
    shape('M-8-157Q-44-160-66-146T-122-142Q-104-130-112-118Q-88-122-76-106Q-48-116-16-100Z', cloak),
    shape('M3-186Q-8-204-30-192Q-12-192 1-180Z', cloak),
    ...[steed, tail, man].map((d) => moved([1.4, -1], shape(d, GLOW))),
    ...[steed, tail, man].map((d) => shape(d, color)),
    stroke('M60-148Q40-146 34-132M52-142Q32-136 26-120M42-128Q24-122 18-106M84-112Q50-104 16-122', color, 3),
    line(
      [
        [22, -84],
        [84, -226],
      ],
      color,
      3,
    ) + shape('M80-222Q78-246 98-264Q98-238 87-220Z', color),
  ].join('');
}
