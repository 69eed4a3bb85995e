/*
 * Composes the map picture of each field kind as an SVG fragment. An entry, directly or through
 * `mine`, hands `site` a ground string and pieces placed with `at` around the scene's centre;
 * `site` arranges them, paints them over the ground and shrinks the result. Entries are functions,
 * so nothing is composed until one is called. The seeds are literals, so a kind's layout is fixed
 * and changes only by editing its numbers.
 */
import { bastion, palisade, watchtower } from '../art/fortification';
import { cottage, hall, pavilion, terrace } from '../art/hall';
import { arrange, at, beam, onGround, type Piece, paint } from '../art/iso';
import { rock, tree } from '../art/nature';
import { lit, palette, shaded } from '../art/palette';
import { horse, person } from '../art/people';
import {
  banner,
  brazier,
  campfire,
  cart,
  cauldron,
  haystack,
  logs,
  rounded,
  smoke,
  stall,
  stores,
  tent,
  well,
} from '../art/props';
import { moved, shape } from '../art/svg';
import { clearing, furrows } from '../art/yard';

/**
 * Shrinks the finished scene, so positions and sizes in the entries are in units before shrinking:
 * 100 there comes out as 72.
 */
const SCALE = 0.72;
const YELLOW = '#f0c52e';
/**
 * One string, built on loading and shared by several entries. Plots are appended after it, because
 * what comes later in SVG is painted on top.
 */
const TRODDEN = clearing(100, '#bba874');

const site = (ground: string, ...pieces: Piece[]) => moved([0, 0], paint(arrange(...pieces), onGround(ground)), SCALE);
const worker = (robe: string) => person({ robe, hat: 'straw', tool: 'hammer' });
const rebel = () => person({ robe: '#a98a48', hat: 'scarf', sash: YELLOW, tool: 'spear' });

/**
 * Drawn around a ground point at 0,0 with negative y upward. The roof comes last because its
 * eaves, which dip to about -25 in the middle, must cover the wall's flat top at -36. The haystack
 * lends its shadow.
 */
const silo = (): Piece => ({
  body:
    rounded('M-24-36V0Q0 16 24 0V-36Z', palette.mud) +
    shape('M-12 6V-16H0V8Z', palette.ink) +
    rounded('M0-72Q14-48 33-35Q0-16-33-35Q-14-48 0-72Z', palette.thatch),
  shadow: haystack().shadow,
});

function mine(stone: string, ore: string): string {
  const adit: Piece = {
    body:
      shape('M-17 2V-32L17-24V12Z', '#1e1512') +
      beam([-17, 2], [-17, -33], palette.timber, 4) +
      beam([17, 12], [17, -25], palette.timber, 4) +
      beam([-22, -35], [22, -24], palette.timber, 5),
  };
  // Uses the given seed and the next one, so calls step by two: 4 and 5, then 6 and 7. The cart's
  // load takes 8.
  const heap = (seed: number) => arrange(rock(seed, ore), at(14, 16, rock(seed + 1, lit(ore)), 0.7));
  return site(
    clearing(100, shaded(palette.earth, 0.1)),
    at(-62, -12, rock(1, stone), 2.3),
    at(-24, -34, rock(2, stone), 3.6),
    at(34, -52, rock(3, stone), 2.2),
    at(-8, 8, adit),
    at(62, 6, heap(4), 0.95),
    at(-48, 56, heap(6), 0.8),
    at(28, 62, cart(at(0, 0, rock(8, ore), 0.7))),
    at(72, 52, worker('#6d6a78')),
  );
}

/**
 * A square of walls with a gate in front. Each front run is 0.76 of `half` long and centred 0.62
 * from the middle, so it spans 0.24 to 1: at 76, two runs of about 58 leave a gap of about 36,
 * where the entries post a guard. The depths replace whatever `at` set: back and left walls
 * lowest, right and front highest, so that pieces inside fall between them.
 */
const stockade = (half: number) => [
  { ...at(0, -half, palisade('x', 2 * half)), depth: -999 },
  { ...at(-half, 0, palisade('y', 2 * half)), depth: -999 },
  { ...at(half, 0, palisade('y', 2 * half)), depth: 998 },
  { ...at(half * 0.62, half, palisade('x', half * 0.76)), depth: 999 },
  { ...at(-half * 0.62, half, palisade('x', half * 0.76)), depth: 999 },
];

