/** The colours that all scenery shares, so that the town, the world and the sieges look like one country. */
export const palette = {
  ink: '#2a1c16',
  lacquer: '#b5301f',
  gold: '#f0c350',
  paper: '#f6ebcf',
  plaster: '#f3e7cc',
  mud: '#dcbf8c',
  stone: '#d3cbb8',
  marble: '#efe9d9',
  brick: '#aaa596',
  rock: '#9a9c92',
  iron: '#69717c',
  wood: '#94603a',
  timber: '#c4935a',
  earth: '#cdb07a',
  soil: '#8a6539',
  grass: '#8db257',
  leaf: '#4f9143',
  wheat: '#e8bf4c',
  water: '#3e9bab',
  fire: '#ff8f2b',
  skin: '#f0c49a',
  goldTile: '#f5b22d',
  jadeTile: '#3aa38c',
  blueTile: '#3f7dbb',
  slateTile: '#66829c',
  redTile: '#c95d3c',
  blackTile: '#505563',
  thatch: '#e0b660',
} as const;

const SUNLIGHT = '#fff8dc';
const DUSK = '#1d1a33';

const channel = (color: string, index: number) => Number.parseInt(color.slice(1 + index * 2, 3 + index * 2), 16);

/** Blends two `#rrggbb` colours; `amount` 0 gives the first and 1 the second. */
export function mix(from: string, to: string, amount: number): string {
  const blended = [0, 1, 2].map((index) => channel(from, index) * (1 - amount) + channel(to, index) * amount);
  return `#${blended.map((value) => Math.round(value).toString(16).padStart(2, '0')).join('')}`;
}

/** Light is warm and shade is cool, which keeps shaded faces from turning grey. */
export const lit = (color: string, amount = 0.25) => mix(color, SUNLIGHT, amount);
export const shaded = (color: string, amount = 0.3) => mix(color, DUSK, amount);
