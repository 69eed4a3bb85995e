/*
 * Draws the pictures for resource points: a square plot of land for each type, ten numbered
 * rosettes, and icons for what a level brings. plot gives each site the same size and slab of
 * soil, and mine builds on it for the sites that differ mainly in the colour of their ore. Sites
 * and rosettes are named by their place in their arrays, counted from 1, so order matters in both.
 */
import { palisade, watchtower } from '../art/fortification';
import { cottage, hall } from '../art/hall';
import { arrange, at, box, onFront, onGround, type Piece, paint, stack } from '../art/iso';
import { bush, rock, tree } from '../art/nature';
import { palette, shaded } from '../art/palette';
import { horse, person } from '../art/people';
import { campfire, cart, cauldron, haystack, logs, stores, target, tent } from '../art/props';
import { outlined, rect, svgDocument, times } from '../art/svg';
import { clearing, courtyard, furrows } from '../art/yard';
import { anvil, furnace } from '../home/furnishings';
import { badged, glyph, gradeColor, icon, writeIcons } from '../icons/icon';
import { villagers } from '../icons/objects';
import { chest, sheaf } from '../icons/wealth';
import { rosette } from '../icons/writings';
import { hue } from '../paint/paint';
import { maker } from '../pipeline/maker';

const SIDE = 150;
const FRAME = { left: -156, top: -190, width: 312, height: 312 };

/** A square of country, cut out with its soil. */
function plot(color: string, floor: string, ...pieces: Piece[]): string {
  const soil = box(SIDE, SIDE, 18, palette.soil, { top: color });
  // The soil belongs to the background, under the floor pattern, and cannot cover a piece. Its
  // shift of 18 on both axes equals its thickness and brings its top level with the floor, so the
  // two numbers belong together.
  return svgDocument(FRAME, paint(arrange(...pieces), at(18, 18, soil).body + onGround(floor)), 2);
}

const worker = (x: number, y: number) =>
  at(x, y, person({ robe: '#7d5a3a', hat: 'scarf', tool: 'axe', swing: 30 }), 1.15);

/**
 * The entrance is a dark opening in a timber frame. mine stacks it with the two large rocks, and
 * the three go into the plot as one piece.
 */
const ADIT: Piece = { body: onFront(0, rect(-17, -36, 34, 36, palette.ink, outlined(palette.timber, 6))) };

/**
 * The ore colours the load in the cart and the two loose rocks, while the stone colours the
 * hillside. With one argument, as in mine('#8796a8'), the hillside keeps the usual rock colour.
 */
const mine = (ore: string, stone: string = palette.rock) =>
  plot(
    '#a9a173',
    clearing(52),
    stack(at(-22, -34, rock(3, stone), 3.6), at(38, -44, rock(5, shaded(stone, 0.15)), 2), at(-8, 6, ADIT)),
    at(-56, 22, tree('pine'), 0.8),
    at(46, 22, cart(rock(2, ore))),
    at(-36, 54, rock(1, ore), 0.9),
    at(-14, 62, rock(6, ore), 0.6),
    worker(12, 48),
  );

const library = hall({ width: 70, depth: 56, height: 34, roof: palette.blueTile, storeys: 3, lanterns: true });

/** By the point's type, from 1. */
const SITES = [
  plot(
    palette.earth,
    courtyard(66),
    at(-14, -34, hall({ width: 86, depth: 50, height: 38, roof: palette.goldTile })),
    at(52, 6, furnace(), 0.9),
    at(-48, 44, stores()),
    at(22, 50, anvil()),
    worker(-4, 52),
  ),
  plot(
    palette.grass,
    furrows(-68, -4, 136, 72, palette.soil, palette.wheat),
    at(-30, -42, cottage(60, 42, palette.thatch)),
    at(32, -42, haystack(), 1.2),
    at(58, -24, haystack()),
    worker(10, 30),
  ),
  plot(
    palette.grass,
    courtyard(56),
    at(-10, -16, library),
    at(58, -50, tree('bamboo')),
    at(-58, 54, tree('blossom'), 0.7),
    at(40, 44, cauldron()),
    at(6, 52, person({ robe: palette.paper })),
  ),
  mine('#58b7e8', palette.stone),
  plot(
    '#a9c465',
    '',
    at(0, -68, palisade('x', 136, 18)),
    at(-68, 0, palisade('y', 136, 18)),
    at(-28, -28, tent(), 1.2),
    at(42, -40, haystack()),
    at(44, 18, horse(), 1.2),
    at(-24, 46, horse(palette.paper), 1.2),
    at(34, 58, horse('#4a3a34')),
  ),
  plot(
    '#5f9648',
    clearing(40),
    at(-44, -44, watchtower()),
    at(14, -52, tree('fir')),
    at(54, -42, tree('oak')),
    at(-54, 22, tree('pine')),
    at(14, 10, campfire()),
    at(56, 26, target()),
    at(-20, 58, bush()),
    worker(22, 50),
  ),
  mine('#8796a8'),
  mine('#f2f5fa', '#8b97a3'),
  mine('#2f2c38', '#8d7a62'),
  mine('#b060e0', '#8a7a92'),
  plot(
    '#6a9a4c',
    clearing(46),
    at(-48, -48, tree('fir'), 1.3),
    at(4, -54, tree('pine'), 1.2),
    at(52, -48, tree('fir', 2)),
    at(-54, 8, tree('oak')),
    at(38, 12, logs(), 1.4),
    at(-20, 52, logs(), 1.2),
    worker(34, 54),
  ),
];

/**
 * One glyph serves three of the gains: alone for the level itself, and as a badge on the sheaf and
 * the chest.
 */
const RISE = glyph('upgrade', hue.green);

/** What a level brings: the level itself, output, storage, and people used up. */
const GAINS = { 1: RISE, 2: badged(sheaf(), RISE), 3: badged(chest(hue.wine, hue.gold), RISE), 4: villagers() };

/**
 * Each numeral is a single UTF-16 unit, so length counts them correctly and charAt returns a whole
 * one. A character outside that range would be split in two.
 */
const NUMERALS = '一二三四五六七八九十';
/**
 * Two neighbouring titles share a grade colour: the first pair takes grade 2, the next grade 3,
 * and the ninth and tenth grade 6.
 */
const TITLES = times(NUMERALS.length, (index) =>
  rosette(gradeColor(2 + Math.floor(index / 2)), NUMERALS.charAt(index)),
);

export default maker(async (out) => {
  // The eleven sites become site_1 to site_11. A new one belongs at the end of SITES, since
  // inserting it earlier would give the later types each other's pictures.
  await Promise.all([
    ...SITES.map((site, index) => out.picture(`internal/site_${index + 1}`, site)),
    ...TITLES.map((title, index) => out.picture(`internal/title_${index + 1}`, icon(title))),
    writeIcons(out, 'Internal_icon/', GAINS),
  ]);
});
