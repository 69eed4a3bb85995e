/*
 * Composes wide landscapes for the backdrop of a picture and places trees and ranks of men in
 * them. `country` paints sky, sun, ground and hills in the colours of an `Hour`, and `placed`
 * converts picture positions to ground coordinates for the other helpers. Random choices come from
 * seeds built out of the arguments, so the same call repeats the same scene; adding or reordering
 * draws changes what follows.
 */
import { random } from '../pipeline/random';
import { at, type Piece, unproject } from './iso';
import { computedImage, noise } from './land';
import { mist, mountain, type TreeKind, tree } from './nature';
import { circle, type Frame, linearGradient, moved, type Point, rect, spread, times, wash } from './svg';

type Rgb = readonly [red: number, green: number, blue: number];

export interface Hour {
  readonly sky: string;
  readonly haze: string;
  readonly far: string;
  readonly near: string;
  /**
   * Kept as numbers because `country` adds the dryness to the separate channels.
   */
  readonly ground: Rgb;
}

export const MORNING: Hour = {
  sky: '#5f9fcb',
  haze: '#f7e6c0',
  far: '#9dbcbd',
  near: '#3f8a80',
  ground: [96, 146, 70],
};
export const EVENING: Hour = {
  sky: '#7a3a3c',
  haze: '#fbcf8a',
  far: '#b98a84',
  near: '#6f6672',
  ground: [150, 118, 74],
};

const WOODS: TreeKind[] = ['oak', 'pine', 'blossom', 'elm', 'fir', 'willow'];

/** Stands a piece at a point of the picture. */
export const placed = (left: number, top: number, piece: Piece, scale = 1) =>
  at(...unproject([left, top]), piece, scale);

/** Sky, two ranges of hills, and open ground from the horizon down, in a frame whose middle is x 0. */
export async function country(frame: Frame, horizon: number, { sky, haze, far, near, ground }: Hour): Promise<string> {
  const { left, width } = frame;
  const dice = random(`vista ${width} ${sky}`);
  const dryness = noise('vista', 4);
  const [red, green, blue] = ground;
  // The fourth value fades the land in over the sky: 0 at 40 units above the horizon, 120 at 20
  // above, and the full 255 from 2.5 below it.
  const land = await computedImage(frame, 5, (x, y) => {
    const dry = dryness((x - left) / 170, y / 70);
    return [red + dry * 74, green + dry * 52, blue + dry * 30, Math.min(Math.max((y - horizon + 40) * 6, 0), 255)];
  });
  // Running from `left` to `-left` covers the picture just when the frame is centred on x 0. The
  // mist is laid over the feet of the hills.
  const range = (foot: number, height: number, color: string) =>
    spread(left, -left, 150)
      .map((x) => moved([x, foot], mountain(dice.int(0, 999), 300, height * dice.range(0.55, 1), color).body))
      .join('') + moved([0, foot - 4], mist(foot, width * 1.3, 40, 0.35));
  const sun: Point = [left * 0.5, horizon * 0.3];
  return [
    linearGradient('sky', [
      [0, sky],
      [0.8, haze],
    ]),
    rect(left, 0, width, horizon + 20, 'url(#sky)'),
    circle(sun, 140, wash.glow),
    circle(sun, horizon / 9, '#fff6d8'),
    moved([-left * 0.5, horizon * 0.22], mist(5, 300, 30, 0.5)),
    land,
    range(horizon - 14, horizon * 0.72, far),
    range(horizon + 20, horizon * 0.52, near),
  ].join('');
}

/**
 * Trees stand about 52 units apart, times the scale. The seed leaves out `to` and `scale`, so
 * changing those keeps the sequence of draws.
 */
export function treeLine(from: number, to: number, foot: number, scale: number): Piece[] {
  const dice = random(`trees ${from} ${foot}`);
  return spread(from, to, 52 * scale).map((x) =>
    placed(x, foot + dice.range(-22, 22) * scale, tree(dice.pick(WOODS), dice.int(0, 9)), scale * dice.range(0.8, 1.1)),
  );
}

/** `rows` ranks of `files` men who face the lower left, the first of them at a point of the picture. */
export const squad = (left: number, top: number, files: number, rows: number, man: Piece, scale: number) =>
  times(files * rows, (index) => {
    // A file steps right and down, a row left and down. With four files at scale 1, index 5 is
    // file 1, row 1 and stands 18.5 below the first man.
    const [file, row] = [(index % files) * scale, Math.floor(index / files) * scale];
    return placed(left + (file - row) * 21, top + file * 8 + row * 10.5, man, scale);
  });
