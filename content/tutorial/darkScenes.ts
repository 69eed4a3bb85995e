/*
 * Paints the tutorial's dark backdrops: the sleeping town, the burning town with the rebels before
 * it, the ruins and the camp. Each scene is a list of SVG strings from far to near, built from the
 * landscape helpers and the title's silhouettes. Chance comes from the dice passed in, and every
 * draw moves them on, so the order of the calls is part of the picture. Strips of ground laid
 * between the layers hide the feet of what stands behind them.
 */
import { paint } from '../art/iso';
import { embers, ground, INK, orb, plume, ranges, sky, stars, WIDTH } from '../art/landscape';
import { mist } from '../art/nature';
import { campfire, flame, tent } from '../art/props';
import { circle, ellipse, mirrored, moved, type Point, rect, shape, spread, stroke, wash } from '../art/svg';
import type { Random } from '../pipeline/random';
import { rampart, rider, spearman, storeys, streamer } from '../title/skyline';

const CRIMSON = '#b3261a';
const TURBAN = '#d9a520';

function town(place: Point, size: number, stone: string): string {
  const turret = (x: number) => moved([x, 0], moved([0, -120], storeys(2, 38, INK), 0.85) + rampart(50, 120, stone));
  const gatehouse = moved([0, -136], storeys(2, 110, INK)) + rampart(140, 136, stone);
  const gateway = shape('M-30 0V-52A30 30 0 0 1 30-52V0Z', '#ffbe62');
  // The gateway comes last to lie on the gatehouse wall. Everything is built around the middle of
  // the foot of the wall, and the size is applied to the whole, so at 1.45 the side turrets stand
  // 580 from the centre.
  return moved(place, rampart(440, 88, stone) + turret(-400) + turret(400) + gatehouse + gateway, size);
}

function file(dice: Random, [from, to]: Point, y: number, size: number, color: string, cloth: string): string {
  // The fifth man is the first with a banner, then every ninth after him.
  const man = (index: number) => spearman(color) + (index % 9 === 4 ? streamer(180, 0.8, cloth, color) : '');
  // The gap between the men grows with them, from 16.2 at size 0.6 to 51.3 at size 1.9. The
  // sideways jitter does not, so small files look more crowded and uneven than large ones.
  return spread(from, to, 27 * size)
    .map((x, index) => moved([x + dice.range(-8, 8), y + dice.range(0, 12)], man(index), size * dice.range(0.9, 1.1)))
    .join('');
}

const nightSky = (dice: Random, moon: Point) =>
  sky(dice, ['#0c1228', '#1c2c52', '#4d6088'], '#8296c0') + stars(dice) + orb(moon, 62, wash.mist);

/** The freed town asleep under the moon. */
export const night = (dice: Random) =>
  nightSky(dice, [1840, 220]) +
  ranges(1, 780, '#141c36', '#4d6088') +
  ground(830, '#1a2340', INK) +
  town([1560, 880], 0.9, '#202742') +
  moved([1200, 900], mist(4, WIDTH, 130, 0.1)) +
  ground(980, '#10121f', INK) +
  moved([560, 985], rider(INK, CRIMSON), 0.9);

/** The town in flames. */
export function war(dice: Random): string {
  const fire = (x: number, y: number, size: number) => moved([x, y], flame(dice.next()), size * dice.range(0.6, 1.2));
  // The row of great fires goes in before the ground and the town, and so burns behind them. The
  // four smaller ones come after the town and sit on its towers: the side turrets stand at 1500 -
  // 580 = 920 and 2080, with their walls ending at 780 - 174 = 606, close to the fires' 600.
  return [
    sky(dice, ['#1a0d14', '#5a1a18', '#c4481e', '#ffab4a'], '#1c0e10'),
    ranges(5, 740, '#2c1216', '#d8662c'),
    ellipse([1500, 600], 900, 420, wash.glow, { opacity: 0.8 }),
    ...spread(1000, 2000, 250).map((x) => plume(dice, [x, 560], 1.15, 0.3)),
    ...spread(900, 2100, 48).map((x) => fire(x, 670, 8)),
    ground(770, '#4a1c16', INK),
    town([1500, 780], 1.45, '#2e1619'),
    ...[905, 1380, 1640, 2100].map((x) => fire(x, 600, 3.4)),
    embers(dice, 260),
  ].join('');
}

/** The rebels before it, on a transparent ground. */
export const troops = (dice: Random) =>
  file(dice, [300, 2000], 810, 0.6, '#2a1215', '#a87818') +
  file(dice, [0, WIDTH], 900, 1.05, '#1b0e12', TURBAN) +
  ground(930, '#150c10', INK) +
  file(dice, [0, 480], 950, 1.9, INK, TURBAN) +
  moved([800, 930], rider(INK, TURBAN), 1.9);

