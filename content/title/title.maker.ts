import { noise, winding } from '../art/land';
import { mist } from '../art/nature';
import { mix } from '../art/palette';
import {
  circle,
  ellipse,
  group,
  line,
  linearGradient,
  moved,
  type Point,
  polygon,
  radialGradient,
  rect,
  repeat,
  shape,
  spread,
  stroke,
  svgDocument,
  wash,
} from '../art/svg';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';
import { rampart, rider, spearman, storeys, streamer } from './skyline';

const [WIDTH, HEIGHT] = [1920, 1080];
const SUN: Point = [800, 500];
const HORIZON = 690;
const HAZE = '#f6cf9c';
const NIGHT = '#120e16';
const CRIMSON = '#b3261a';

const rng = random('title');
const rough = noise('ridges', 5);

function sky(): string {
  const streak = (color: string, top: number, bottom: number) =>
    repeat(26, () =>
      ellipse([rng.range(0, WIDTH), rng.range(top, bottom)], rng.range(160, 420), rng.range(7, 24), `url(#${color})`),
    );
  return [
    linearGradient('sky', [
      [0, '#1f2c48'],
      [0.26, '#5d5670'],
      [0.5, '#d08a6c'],
      [0.72, '#fac47e'],
      [1, '#ffe6b0'],
    ]),
    radialGradient('rose', [
      [0, '#ffc596', 0.55],
      [1, '#ffb48a', 0],
    ]),
    radialGradient('slate', [
      [0, '#2b2c4a', 0.45],
      [1, '#2b2c4a', 0],
    ]),
    rect(0, 0, WIDTH, HORIZON + 10, 'url(#sky)'),
    streak('slate', 20, 260),
    ellipse(SUN, 760, 480, wash.glow, { opacity: 0.7 }),
    circle(SUN, 170, wash.mist, { opacity: 0.6 }),
    circle(SUN, 92, '#fff4d0'),
    streak('rose', 150, 520),
  ].join('');
}

/** A range whose ink is dark at the crest and thins into mist; each summit is its x, height and half width. */
function range(id: number, foot: number, color: string, summits: [number, number, number][]): string {
  const heightAt = (x: number) =>
    Math.max(...summits.map(([centre, height, half]) => height * Math.exp(-(Math.abs((x - centre) / half) ** 1.9)))) *
    (0.72 + rough(x / 95, id * 5) * 0.56);
  const crest = spread(-10, WIDTH + 10, 4).map((x): Point => [x, foot - heightAt(x)]);
  const folds = crest
    .filter(([, y]) => foot - y > 70 && rng.chance(0.2))
    .map(([x, y]) => {
      const lean = (heightAt(x - 30) - heightAt(x + 30)) / 130;
      const fold = spread(4, (foot - y) * rng.range(0.25, 0.7), 9).map(
        (down): Point => [
          x + lean * down * 0.4 + (rough(x, down / 40) - 0.5) * 26 * Math.min(1, down / 30),
          y + down + 6,
        ],
      );
      const facesSun = lean * (SUN[0] - x) > 0;
      return line(fold, facesSun ? HAZE : NIGHT, rng.range(1.5, 7), { opacity: rng.range(0.04, 0.11) });
    });
  return (
    linearGradient(`range${id}`, [
      [0, color],
      [0.5, mix(color, HAZE, 0.16)],
      [0.88, mix(color, HAZE, 0.6)],
      [1, HAZE, 0],
    ]) +
    polygon([...crest, [WIDTH + 10, foot + 24], [-10, foot + 24]], `url(#range${id})`) +
    folds.join('')
  );
}

function river(): string {
  const glints = repeat(190, () => {
    const down = rng.next() ** 1.4;
    return ellipse(
      [SUN[0] + rng.range(-1, 1) * rng.next() * (90 + down * 330), HORIZON + 20 + down * 340],
      rng.range(10, 34 + down * 50),
      0.8 + down * 1.4,
      '#fff0c0',
      { opacity: rng.range(0.25, 0.8) },
    );
  });
  return (
    linearGradient('river', [
      [0, '#fbd9a0'],
      [0.3, '#d69a76'],
      [0.65, '#62566a'],
      [1, '#232a40'],
    ]) +
    rect(0, HORIZON - 10, WIDTH, HEIGHT - HORIZON + 10, 'url(#river)') +
    ellipse([SUN[0], 790], 260, 220, wash.glow, { opacity: 0.55 }) +
    glints
  );
}

