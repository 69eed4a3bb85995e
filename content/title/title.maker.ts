/*
 * Stacks the layers of the title picture from back to front, closes them with a dark vignette and
 * hands the finished SVG to the pipeline as one picture. The order is both the depth and the
 * sequence of the random draws, so moving a layer also changes the details of others.
 */
import { mist } from '../art/nature';
import { ellipse, group, moved, radialGradient, svgDocument } from '../art/svg';
import { maker } from '../pipeline/maker';
import { geese, junk, range, river, sky } from './distance';

import { HEIGHT, HORIZON, NIGHT, WIDTH } from './dusk';
import { army, fortress } from './foreground';

/**
 * The three ranges need different ids, because each id names a gradient. Their feet come down from
 * 670 to 740 as their colours darken, and the summits near x 800 are low to leave the sun in view.
 */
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
