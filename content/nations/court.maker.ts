/*
 * Composes five backdrops as SVG and writes them under scene/. Apart from the throne hall, they
 * start with a twilight sky and add buildings, troops and flags over it, the nearer ones later.
 * The buildings are drawn relative to their own foot and moved into place, so one function serves
 * several scenes.
 */
import { mix } from '../art/palette';
import { brazier, flame } from '../art/props';
import { type Frame, moved, outlined, polygon, rect, repeat, spread, stroke, svgDocument, symmetric } from '../art/svg';
import { maker } from '../pipeline/maker';
import { rampart, rider, storeys, streamer } from '../title/skyline';
import { host, SILHOUETTE, twilight } from '../title/twilight';
import { throneHall } from './throneHall';

/**
 * x 0 is the middle of the picture, which symmetric relies on to mirror a right half.
 */
const frameOf = (width: number, height: number): Frame => ({ left: -width / 2, top: 0, width, height });
const HALL = frameOf(1440, 420);
const PALACE = frameOf(1260, 600);
const REVIEW = frameOf(1440, 880);
const INVASION = frameOf(1260, 270);
const SEAT = frameOf(340, 780);
const RED = '#a3261a';

/** Three marble terraces, and a stair up their middle. */
const terraces = (color: string) =>
  repeat(3, (tier) => {
    // The tiers run from half width 250 at y 0, through 320 at 30, to 390 at 60, each 30 high and
    // mixed darker than the one above.
    const [half, top] = [250 + tier * 70, tier * 30];
    const posts = spread(-half, half, 22).map((x) => `M${x} ${top}v-13`);
    return (
      rect(-half, top, half * 2, 30, mix(color, SILHOUETTE, 0.2 + tier * 0.15)) +
      stroke(`${posts.join('')}M${-half} ${top - 8}H${half}`, color, 3)
    );
  }) +
  polygon(
    [
      [-44, 0],
      [44, 0],
      [84, 90],
      [-84, 90],
    ],
    mix(RED, SILHOUETTE, 0.35),
    outlined(color, 3),
  );

/**
 * The terraces come after the halls and start at y 0, the foot of the main hall.
 */
const capital = (color: string) =>
  symmetric(moved([330, 60], rampart(260, 44, color)) + moved([470, 16], storeys(2, 52, color), 0.8)) +
  moved([0, 0], storeys(3, 150, color)) +
  terraces('#7d5c50');

/**
 * The troops leave x -150 to 150 free, so the palace stair stays in view.
 */
const founding = () =>
  twilight(PALACE, { zenith: '#2a1c34', glow: '#e0884a', horizon: 370, sun: [0, 170] }) +
  moved([0, 320], capital('#33191e')) +
  symmetric(host(150, 640, 430, 0.4, '#22131a', '#5a1510'));

/**
 * Two ranks give depth: the one at y 660 is scaled 0.6, and the one at 790, painted after it, 0.9.
 */
const review = () =>
  twilight(REVIEW, { zenith: '#161a2c', glow: '#a8502e', horizon: 520, sun: [-470, 250] }) +
  moved([0, 560], rampart(740, 70, '#2a1a20') + moved([0, -70], storeys(2, 120, '#2a1a20'))) +
  host(-720, 720, 660, 0.6, '#21141a', '#6d1a14') +
  host(-720, 720, 790, 0.9, '#1a1015', '#5a1510') +
  symmetric(moved([700, 880], streamer(720, 1.15, RED, SILHOUETTE)) + moved([655, 860], brazier().body, 3));

/**
 * This scene isn't mirrored: the troops fill the left up to x 200 and face a burning gate at 490.
 * x / 90 hands each flame a different value.
 */
const invasion = () =>
  twilight(INVASION, { zenith: '#1e0f14', glow: '#b8381a', horizon: 220, sun: [470, 130] }) +
  moved([490, 250], rampart(190, 56, SILHOUETTE) + moved([0, -56], storeys(2, 60, SILHOUETTE), 0.8)) +
  [335, 392, 590].map((x) => moved([x, 188], flame(x / 90), 1.7)).join('') +
  host(-630, 200, 268, 0.5, SILHOUETTE, '#c79a22') +
  moved([-500, 270], rider(SILHOUETTE, '#c79a22'), 0.85);

const seat = () =>
  twilight(SEAT, { zenith: '#2a1c34', glow: '#f0a458', horizon: 470, sun: [0, 210] }) +
  moved([0, 450], storeys(4, 104, '#33191e') + moved([0, 0], terraces('#7d5c50'), 0.8)) +
  symmetric(
    moved([160, 640], streamer(250, 0.8, RED, SILHOUETTE)) +
      host(70, 170, 620, 0.6, '#22131a', RED) +
      host(100, 170, 720, 0.9, SILHOUETTE, RED),
  );

/** The settings of a nation's screens. */
export default maker(async (out) => {
  // The keys become file names and don't follow the frame names: `founding` uses PALACE, while
  // `palace` is the tall SEAT.
  const scenes = {
    court: svgDocument(HALL, throneHall()),
    founding: svgDocument(PALACE, founding()),
    review: svgDocument(REVIEW, review()),
    invasion: svgDocument(INVASION, invasion()),
    palace: svgDocument(SEAT, seat()),
  };
  await Promise.all(Object.entries(scenes).map(([name, svg]) => out.picture(`scene/${name}`, svg, { quality: 88 })));
});
