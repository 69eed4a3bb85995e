/*
 * Builds small props as Piece values: SVG markup in body, plus a ground shadow that most of them
 * set themselves and the furnace leaves to stack. Each is drawn around its own origin, so the
 * caller picks the spot with at. SVG paints later markup over earlier markup, so the order in
 * which the strings are joined is the order of the layers, farthest first. Nothing is shared
 * between calls; only cage and archway take arguments.
 */
import { at, beam, blockShadow, box, iso, masonry, onFront, type Piece, raised, stack } from '../art/iso';
import { palette } from '../art/palette';
import { flame, footShadow, rounded, smoke, wheel } from '../art/props';
import { roof } from '../art/roof';
import { circle, ellipse, line, moved, outlined, rect, repeat, shape, stroke } from '../art/svg';

/**
 * The far wheel comes first and the near one last, so the frame hides one and is overlapped by the
 * other. The bow is drawn twice through the same points, ink at width 5 and lacquer at 3, which
 * leaves a dark rim of 1 on both sides. String and bolt meet at y -18.
 */
export function ballista(): Piece {
  const bow = [iso(-34, 8, 30), iso(-18, 22, 30), iso(0, 26, 30), iso(18, 22, 30), iso(34, 8, 30)];
  return {
    body: [
      wheel(0, -22, 11),
      raised(9, box(34, 44, 7, palette.timber)).body,
      beam(iso(0, 0, 14), iso(0, 0, 28), palette.wood, 6),
      beam(iso(0, -28, 25), iso(0, 30, 30), palette.wood, 5),
      line([iso(-34, 8, 30), iso(0, -18, 29), iso(34, 8, 30)], palette.paper, 1.2),
      line(bow, palette.ink, 5) + line(bow, palette.lacquer, 3),
      beam(iso(0, -18, 31), iso(0, 44, 35), '#dfe7ec', 1.8),
      wheel(0, 24, 11),
    ].join(''),
    shadow: blockShadow(40, 48, 28),
  };
}

/**
 * The index gives column and height: 3 lands at x 9 (1 * 18 - 9) and height 26 (12 + 14). A tray
 * beyond the four listed colours would take palette.leaf.
 */
export const herbRack = (): Piece => ({
  body:
    onFront(0, stroke('M-17 0V-30M17 0V-30', palette.wood, 2.2)) +
    repeat(4, (index) =>
      moved(
        iso((index % 2) * 18 - 9, 2, 12 + Math.floor(index / 2) * 14),
        ellipse([0, 0], 10, 5, palette.thatch, outlined(palette.wood)) +
          ellipse([0, -1], 6.5, 3, ['#6aa84f', '#b5532f', '#e0c060', '#7b5aa0'][index] ?? palette.leaf),
      ),
    ),
  shadow: blockShadow(34, 8, 24),
});

/** The physician's gourd on a hanging cloth. */
export const shopSign = (): Piece => ({
  body:
    beam([0, 0], [0, -78], palette.wood, 2.2) +
    beam([-3, -73], [26, -73], palette.wood, 1.8) +
    shape('M4-72H25V-32L14.5-38L4-32Z', palette.paper, outlined(palette.jadeTile, 1.8)) +
    circle([14.5, -50], 6, '#d9822b') +
    circle([14.5, -59], 4, '#d9822b') +
    stroke('M14.5-63v-3M11-55.5h7', palette.lacquer, 1.6),
  shadow: line(
    [
      [0, 0],
      [46, 16],
    ],
    '#14202c',
    3,
  ),
});

/**
 * The raised heights are running sums of the boxes below: 38, then 38 + 18 = 56. Changing one box
 * means moving what stands on it. The fire mouth sits at 20, half the lower box's depth, which
 * puts it on the front face.
 */
export const furnace = (): Piece =>
  stack(
    box(40, 40, 38, '#a5644a', { facing: masonry }),
    { body: onFront(20, shape('M-12 0V-14A12 12 0 0 1 12-14V0Z', '#3a1410') + moved([0, -1], flame(0.3), 1.05)) },
    raised(38, box(26, 26, 18, '#a5644a', { facing: masonry })),
    raised(56, box(17, 17, 44, '#8d5a48', { facing: masonry, top: palette.ink })),
    { body: moved([0, -104], smoke('#e4e0dc')) },
  );

export const anvil = (): Piece => ({
  body:
    rounded('M-8-9V0Q0 5 8 0V-9Z', palette.wood) +
    rounded('M-17-20H11V-15Q4-15 6-8H-6Q-4-15-17-20Z', palette.iron) +
    line(
      [
        [-7, -21],
        [6, -21],
      ],
      palette.fire,
      2.4,
    ),
  shadow: footShadow(10),
});

/**
 * Only the body of the occupant is used; the cage supplies the shadow. Bars stand on the two near
 * sides alone and follow the occupant, so they cross in front of it.
 */
export const cage = (inside: Piece): Piece => {
  const bars = (from: [number, number], to: [number, number]) =>
    repeat(6, (index) => {
      // Dividing by 5 puts the first and last of six bars exactly on the ends: from -15 to 15,
      // index 2 gives -3.
      const [x, y] = [from[0] + ((to[0] - from[0]) * index) / 5, from[1] + ((to[1] - from[1]) * index) / 5];
      return beam(iso(x, y), iso(x, y, 36), palette.wood, 1.4);
    });
  return {
    body:
      box(32, 32, 3, palette.wood).body +
      inside.body +
      bars([-15, 15], [15, 15]) +
      bars([15, -15], [15, 15]) +
      raised(36, box(34, 34, 3, palette.wood)).body,
    shadow: blockShadow(32, 32, 36),
  };
};

/** A ceremonial gateway across a road that runs to the front. */
export function archway(color: string, span = 64): Piece {
  const post = (x: number) =>
    at(x, 0, stack(box(9, 9, 8, palette.stone), { body: beam([0, -8], [0, -58], palette.lacquer, 5) }));
  // The beam reaches 6 past both posts: a span of 64 gives x from -38 to 38.
  const lintel = onFront(
    0,
    rect(-span / 2 - 6, -60, span + 12, 14, '#2c7f80', outlined(palette.ink, 0.6)) +
      rect(-12, -57, 24, 10, '#23405e', outlined(palette.gold, 1.3)),
  );
  // The shadow must follow the spread, or the one from stack would replace it.
  return {
    ...stack(post(-span / 2), post(span / 2), {
      body: lintel + moved([0, -63], roof({ width: span + 26, depth: 22, rise: 13, color })),
    }),
    shadow: blockShadow(span, 8, 60),
  };
}