function junk(place: Point, size: number): string {
  const color = mix('#8a6668', '#2c2230', size);
  const sail =
    shape('M-20-14L-24-74L14-90Q28-50 22-14Z', mix(color, CRIMSON, 0.4)) +
    stroke('M-22-30H23M-23-46L23-50M-23-60L20-70M0-8V-98', color, 1.6);
  return moved(
    place,
    ellipse([0, 9], 54, 6, color, { opacity: 0.3 }) +
      sail +
      shape('M-56-20L-34-16L-30-9H36L58-17Q46 4 30 5H-38Z', color),
    size,
  );
}

/** Land under a roughened line through the points. */
function bluff(points: Point[], fill: string): string {
  const edge = points.slice(1).flatMap(([toX, toY], index) => {
    const [x, y] = points[index] ?? [toX, toY];
    return spread(0, 1, 0.05).map((share): Point => {
      const [px, py] = [x + (toX - x) * share, y + (toY - y) * share];
      return [px + (rough(px / 40, py / 30) - 0.5) * 34, py + (rough(py / 50, px / 60) - 0.5) * 22];
    });
  });
  return polygon(edge, fill);
}

/** Ledges that catch the sun, and the torch-lit road up to the gate. */
function cliffFace(): string {
  const ledges = repeat(70, () => {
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
  const torches = road
    .filter((_, index) => index % 2 === 0)
    .map((place) => moved(place, spearman(NIGHT), 0.3) + moved(place, circle([5, -24], 15, wash.glow)));
  return ledges + line(road, '#5c4547', 13) + torches.join('');
}

function fortress(): string {
  const stone = '#332a38';
  const gateway =
    circle([0, -30], 90, wash.glow, { opacity: 0.5 }) +
    shape('M-30 0V-52A30 30 0 0 1 30-52V0Z', '#ffbe62') +
    shape('M-30 0V-52Q-28-70-14-78V-4ZM30 0V-52Q28-70 14-78V-4Z', '#7c1d14');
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

function army(): string {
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

const geese = () =>
  repeat(9, (index) =>
    moved(
      [960 + index * 26, 345 + Math.abs(index - 3) * 15 + rng.range(-4, 4)],
      shape('M-13-5Q-5-7 0-1Q5-9 14-8Q5-4 0 3Q-5-3-13-5Z', '#43333f'),
      rng.range(0.7, 1.1),
    ),
  );

export default maker(async (out) => {
  const picture = [
    sky(),
    river(),
    range(1, HORIZON - 20, '#b98d88', [
      [120, 300, 170],
      [420, 230, 130],
      [640, 130, 120],
      [900, 100, 150],
      [1140, 220, 120],
      [1420, 330, 160],
      [1800, 380, 190],
    ]),
    range(2, HORIZON, '#7d6c80', [
      [-10, 400, 120],
      [270, 330, 100],
      [530, 170, 90],
      [1060, 120, 90],
      [1300, 280, 100],
      [1680, 400, 130],
    ]),
    moved([500, 640], mist(1, 1500, 150, 0.22)),
    range(3, HORIZON + 50, '#434660', [
      [90, 480, 105],
      [330, 220, 100],
      [520, 80, 110],
      [1220, 150, 110],
      [1900, 560, 140],
    ]),
    geese(),
    group({}, junk([900, 738], 0.4), junk([690, 760], 0.55), junk([800, 850], 0.95)),
    fortress(),
    army(),
    radialGradient('vignette', [
      [0.6, NIGHT, 0],
      [1, NIGHT, 0.5],
    ]),
    ellipse([WIDTH / 2, HEIGHT / 2], WIDTH * 0.72, HEIGHT * 0.74, 'url(#vignette)'),
  ];
  await out.picture('scene/title', svgDocument({ left: 0, top: 0, width: WIDTH, height: HEIGHT }, picture.join('')), {
    quality: 90,
  });
});
