/*
 * Fills the land around the buildings with mountains, trees, bushes and rocks. Both functions
 * think in picture coordinates, where an even spread looks even, and turn each point back to the
 * ground with unproject to measure distances and place the piece. Vegetation walks a jittered grid
 * and keeps clear of the peaks, the plan's sites and the fixtures it is given. One generator
 * serves the whole walk, so a draw added anywhere changes all the plants after it.
 */
import { at, type Piece, unproject } from '../art/iso';
import { noise } from '../art/land';
import { bush, mist, mountain, rock, type TreeKind, tree } from '../art/nature';
import { type Frame, moved, type Point, spread } from '../art/svg';
import { random } from '../pipeline/random';
import { fromSites, fromTown, fromWater, room } from './plan';
import type { Fixture } from './town';

/** The foot of each peak in the picture, its width and its height. */
const PEAKS = [
  [-1900, -1480, 900, 480],
  [-1300, -1540, 900, 420],
  [-760, -1480, 960, 470],
  [-230, -1600, 700, 330],
  [-1050, -1260, 640, 330],
  [1000, -1570, 800, 380],
  [1560, -1480, 900, 480],
  [1950, -1240, 820, 470],
  [1480, -1250, 520, 250],
  [-1900, 1640, 800, 380],
  [-1350, 1760, 660, 280],
  [1900, 1700, 760, 360],
  [1380, 1790, 620, 260],
] as const;

const VARIANTS = 3;
/** A crown hides what lies this far behind its trunk. */
const CROWN_REACH = 62;

/**
 * Treats a peak as a triangle that narrows towards its top. The first, 900 wide and 480 high,
 * blocks 378 to each side at its foot and 189 halfway up; above the top the limit is negative and
 * nothing matches.
 */
const onPeak = ([x, y]: Point) =>
  PEAKS.some(
    ([px, py, width, height]) =>
      y < py + height * 0.08 && Math.abs(x - px) < width * 0.42 * (1 - Math.max(0, py - y) / height),
  );

export function peaks(): Piece[] {
  return PEAKS.map(([x, y, width, height], seed) => {
    const { body } = mountain(seed, width, height);
    return at(...unproject([x, y]), {
      body: body + moved([0, -height * 0.04], mist(seed, width * 1.2, height * 0.42, 0.3)),
    });
  });
}

/** Trees, bushes and rocks wherever there is room: woods at the edges, gardens in the town, willows by the water. */
export function vegetation({ left, top, width, height }: Frame, built: Fixture[]): Piece[] {
  const rng = random('vegetation');
  const [woods, species] = [noise('woods'), noise('species', 2)];
  // The tests run in order, so water wins over town and town over the noise. A kind listed twice
  // comes up twice as often.
  const kindAt = (place: Point, wild: number): TreeKind => {
    if (fromWater(place) < 60) return rng.pick(['willow', 'willow', 'blossom'] as const);
    if (fromTown(place) < 0) return rng.pick(['blossom', 'blossom', 'pine', 'oak', 'maple', 'elm'] as const);
    const stand = species(place[0] / 420, place[1] / 420);
    if (stand < 0.3) return rng.pick(['maple', 'ginkgo', 'elm'] as const);
    if (stand > 0.72) return rng.pick(['bamboo', 'bamboo', 'blossom'] as const);
    return rng.pick(wild > 0.5 ? (['fir', 'fir', 'pine', 'oak'] as const) : (['oak', 'elm', 'oak', 'pine'] as const));
  };
  const growth = (point: Point): Piece[] => {
    const place = unproject(point);
    // 0 inside the town, rising to 1 at a distance of 520 from the sites.
    const wild = Math.min(1, (fromTown(place) < 0 ? 0 : fromSites(place)) / 520);
    // With the noise at its middle of 0.5, this is 0.2 in town and 0.7 in the far wilds.
    const thickness = (woods(point[0] / 330, point[1] / 220) - 0.5) * 2.2 + 0.2 + wild * 0.5;
    // The second chance leaves lone trees even where the woods are thin.
    const isTree = rng.chance(thickness) || rng.chance(0.16);
    if ((!isTree && !rng.chance(0.2)) || onPeak(point) || room(place) < 14) return [];
    if (built.some(({ place: [x, y], radius }) => Math.hypot(x - place[0], y - place[1]) < radius + 14)) return [];
    const seed = rng.int(1, VARIANTS);
    // Also tests the ground 62 behind the trunk on both axes, so that the crown does not cover a
    // site. A tree that fails becomes a bush or rock below.
    if (isTree && fromSites([place[0] - CROWN_REACH, place[1] - CROWN_REACH]) > 8 && fromSites(place) > 24) {
      return [at(...place, tree(kindAt(place, wild), seed), rng.range(0.85, 1.2))];
    }
    return [
      at(
        ...place,
        rng.chance(0.3) ? rock(seed) : bush(seed, rng.pick(['#4f9143', '#6fa845', '#6fa845', '#e58aa8'])),
        rng.range(0.6, 1.1),
      ),
    ];
  };
  // Rows go on 80 below the frame, since a tree rooted there still shows its crown. The shifts of
  // 26 and 18 are under half the steps of 62 and 44, so neighbours cannot swap places.
  return spread(top, top + height + 80, 44).flatMap((y) =>
    spread(left, left + width, 62).flatMap((x) => growth([x + rng.range(-26, 26), y + rng.range(-18, 18)])),
  );
}