function burntHouse(dice: Random, color: string): string {
  // Some corners of the broken wall are drawn by lot, so each house has its own jagged top, while
  // its foot stays flat on y 0.
  const walls = shape(
    `M-90 0V-70L-60-${dice.int(76, 100)}L-48-52L-20-60L-12-24L30-34L52-${dice.int(50, 90)}L90-64V0Z`,
    color,
  );
  const beams = stroke(`M-84-60V-128L10-178L${dice.int(40, 90)}-140M-100-122H-6M84-50V-116M-30-10L56-112`, color, 8);
  // The beams go behind the walls, which hide their lower ends and leave the charred tips standing
  // out above.
  return (
    beams + walls + rect(-74, -50, 18, 22, '#d98a4a', { opacity: 0.7 }) + moved([14, -24], flame(dice.next()), 1.1)
  );
}

/**
 * Drawn walking to the right, with either a bundle on the back or a staff in front.
 */
const fugitive = (dice: Random) =>
  shape('M-11 0L-7-34Q-6-48 3-50L9-44L18-30L15-27L8-35L10 0H4L0-16L-4 0Z', INK) +
  circle([7, -55], 6.5, INK) +
  (dice.chance(0.6) ? ellipse([-11, -42], 11, 9, INK) : stroke('M18-40L22 0', INK, 2));

/** The morning after: villagers follow one banner into the hills. */
export function ruins(dice: Random): string {
  // Houses stand 210 apart at size 0.7 and 405 apart at 1.35, before each is shifted by up to 50.
  const houses = (y: number, size: number, color: string) =>
    spread(120, 1300, 300 * size).map((x) => {
      const place: Point = [x + dice.range(-50, 50), y];
      const house = burntHouse(dice, color);
      // The smoke comes first and rises behind the house. Both use the same place, so they stay
      // together when the house is shifted, and only the house is mirrored.
      return plume(dice, place, size, 0.12) + moved(place, dice.chance(0.5) ? mirrored(house) : house, size);
    });
  const fugitives = spread(1080, 1880, 40).map((x) =>
    moved([x + dice.range(-12, 12), 806], fugitive(dice), dice.range(0.9, 1.6)),
  );
  // The near ground follows the near houses to cover their feet, and the fugitives come after it
  // to walk in front. The banner bearer is at x 1980, ahead of all the rest, who start from 1880
  // at most and stray by no more than 12.
  return [
    sky(dice, ['#39404f', '#7b7480', '#d9ae8c', '#f4d9ac'], '#40404c'),
    orb([1900, 400], 70, wash.glow),
    ranges(9, 690, '#4c4c5e', '#dcbc9c'),
    ground(720, '#a48c7c', '#4c4044'),
    ...houses(720, 0.7, '#54484e'),
    ...houses(806, 1.35, '#241c24'),
    ground(808, '#1e1820', INK),
    ...fugitives,
    moved([1980, 806], fugitive(dice) + moved([18, -20], streamer(150, 0.9, CRIMSON, INK)), 1.8),
    embers(dice, 40),
  ].join('');
}

/** The volunteers' camp in the hills. */
export function camp(dice: Random): string {
  const tents = (y: number, size: number, cloth: string, places: number[]) =>
    places.map((x) => moved([x, y + dice.range(-12, 12)], paint(tent(cloth, '#7c1d14')), size));
  // Each stake is 14 wide and they come every 17, which leaves narrow gaps. Their feet are at 660,
  // where the ground painted next begins.
  const stakes = spread(0, WIDTH, 17).map((x) => shape(`M${x} 660v-${dice.int(44, 56)}l7-14l7 14V660Z`, '#1b1d30'));
  const fire = (place: Point, size: number) =>
    ellipse(place, 110 * size, 50 * size, wash.glow, { opacity: 0.45 }) + moved(place, paint(campfire()), size);
  // There is no sorting by depth, so a new tent or fire has to be put into the list at the point
  // where it should cover its neighbours.
  return [
    nightSky(dice, [1560, 170]),
    ranges(13, 600, '#141c36', '#4d6088'),
    ...stakes,
    ground(660, '#2a2a3c', '#1a1418'),
    ...tents(670, 2.2, '#6f7088', [360, 640, 900, 1500, 1760, 2040]),
    ...[990, 1450].map((x) => moved([x, 720], streamer(400, 1.6, CRIMSON, INK))),
    ...tents(700, 5, '#d9b48a', [1210]),
    ...tents(810, 4.2, '#a8907c', [480, 1950]),
    fire([820, 740], 2.6),
    fire([1620, 750], 2.6),
    ...[1020, 1400].map((x) => moved([x, 770], spearman(INK), 1.8)),
    fire([1210, 930], 4.5),
    embers(dice, 50),
  ].join('');
}
