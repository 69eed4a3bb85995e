import type { Attributes } from '../pipeline/svg';
import { lit, shaded } from './palette';
import { group, line, moved, outlined, type Point, polygon, rect, spread, stroke, times, trace, wash } from './svg';

/**
 * The one projection: x runs to the lower right, y to the lower left, z up. The sun stands to the left, so the
 * front (the +y face) is lit and the side (the +x face) is in shade.
 */
export const iso = (x: number, y: number, z = 0): Point => [x - y, (x + y) / 2 - z];

/** The place on the ground that lies under a point of the picture. */
export const unproject = ([x, y]: Point): Point => [y + x / 2, y - x / 2];

/** A thing drawn around its own foot. Shadows are kept apart, so that none falls on top of a neighbour. */
export interface Piece {
  body: string;
  shadow?: string;
  /** Pieces of greater depth are drawn later. */
  depth?: number;
}

export function at(x: number, y: number, piece: Piece, scale = 1): Piece {
  return {
    body: moved(iso(x, y), piece.body, scale),
    shadow: piece.shadow && moved(iso(x, y), piece.shadow, scale),
    depth: x + y + (piece.depth ?? 0),
  };
}

/** Stands a piece on top of another, whose shadow then does for both. */
export const raised = (z: number, piece: Piece): Piece => ({ body: moved([0, -z], piece.body), depth: piece.depth });

/** Joins pieces in the order given. */
export const stack = (...pieces: Piece[]): Piece => ({
  body: pieces.map((piece) => piece.body).join(''),
  shadow: pieces.map((piece) => piece.shadow ?? '').join(''),
});

/** Joins pieces from the farthest to the nearest. */
export const arrange = (...pieces: Piece[]): Piece =>
  stack(...pieces.toSorted((a, b) => (a.depth ?? 0) - (b.depth ?? 0)));

/** The finished drawing: ground, shadows, bodies. */
export const paint = (piece: Piece, ground = '') => ground + group({ opacity: 0.3 }, piece.shadow ?? '') + piece.body;

export const SHADOW = '#14202c';

/** The shadow of an upright block centred on the origin. */
export function blockShadow(width: number, depth: number, height: number): string {
  const [x, y, reach, drift] = [width / 2, depth / 2, height * 0.6, -height * 0.12];
  const corners = [
    iso(-x, y),
    iso(x, y),
    iso(x + reach, y + drift),
    iso(x + reach, drift - y),
    iso(x, -y),
    iso(-x, -y),
  ];
  return polygon(corners, SHADOW);
}

/** Lays a flat drawing, in ground coordinates, on the level `z`. */
export const onGround = (content: string, z = 0) => group({ transform: `matrix(1 .5 -1 .5 0 ${-z})` }, content);

/** Hangs a flat drawing on the front plane at `y`; its own x is the ground's, and up is negative. */
export const onFront = (y: number, content: string) => group({ transform: `matrix(1 .5 0 1 ${-y} ${y / 2})` }, content);

/** Hangs a flat drawing on the side plane at `x`. */
const onSide = (x: number, content: string) => group({ transform: `matrix(1 -.5 0 1 ${x} ${x / 2})` }, content);

/** Draws one upright face, centred on x 0 with its foot on y 0. */
export type Facing = (length: number, height: number, isFront: boolean) => string;

interface BoxOptions {
  top?: string;
  facing?: Facing;
}

export function box(width: number, depth: number, height: number, color: string, options: BoxOptions = {}): Piece {
  const edge = outlined(shaded(color, 0.55), 0.7);
  const face = (length: number, isFront: boolean) => {
    const cover = (fill: string, more?: Attributes) => rect(-length / 2, -height, length, height, fill, more);
    const shade = isFront ? '' : cover('#1d1a33', { opacity: 0.34 });
    return cover(color, edge) + (options.facing?.(length, height, isFront) ?? '') + cover(wash.darkFoot) + shade;
  };
  const top = rect(-width / 2, -depth / 2, width, depth, options.top ?? lit(color, 0.3), edge);
  return {
    body: onFront(depth / 2, face(width, true)) + onSide(width / 2, face(depth, false)) + onGround(top, height),
    shadow: blockShadow(width, depth, height),
  };
}

/** Courses of brick or dressed stone. */
export const masonry: Facing = (length, height) => {
  const rows = Math.max(1, Math.round(height / 9));
  const course = height / rows;
  const joints = times(rows, (row) => {
    const y = -row * course;
    const uprights = spread(-length / 2, length / 2, 11).filter((_, index) => (index + row) % 2 === 0);
    return (
      trace([
        [-length / 2, y],
        [length / 2, y],
      ]) +
      uprights
        .map((x) =>
          trace([
            [x, y],
            [x, y - course],
          ]),
        )
        .join('')
    );
  });
  return stroke(joints.join(''), '#3a3230', 0.7, { opacity: 0.32 });
};

/** A round timber between two points of the picture. */
export const beam = (from: Point, to: Point, color: string, width = 3) =>
  line([from, to], shaded(color, 0.55), width + 1.2) + line([from, to], color, width);
