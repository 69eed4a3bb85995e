/*
 * Paints the near layers of the title picture: the fortress on its cliff, and the army on the
 * hills before it. Buildings and figures come from the skyline helpers, which draw around an
 * origin at their foot, and are moved and scaled into place here. Nothing is sorted by depth, so
 * the order of the strings decides what hides what, and the land is often painted after the things
 * on it to cover their feet.
 */
import { winding } from '../art/land';
import { mist } from '../art/nature';
import { mix } from '../art/palette';
import {
  circle,
  line,
  linearGradient,
  moved,
  type Point,
  polygon,
  rect,
  repeat,
  shape,
  spread,
  stroke,
  wash,
} from '../art/svg';
import { CRIMSON, HAZE, NIGHT, rng, rough, WIDTH } from './dusk';
import { rampart, rider, spearman, storeys, streamer } from './skyline';

/** Land under a roughened line through the points. */
function bluff(points: Point[], fill: string): string {
  const edge = points.slice(1).flatMap(([toX, toY], index) => {
    const [x, y] = points[index] ?? [toX, toY];
    // The noise depends on the position alone, so the end of one segment and the start of the next
    // are shifted alike and the edge has no gap.
    return spread(0, 1, 0.05).map((share): Point => {
      const [px, py] = [x + (toX - x) * share, y + (toY - y) * share];
      return [px + (rough(px / 40, py / 30) - 0.5) * 34, py + (rough(py / 50, px / 60) - 0.5) * 22];
    });
  });
  // The side from the last point back to the first is left straight. The callers put it outside
  // the picture, for example at x 1960 where the width is 1920.
  return polygon(edge, fill);
}

/** Ledges that catch the sun, and the torch-lit road up to the gate. */
function cliffFace(): string {
  const ledges = repeat(70, () => {
    // The left limit below follows the slanting side of the cliff: it is 1160 at y 700 and 1034 at
    // y 880.
    const y = rng.range(700, 880);
    const facet = polygon(
      [
        [0, 0],
        [rng.range(30, 70), rng.range(-8, 4)],
        [rng.range(4, 24), rng.range(12, 26)],
        [-rng.range(6, 16), rng.range(30, 64)],
      ],
      HAZE,
      { opacity: rng.range(0.03, 0.09) },
    );
    return moved([rng.range(1160 - (y - 700) * 0.7, WIDTH), y], facet);
  });
  const road = winding(
    [
      [1550, 692],
      [1530, 725],
      [1330, 750],
      [1300, 785],
      [1640, 815],
      [1660, 860],
      [1380, 905],
    ],
    30,
  );
  // Every second point of the road gets a tiny spearman with a glow at his side. They are joined
  // on after the road so that they stand on it.
  const torches = road
    .filter((_, index) => index % 2 === 0)
    .map((place) => moved(place, spearman(NIGHT), 0.3) + moved(place, circle([5, -24], 15, wash.glow)));
  return ledges + line(road, '#5c4547', 13) + torches.join('');
}

export function fortress(): string {
  const stone = '#332a38';
  const gateway =
    circle([0, -30], 90, wash.glow, { opacity: 0.5 }) +
    shape('M-30 0V-52A30 30 0 0 1 30-52V0Z', '#ffbe62') +
    shape('M-30 0V-52Q-28-70-14-78V-4ZM30 0V-52Q28-70 14-78V-4Z', '#7c1d14');
  // The tower starts at the top of the wall, 128 up, and is painted first, so the battlements
  // stand in front of its base.
  const turret = (x: number) =>
    moved([x, 0], moved([0, -128], storeys(2, 40, '#231c2a'), 0.85) + rampart(52, 128, stone));
  const flags = [-235, -175, 190, 250].map((x) => moved([x, -96], streamer(110, 0.55, CRIMSON, NIGHT)));
  const keep = moved([250, -150], storeys(4, 56, '#4a3c4e') + rect(-70, 0, 140, 80, '#4a3c4e'), 0.9);
  return (
    linearGradient('cliff', [
      [0, '#2f2735'],
      [1, '#171521'],
    ]) +
    moved(
      [1550, 690],
      keep +
        flags.join('') +
        rampart(400, 92, '#3d3140') +
        turret(-340) +
        turret(350) +
        moved([0, -140], storeys(3, 108, '#231c2a')) +
        rampart(140, 140, stone) +
        gateway,
    ) +
    bluff(
      [
        [1960, 680],
        [1500, 684],
        [1120, 682],
        [1090, 760],
        [1030, 800],
        [1010, 860],
        [900, 900],
        [1300, 930],
        [1960, 960],
      ],
      'url(#cliff)',
    ) +
    cliffFace() +
    moved([1400, 900], mist(3, 1400, 150, 0.1))
  );
}

export function army(): string {
  // The spacing shrinks with the men: 13.75 apart at size 0.55, but 28.75 at 1.15. The fourth man
  // and every eighth after him also carry a banner, its cloth tinted towards the colour of the
  // file to suit the distance.
  const file = (from: number, to: number, groundAt: (x: number) => number, size: number, color: string) =>
    spread(from, to, 25 * size)
      .map((x, index) =>
        moved(
          [x + rng.range(-6, 6), groundAt(x) + rng.range(0, 8)],
          spearman(color) + (index % 8 === 3 ? streamer(190, 0.8, mix(CRIMSON, color, 0.35), color) : ''),
          size * rng.range(0.92, 1.08),
        ),
      )
      .join('');
  // Each file comes before the bluff that it stands on, and its ground line runs slightly below
  // the edge of that bluff. At x 1200 the far file has its feet at 1010 - 22.4 = 987.6 while the
  // edge passes through 980, so the uneven feet sink behind the land. The rider comes after the
  // near bluff and is seen whole.
  return [
    file(560, 1900, (x) => 1010 - (x - 560) * 0.035, 0.55, '#231c2a'),
    bluff(
      [
        [400, 1100],
        [520, 1004],
        [1200, 980],
        [1960, 952],
        [1960, 1120],
      ],
      '#1b1722',
    ),
    file(0, 300, (x) => 850 - x * 0.03, 1.15, '#1c1620'),
    moved([250, 850], streamer(430, 2.1, CRIMSON, NIGHT)),
    bluff(
      [
        [-40, 850],
        [250, 832],
        [540, 826],
        [580, 870],
        [520, 930],
        [640, 1010],
        [900, 1070],
        [900, 1120],
        [-40, 1120],
      ],
      NIGHT,
    ),
    moved([430, 834], rider(NIGHT, CRIMSON), 1.3),
    stroke(
      repeat(90, () => `M${rng.range(0, 540)} 850q2-18 ${rng.range(-18, 4)} ${-rng.range(18, 40)}`),
      NIGHT,
      1.8,
    ),
  ].join('');
}
