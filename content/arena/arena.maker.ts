/*
 * Draws three arena scenes and writes each as a picture of its own. The building comes ready from
 * the home landmarks, while the other two are composed here over a twilight sky, from the far
 * background to the near figures. Both composed frames are centred on x = 0, so that mirrored
 * positions such as -305 and 305 balance.
 */
import { brazier } from '../art/props';
import { ellipse, type Frame, mirrored, moved, outlined, svgDocument } from '../art/svg';
import { arena } from '../home/landmarks';
import { maker } from '../pipeline/maker';
import { rampart, rider, storeys, streamer } from '../title/skyline';
import { host, SILHOUETTE, twilight } from '../title/twilight';

const BUILDING: Frame = { left: -250, top: -200, width: 500, height: 340 };
const LISTS: Frame = { left: -630, top: 0, width: 1260, height: 640 };
const CHAMPION: Frame = { left: -170, top: 0, width: 340, height: 780 };
const RED = '#b3261a';
const STANDS = '#241a2a';

/**
 * The crowd spans the frame's full width, from -630 to 630. The middle stand gets three storeys
 * and its neighbours two. The braziers come last because they stand nearest, at y = 626 of 640.
 */
const lists = () =>
  twilight(LISTS, { zenith: '#141c36', glow: '#c9784a', horizon: 400, sun: [0, 200] }) +
  moved([0, 450], rampart(650, 60, STANDS)) +
  [-305, 0, 305].map((x) => moved([x, 390], storeys(x === 0 ? 3 : 2, 70, STANDS))).join('') +
  ellipse([0, 590], 600, 90, '#1d1826', outlined('#a87a2a', 4)) +
  ellipse([0, 590], 420, 56, 'none', outlined('#a87a2a', 2)) +
  host(-630, 630, 490, 0.55, SILHOUETTE, RED) +
  [-305, 0, 305].map((x) => moved([x, 626], brazier().body, 2.4)).join('');

/**
 * The rider must follow the dark mound that he stands on, or it would cover his feet.
 */
const champion = () =>
  twilight(CHAMPION, { zenith: '#141c36', glow: '#f0a458', horizon: 520, sun: [0, 330] }) +
  host(-170, 170, 545, 0.5, STANDS, RED) +
  ellipse([0, 720], 330, 150, SILHOUETTE) +
  mirrored(moved([150, 640], streamer(500, 1.2, RED, SILHOUETTE))) +
  moved([10, 582], rider(SILHOUETTE, RED), 1.3);

/** The arena's building, its lists at dusk, and the victor who stands beside a ranking. */
export default maker(async (out) => {
  await Promise.all([
    out.picture('scene/arena', svgDocument(BUILDING, arena(), 1.5)),
    out.picture('scene/lists', svgDocument(LISTS, lists()), { quality: 88 }),
    out.picture('scene/champion', svgDocument(CHAMPION, champion()), { quality: 88 }),
  ]);
});
