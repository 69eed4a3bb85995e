/*
 * Writes white glyphs as pictures under `glyph/`, each wrapped in an SVG of its own. The drawings
 * come from two tables: one maps our names to drawings in the game-icons set, the other holds path
 * data directly. Each kind has a small builder that fits its source to the shared `square`
 * wrapper, and the maker hands both lots to the output together.
 */
import { icons } from '@iconify-json/game-icons';
import { maker } from '../pipeline/maker';
import { HAN_GLYPHS } from './hanGlyphs';

/**
 * The two sources use different grids, so only the view box changes between them. Both come out
 * 160 pixels square: a borrowed drawing is scaled by 160/512 = 0.3125, one of ours by 160/100 =
 * 1.6.
 */
const BORROWED_SIDE = 512;
const OWN_SIDE = 100;
const PIXELS = 160;

/** Our name for a glyph, and the drawing from game-icons.net (CC BY 3.0) that it uses. */
const GLYPHS: Record<string, string> = {
  anvil: 'anvil-impact',
  back: 'return-arrow',
  bag: 'swap-bag',
  bamboo: 'bamboo',
  banner: 'vertical-banner',
  battle: 'crossed-swords',
  bow: 'bow-arrow',
  build: 'hammer-nails',
  calendar: 'calendar',
  camp: 'barracks-tent',
  catapult: 'catapult',
  chat: 'chat-bubble',
  chest: 'chest',
  city: 'pagoda',
  cloud: 'fluffy-cloud',
  dragon: 'dragon-head',
  drum: 'drum',
  exit: 'exit-door',
  fan: 'handheld-fan',
  fast: 'fast-forward-button',
  fire: 'flame',
  flag: 'flying-flag',
  fog: 'fog',
  food: 'wheat',
  formation: 'rally-the-troops',
  friends: 'shaking-hands',
  gift: 'present',
  gong: 'gong',
  heal: 'herbs-bundle',
  helmet: 'light-helm',
  horse: 'horse-head',
  info: 'info',
  lantern: 'asian-lantern',
  lock: 'padlock',
  mail: 'envelope',
  map: 'treasure-map',
  march: 'boot-prints',
  mute: 'speaker-off',
  people: 'three-friends',
  place: 'position-marker',
  play: 'play-button',
  prisoner: 'manacles',
  quest: 'tied-scroll',
  quill: 'quill-ink',
  rain: 'raining',
  ram: 'siege-ram',
  rank: 'podium-winner',
  refresh: 'clockwise-rotation',
  scales: 'scales',
  scroll: 'scroll-unfurled',
  search: 'magnifying-glass',
  shield: 'round-shield',
  snow: 'snowflake-1',
  sound: 'speaker',
  spears: 'spears',
  sun: 'sun',
  swap: 'cycle',
  sword: 'broadsword',
  tiger: 'tiger-head',
  time: 'sands-of-time',
  trash: 'trash-can',
  upgrade: 'upgrade',
  wall: 'defensive-wall',
  'yin-yang': 'yin-yang',
};

/**
 * Borrowed bodies paint with `currentColor`, which takes its value from the `color` set here.
 * Without it they would fall back to the default text colour instead of white.
 */
function square(side: number, body: string): string {
  const size = `width="${PIXELS}" height="${PIXELS}" viewBox="0 0 ${side} ${side}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} color="#fff">${body}</svg>`;
}

/**
 * A name that the set lacks gives no body, and the throw makes the maker reject instead of writing
 * a blank picture.
 */
function borrowed(source: string): string {
  const body = icons.icons[source]?.body;
  if (!body) throw new Error(`game-icons has no "${source}"`);
  return square(BORROWED_SIDE, body);
}

/**
 * With the even-odd rule an inner outline cuts a hole whichever way it is wound, so a path needs
 * no care over direction.
 */
function own(path: string): string {
  return square(OWN_SIDE, `<path fill="#fff" fill-rule="evenodd" d="${path}"/>`);
}

export default maker(async (out) => {
  // Both tables write under the same prefix, so a name used in both would ask for one picture
  // twice.
  await Promise.all([
    ...Object.entries(GLYPHS).map(([name, source]) => out.picture(`glyph/${name}`, borrowed(source))),
    ...Object.entries(HAN_GLYPHS).map(([name, path]) => out.picture(`glyph/${name}`, own(path))),
  ]);
});
