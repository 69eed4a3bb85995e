import type { Weapon } from '../paint/weapons';

export type Jaw = 'oval' | 'square' | 'round' | 'gaunt' | 'youthful' | 'fine' | 'soft';
export type Mood = 'calm' | 'stern' | 'fierce' | 'sly' | 'kind' | 'proud' | 'gentle' | 'demure' | 'merry' | 'spirited';
export type Beard = 'none' | 'moustache' | 'goatee' | 'wisps' | 'trimmed' | 'full' | 'long' | 'bristling';
export type Helmet = 'helmet' | 'wingedHelmet' | 'hornedHelmet' | 'casque';
export type Hat =
  | 'topknot'
  | 'coronet'
  | 'pheasant'
  | 'kerchief'
  | 'courtCap'
  | 'silkCap'
  | 'crown'
  | 'turban'
  | 'headband'
  | 'furHat'
  | 'buffaloHorns'
  | 'rattanHat';
export type Coiffure = 'highBun' | 'twinBuns' | 'loops' | 'ponytail' | 'phoenix';
export type Dress = 'robe' | 'armour' | 'mantled' | 'cuirass' | 'pelt' | 'gown';
export type Scenery = 'peaks' | 'moon' | 'banners' | 'flames' | 'bamboo' | 'blossoms' | 'waves';

/** All that tells one person's picture from another's. Colours are `#rrggbb`. */
export interface Look {
  female: boolean;
  jaw: Jaw;
  skin: string;
  hair: string;
  iris: string;
  mood: Mood;
  age: 'young' | 'grown' | 'old';
  beard: Beard;
  mark?: 'patch' | 'scar' | 'plumBlossom' | 'cinnabar' | 'mole';
  headgear: Helmet | Hat | Coiffure;
  dress: Dress;
  cloth: string;
  /** Plumes, ribbons, collars and jewels. */
  accent: string;
  /** The metal of helmet and armour. */
  plate: string;
  weapon?: Weapon;
  scenery: Scenery;
  sky: string;
  /** The greatest heroes stand before a golden halo. */
  radiant?: boolean;
  /** Breadth of face, about 1. */
  breadth: number;
  /** In degrees; a positive tilt bows the head the way it faces. */
  tilt: number;
  facesLeft: boolean;
}

/** What a person wears on the head: one layer behind the face and the shoulders, one in front. */
export type Headgear = (look: Look) => { behind?: string; front: string };

export const SKIN = {
  fair: '#fbdfc8',
  light: '#f3cba5',
  warm: '#e8b588',
  tanned: '#d39a6a',
  dark: '#bb8257',
  red: '#c9573f',
} as const;

export const HAIR = {
  black: '#221d26',
  brown: '#3f2a20',
  auburn: '#7a3522',
  grey: '#8b8b92',
  white: '#e4e2de',
} as const;
