/*
 * Composes the victory picture as a complete SVG document. The town is built from pieces in ground
 * coordinates and painted to a string, while the sunburst is drawn straight in SVG coordinates
 * behind it. Disc and rays share one gradient, which they refer to by its id.
 */
import { gate, tower, wall } from '../art/fortification';
import { arrange, at, paint, raised, stack } from '../art/iso';
import { palette } from '../art/palette';
import { soldier } from '../art/people';
import { banner, drum } from '../art/props';
import { circle, group, polygon, radialGradient, repeat, svgDocument, times } from '../art/svg';

const RAYS = 18;

/** The victors' banners over an open gate, against a sunburst. */
export function triumph(): string {
  const sun = radialGradient('sun', [
    [0, '#ffe9a8', 0.9],
    [1, '#ffb52e', 0],
  ]);
  const ray = (index: number) =>
    group(
      { transform: `rotate(${(index * 360) / RAYS})` },
      polygon(
        [
          [0, 0],
          [-16, -200],
          [16, -200],
        ],
        'url(#sun)',
      ),
    );
  const flag = (x: number) => raised(58, at(x, 0, banner(palette.lacquer, 120)));
  // Two rows of five: index 7 stands third in the second row, at -50 + 2 * 24 = -2 and 76 + 24 =
  // 100.
  const troops = times(10, (index) => at(-50 + (index % 5) * 24, 76 + Math.floor(index / 5) * 24, soldier()));
  const city = stack(
    at(-170, 0, tower(palette.goldTile, 1)),
    at(-104, 0, wall('x', 50)),
    flag(-104),
    at(0, 0, gate('x', { roof: palette.goldTile })),
    at(110, 0, wall('x', 50)),
    flag(110),
    at(170, 0, tower(palette.goldTile, 1)),
    arrange(...troops, at(-96, 84, drum()), at(90, 90, banner(palette.lacquer, 90))),
  );
  const glory = group({ transform: 'translate(0 -50)' }, circle([0, 0], 200, 'url(#sun)'), repeat(RAYS, ray));
  // Later strings paint over earlier ones, so the city must come last. `sun` has to be included,
  // or `url(#sun)` would find no gradient.
  return svgDocument({ left: -300, top: -260, width: 600, height: 400 }, sun + glory + paint(city), 1.7);
}