/** By field kind. */
export const FIELD_PICTURES: Readonly<Record<number, () => string>> = {
  // The three plots leave strips six units wide, x 10 to 16 and y 0 to 6, as paths; the worker
  // stands on the first. The cottage and haystack fill the quarter without a plot, so enlarging a
  // plot can run it under them.
  1: () =>
    site(
      furrows(-85, -10, 95, 95, palette.soil, palette.wheat) +
        furrows(16, -85, 70, 85, palette.soil, '#9ccb4d') +
        furrows(16, 6, 70, 79, palette.soil, palette.wheat),
      at(-40, -52, cottage(54, 38, palette.thatch)),
      at(-84, -28, haystack()),
      at(12, 40, worker('#5b7ea8')),
    ),
  2: () =>
    site(
      TRODDEN +
        furrows(-10, 44, 100, 50, palette.soil, palette.wheat) +
        furrows(52, -80, 44, 118, palette.soil, palette.wheat),
      at(-44, -20, silo(), 1.15),
      at(22, -48, silo(), 1.15),
      at(20, 20, silo()),
      at(-50, 50, cart(stores())),
    ),
  3: () =>
    site(
      TRODDEN,
      at(-70, -30, tree('fir')),
      at(-40, -70, tree('fir', 1), 1.15),
      at(10, -80, tree('fir', 2)),
      at(0, -10, pavilion(52, 40, palette.thatch, logs(), palette.wood)),
      at(-34, 56, logs(), 1.5),
      at(62, 10, logs(), 1.5),
      at(40, 60, person({ robe: '#7d5a3a', hat: 'straw', tool: 'axe' })),
    ),
  4: () =>
    site(
      clearing(104, '#6f9248'),
      at(-72, -40, tree('fir'), 1.3),
      at(-24, -72, tree('pine'), 1.3),
      at(40, -66, tree('fir', 1), 1.25),
      at(-10, -8, tree('fir', 2), 1.45),
      at(-66, 34, tree('pine', 1), 1.1),
      at(62, 0, tree('fir', 3), 1.1),
      at(30, 60, logs(), 1.3),
    ),
  5: () =>
    site(
      TRODDEN,
      at(-54, -26, rock(1, palette.stone), 2.8),
      at(6, -60, rock(5, palette.stone), 2.4),
      at(8, 4, tent('#e8d088', YELLOW)),
      at(64, -26, banner(YELLOW, 90)),
      at(-30, 58, rebel(), 1.1),
    ),
  6: () =>
    site(
      clearing(112, '#a39468'),
      ...stockade(76),
      at(-66, -66, rock(3), 2.6),
      at(-6, -16, hall({ width: 74, depth: 50, roof: palette.blackTile, pillar: palette.wood, wall: palette.mud })),
      at(60, -54, watchtower(palette.blackTile)),
      at(-58, 56, banner(YELLOW, 100)),
      at(0, 78, rebel()),
    ),
  7: () =>
    site(
      TRODDEN,
      at(-38, -16, tent('#e8d088', YELLOW), 1.15),
      at(34, -38, tent('#e8d088', YELLOW)),
      at(-30, -70, banner(YELLOW, 100)),
      at(26, 30, campfire()),
      at(-20, 56, rebel(), 1.1),
      at(68, 22, rebel(), 1.1),
    ),
  8: () =>
    site(
      clearing(118, '#bba874'),
      ...stockade(84),
      at(-60, -60, watchtower()),
      at(6, -14, tent(YELLOW, palette.lacquer), 1.5),
      at(-48, 42, tent('#e8d088', YELLOW), 0.8),
      at(62, -56, banner(YELLOW, 110)),
      at(-70, 70, banner(YELLOW, 96)),
      at(0, 84, rebel()),
    ),
  // Keys are the `type` values of FIELD_KINDS, not positions, and those rows have no 9 either.
  10: () =>
    site(
      TRODDEN,
      at(-56, -56, tree('willow')),
      at(20, -52, cottage(58, 38)),
      at(-52, 14, cottage(40, 56, palette.thatch)),
      at(48, 26, cottage(48, 34, palette.thatch)),
      at(-4, 62, well()),
    ),
  11: () =>
    site(
      TRODDEN,
      at(-30, -46, stall(palette.lacquer), 1.2),
      at(44, -40, tent(palette.paper, palette.jadeTile)),
      at(-54, 34, horse()),
      at(2, 40, cart(stores()), 1.25),
      at(66, 24, person({ robe: '#7b4aa0' })),
      at(-76, -14, banner(palette.jadeTile, 84)),
    ),
  // Mines share one layout and its seeds, so only the two colours, cliff first and ore second,
  // tell them apart.
  12: () => mine('#83868c', '#4d5866'),
  13: () => mine('#8c97a3', '#e8eef5'),
  14: () => mine('#6b6270', '#2b2438'),
  15: () =>
    site(
      clearing(90, '#bba874'),
      at(-10, -10, bastion(70, 70, 84, arrange(brazier(), { body: moved([0, -24], smoke('#6d6670')) }))),
      at(66, -24, tent(), 0.8),
      at(-56, 50, banner(palette.lacquer, 84)),
      at(20, 62, rebel()),
    ),
  16: () =>
    site(
      clearing(96, '#c2bf9c'),
      at(-80, -10, tree('pine')),
      at(
        0,
        -14,
        terrace(96, 96, 12, hall({ width: 52, depth: 52, height: 34, roof: palette.jadeTile, storeys: 2 }), 30),
      ),
      at(70, -56, tree('ginkgo'), 0.9),
      at(0, 72, cauldron()),
    ),
  17: () => mine('#a8905c', '#ffd23a'),
};
