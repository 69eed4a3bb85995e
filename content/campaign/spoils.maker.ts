/*
 * Draws two campaign pictures, a defended skyline at dusk and an open treasure chest, and hands
 * both to the pipeline at once. Each drawing is one string of SVG parts put together in order, so
 * a later part covers an earlier one.
 */
import { type Frame, moved, svgDocument } from '../art/svg';
import { icon } from '../icons/icon';
import { coin, gem, ingot } from '../icons/wealth';
import { bothSides, box, oval } from '../paint/curves';
import { cord, curl, flat, haze, hue, jewel, metal, placed, solid, sparkle } from '../paint/paint';
import { maker } from '../pipeline/maker';
import { join } from '../pipeline/svg';
import { rampart, storeys } from '../title/skyline';
import { host, twilight } from '../title/twilight';

/**
 * Centred on x = 0: the host is given the same limits, -470 to 470, so a change of width must be
 * made in both places.
 */
const GARRISON: Frame = { left: -470, top: 0, width: 940, height: 590 };
const FOE = '#3d70a6';
const WALLS = '#1b2032';

const garrison = () =>
  twilight(GARRISON, { zenith: '#111626', glow: '#5c6c92', horizon: 250, sun: [0, 130] }) +
  moved([0, 290], rampart(480, 70, WALLS) + moved([0, -70], storeys(2, 110, WALLS))) +
  host(-470, 470, 226, 0.5, WALLS, FOE);

const LID = 'M-46 -4L-52 -40Q0 -62 52 -40L46 -4Z';

/**
 * The lid and glow come first, then the treasure, and the front of the chest last, so that it
 * hides the feet of the heap. The coins sag towards the sides: x = 0 lies at y = -2, x = 34 at
 * about 3.7.
 */
const openChest = () =>
  join(
    solid(LID, hue.red, flat('M-39 -4L-44 -35Q0 -53 44 -35L39 -4Z', hue.wine)),
    cord(LID, hue.gold, 3.4),
    haze(0, -8, 56, 46, '#ffe9a0'),
    [-34, -18, 0, 18, 34].map((x) => placed(x, -2 + Math.abs(x) / 6, 0.22, coin(hue.gold), x)),
    placed(-20, -8, 0.34, ingot(hue.gold), -14),
    placed(22, -7, 0.32, ingot(hue.silver), 12),
    placed(0, -16, 0.4, ingot(hue.gold)),
    placed(-36, 0, 0.17, gem(hue.jade)),
    placed(8, 2, 0.18, gem(hue.red)),
    solid(box(-52, 6, 104, 46), hue.red, curl(-24, 32, hue.gold, 0.9), curl(24, 32, hue.gold, 0.9)),
    bothSides((side) => cord(side('M44 8L44 50'), hue.gold, 6)),
    cord('M-52 7L52 7M-52 51L52 51', hue.gold, 4),
    metal(oval(0, 20, 12), hue.gold),
    jewel(0, 20, 4.5, hue.jade),
    sparkle(-28, -26, 9),
    sparkle(30, -30, 7),
  );

/** What stands behind a target's defenders, and the chest from which a chapter's prizes fly. */
export default maker(async (out) => {
  await Promise.all([
    out.picture('campaign/garrison', svgDocument(GARRISON, garrison()), { quality: 88 }),
    out.picture('campaign/chest_open', icon(openChest(), 420)),
  ]);
});
