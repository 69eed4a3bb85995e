/*
 * Fixes the traits that set each selectable lord apart and lets `lookOf` fill in the rest. A
 * sitter's place in its list decides both the picture name and the number handed to `lookOf`, so
 * the order of the lists is part of the result.
 */
import { hue } from '../paint/paint';
import { HAIR, type Look, SKIN } from './Look';
import { type Kind, lookOf } from './looks';

type Sitter = [Kind, Partial<Look>];

/**
 * The beardless men need no age, as `lookOf` makes them young; the bearded ones state theirs,
 * which would otherwise be left to dice.
 */
const MEN: Sitter[] = [
  [
    'scholar',
    {
      headgear: 'coronet',
      beard: 'none',
      mood: 'spirited',
      jaw: 'oval',
      cloth: hue.red,
      accent: hue.black,
      sky: '#c08a4a',
    },
  ],
  [
    'warrior',
    {
      headgear: 'wingedHelmet',
      beard: 'moustache',
      age: 'grown',
      mood: 'stern',
      plate: hue.gold,
      cloth: hue.red,
      accent: hue.red,
      skin: SKIN.light,
      sky: '#4a5f9c',
    },
  ],
  [
    'scholar',
    {
      headgear: 'crown',
      beard: 'goatee',
      age: 'grown',
      mood: 'proud',
      jaw: 'oval',
      cloth: hue.black,
      accent: hue.red,
      sky: '#c2703c',
    },
  ],
  [
    'scholar',
    {
      headgear: 'topknot',
      beard: 'none',
      mood: 'calm',
      jaw: 'oval',
      cloth: hue.white,
      accent: hue.teal,
      weapon: 'fan',
      sky: '#4c8a6c',
    },
  ],
  [
    'warrior',
    {
      headgear: 'hornedHelmet',
      beard: 'full',
      age: 'grown',
      mood: 'stern',
      plate: hue.black,
      cloth: hue.purple,
      accent: hue.red,
      scenery: 'flames',
    },
  ],
  [
    'scholar',
    {
      headgear: 'courtCap',
      beard: 'long',
      age: 'old',
      hair: HAIR.white,
      mood: 'kind',
      cloth: hue.blue,
      accent: hue.navy,
      sky: '#a09a62',
    },
  ],
];

/**
 * Armour and the spirited mood are not among a lady's own choices; they hold because given traits
 * bypass those lists.
 */
const WOMEN: Sitter[] = [
  ['lady', { headgear: 'highBun', cloth: hue.pink, accent: hue.red, sky: '#5c86b0' }],
  [
    'lady',
    {
      headgear: 'ponytail',
      mood: 'spirited',
      dress: 'armour',
      plate: hue.silver,
      cloth: hue.red,
      accent: hue.red,
      weapon: 'spear',
      scenery: 'banners',
      sky: '#c08a4a',
    },
  ],
  ['lady', { headgear: 'phoenix', cloth: hue.red, accent: hue.teal, sky: '#8c6aa4' }],
  ['lady', { headgear: 'twinBuns', cloth: hue.jade, accent: hue.pink, hair: HAIR.brown, sky: '#c98a7a' }],
  ['lady', { headgear: 'loops', cloth: hue.white, accent: hue.sky, scenery: 'moon', sky: '#4a5f9c' }],
  [
    'lady',
    {
      headgear: 'pheasant',
      mood: 'spirited',
      dress: 'armour',
      plate: hue.gold,
      cloth: hue.purple,
      accent: hue.purple,
      sky: '#4b8794',
    },
  ],
];

/**
 * Append new sitters: one put in the middle renames all after it and changes their numbers. The
 * fifth man is nan_5 with number 1 + 4 = 5; he names no sky, so he gets that of livery 5 % 11 = 5,
 * '#a09a62'. `facesLeft` comes after the given traits, so every lord faces the same way.
 */
const named = (prefix: string, firstId: number, sitters: Sitter[]) =>
  sitters.map(
    ([kind, given], index) =>
      [`${prefix}_${index + 1}`, lookOf(firstId + index, kind, { ...given, facesLeft: false })] as const,
  );

/** The faces that a player chooses from, by picture name. */
export const LORDS = new Map([...named('nan', 1, MEN), ...named('nv', 7, WOMEN)]);
