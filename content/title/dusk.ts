// The light and the luck that all parts of the title picture share.
import { noise } from '../art/land';
import type { Point } from '../art/svg';
import { random } from '../pipeline/random';

export const [WIDTH, HEIGHT] = [1920, 1080];
export const SUN: Point = [800, 500];
export const HORIZON = 690;
export const HAZE = '#f6cf9c';
export const NIGHT = '#120e16';
export const CRIMSON = '#b3261a';

export const rng = random('title');
export const rough = noise('ridges', 5);
