// Icons are drawn about the origin, within 60 units of it.
import { icons } from '@iconify-json/game-icons';
import { lit, shaded } from '../art/palette';
import { type Frame, repeat, shape } from '../art/svg';
import { around, oval, star } from '../paint/curves';
import { blurred, canvas, flat, gradient, haze, hue, inkOf, line, metal, placed, sparkle } from '../paint/paint';
import type { Output } from '../pipeline/maker';
import { el, join, type Shapes } from '../pipeline/svg';

const FRAME: Frame = { left: -66, top: -66, width: 132, height: 132 };
const PIXELS = 192;
const GLYPH_SIDE = 512;

/** By quality or grade, from 1. */
const GRADES = ['#b9b4a6', '#3f9e4d', '#3577d0', '#9547cf', '#eaa825', '#d8342a', '#f06a2a'];
export const gradeColor = (grade: number) => GRADES[grade - 1] ?? hue.bronze;

const SHADOW = el(
  'filter',
  {
    id: 'shadow',
    filterUnits: 'userSpaceOnUse',
    x: FRAME.left,
    y: FRAME.top,
    width: FRAME.width,
    height: FRAME.height,
  },
  el('feDropShadow', { dx: 1.2, dy: 2.2, stdDeviation: 1.5, 'flood-opacity': 0.6 }),
);

export const icon = (drawing: Shapes, pixels = PIXELS) =>
  canvas(FRAME, pixels / FRAME.width, SHADOW, el('g', { filter: 'url(#shadow)' }, drawing));

/** Writes each drawing as the icon `prefix` + its key. */
export const writeIcons = (out: Output, prefix: string, drawings: Record<string, string>, pixels?: number) =>
  Promise.all(
    Object.entries(drawings).map(([id, drawing]) => out.picture(`icon/${prefix}${id}`, icon(drawing, pixels))),
  );

/** A drawing from game-icons.net (CC BY 3.0), tinted, outlined and raised. */
export function glyph(name: string, color: string, size = 108): string {
  const body = icons.icons[name]?.body;
  if (!body) throw new Error(`game-icons has no "${name}"`);
  const layer = (offset: number, fill: string, edge?: string) =>
    el(
      'g',
      { transform: `translate(${offset} ${offset})`, stroke: edge, 'stroke-width': 20 },
      body.replaceAll('currentColor', fill),
    );
  const layers = [
    layer(3, inkOf(color), inkOf(color)),
    layer(-4, lit(color, 0.8)),
    layer(6, shaded(color, 0.5)),
    layer(0, gradient('matt', color)),
  ];
  return placed(-size / 2, -size / 2, size / GLYPH_SIDE, layers);
}

/** The finer a thing is, the more it shines. */
export function graded(grade: number, drawing: string): string {
  const glow = lit(gradeColor(grade), 0.45);
  return join(
    grade >= 4 && haze(0, 0, 62, 62, glow, 0.7),
    grade >= 5 && blurred(flat(star([0, 0], 12, 62, 26), glow, 0.6)),
    drawing,
    grade >= 4 && sparkle(40, -42, 12),
    grade >= 5 && sparkle(-44, 30, 9),
    grade >= 6 && sparkle(-36, -44, 8),
  );
}

/** A gold-rimmed enamel disc that bears a device. */
export const medal = (color: string, device: string) =>
  metal(oval(0, 0, 60), hue.gold) +
  repeat(24, (stud) => flat(oval(...around([0, 0], 56, stud / 24), 1.2), hue.ink, 0.5)) +
  shape(oval(0, 0, 52), gradient('matt', shaded(color, 0.35)), { stroke: hue.ink, 'stroke-width': 1.5 }) +
  haze(-4, -6, 48, 48, lit(color, 0.3), 0.8) +
  line(oval(0, 0, 48), hue.gold, 0.8, 0.5) +
  placed(0, 0, 0.78, device);

/** A drawing with a smaller one on its lower right corner. */
export const badged = (drawing: string, badge: string) => placed(-4, -4, 0.92, drawing) + placed(32, 32, 0.46, badge);
