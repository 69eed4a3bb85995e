/*
 * Works out the sprites the weather puts over a view for one frame, from only the kind, the view
 * and the clock. No particle is remembered between frames: scatter gives each index its start, the
 * drift is multiplied by the time gone by, and wrap folds the result back into the view. A kind
 * with no entry in the table gives no sprites.
 */
import type { Point, Rect } from '@/platform/canvas/geometry';
import { SECOND_MS } from '@/rules/time';
import { WEATHER_ATLAS } from './art';
import type { Cel } from './scene';

interface Weather {
  readonly name: string;
  /** The light on the land. */
  readonly tint?: string;
  readonly clip: string;
  readonly count: number;
  /** In units a second. */
  readonly drift: Point;
  readonly sway?: number;
  /** In radians a second. */
  readonly spin?: number;
  readonly scale?: number;
  readonly alpha?: number;
}

const SUNNY = 2;
const SUN = { fromRight: 360, fromTop: 150, scale: 14 };

export const WEATHERS: Readonly<Record<number, Weather>> = {
  1: { name: '雨天', tint: '#b4c0d2', clip: 'rain', count: 90, drift: { x: -420, y: -1400 } },
  [SUNNY]: { name: '晴天', clip: 'mote', count: 14, drift: { x: 14, y: 10 }, sway: 30, alpha: 0.7 },
  3: { name: '阴天', tint: '#cfd2da', clip: 'shade', count: 4, drift: { x: 30, y: 0 }, scale: 3, alpha: 0.2 },
  4: { name: '雾天', tint: '#dfe4e6', clip: 'mist', count: 4, drift: { x: 26, y: 0 }, scale: 3.6, alpha: 0.3 },
  5: { name: '大风', clip: 'leaf', count: 28, drift: { x: 620, y: -90 }, sway: 50, spin: 6 },
  6: { name: '雪天', tint: '#dde5f2', clip: 'snow', count: 90, drift: { x: -40, y: -110 }, sway: 24 },
};

/** Half the width of the widest thing that drifts, at its own scale. */
const MARGIN = 100;

const fraction = (value: number) => value - Math.floor(value);
/** Looks random, and is the same in every frame. */
const scatter = (index: number, salt: number) => fraction(Math.sin(index * 12.9898 + salt * 78.233) * 43758.5453);
/**
 * Folds an endlessly growing value into the stretch from start - margin up to start + length +
 * margin. Math.floor rounds down, so negative drift folds too: -50 with start 0, length 1000 and
 * margin 100 gives 0.958 of 1200, and so 1050.
 */
const wrap = (value: number, start: number, length: number, margin: number) =>
  start - margin + fraction(value / (length + 2 * margin)) * (length + 2 * margin);

/** What the weather has in the air over this view at this moment. */
export function weatherCels(kind: number, view: Rect, ms: number): Cel[] {
  const weather = WEATHERS[kind];
  if (!weather) return [];
  const { clip, count, drift, sway = 0, spin = 0, scale = 1, alpha } = weather;
  const base = { atlas: WEATHER_ATLAS, clip, cycles: 0, alpha };
  const cels: Cel[] = Array.from({ length: count }, (_, index) => {
    // From 0.7 to 1.3, and used for both size and speed, so bigger flakes fall faster: at 1.3 snow
    // drops 143 units a second, not 110.
    const nearness = 0.7 + scatter(index, 1) * 0.6;
    const seconds = (ms / SECOND_MS) * nearness;
    const x = scatter(index, 2) * view.width * count + drift.x * seconds + Math.sin(seconds * 2 + index) * sway;
    const y = scatter(index, 3) * view.height * count + drift.y * seconds;
    const at = { x: wrap(x, view.x, view.width, MARGIN * scale), y: wrap(y, view.y, view.height, 0) };
    return { ...base, at, scale: scale * nearness, rotation: spin * seconds };
  });
  if (kind !== SUNNY) return cels;
  // The view's height is added because y grows upwards.
  const sun = { x: view.x + view.width - SUN.fromRight, y: view.y + view.height - SUN.fromTop };
  return [...cels, { ...base, at: sun, scale: SUN.scale + Math.sin(ms / SECOND_MS) }];
}
