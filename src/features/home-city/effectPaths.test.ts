/*
 * Checks where effects start and how they move, with a fixed draw in place of chance, and when
 * they are dropped.
 */
import { expect, it } from 'vitest';
import { advance, type EffectKind, launch } from './effectPaths';

/**
 * Centred on (0, 0), so the expected starts are plain offsets: a cloud's x is (1920 + 640) / 2 =
 * 1280.
 */
const VIEW = { x: -960, y: -540, width: 1920, height: 1080 };

it.each<[EffectKind, number, number[], number[]]>([
  ['cloud', 0.2, [1280, 420], [-1, 0]],
  ['cloud', 0.8, [-1280, 420], [1, 0]],
  ['fowl1', 0.2, [207, -615], [-1, 1]],
  ['fowl1', 0.8, [1035, -492], [-1, 1]],
  ['fowl2', 0.2, [-207, -615], [1, 1]],
  ['fowl2', 0.8, [-1035, -492], [1, 1]],
])('%s drawn at %d starts at %j and moves by %j', (kind, draw, start, heading) => {
  const { at, step } = launch(kind, VIEW, () => draw);
  expect([
    [at.x, at.y],
    [step.x, step.y],
  ]).toEqual([start, heading]);
});

it('drops an effect 200 beyond the view, also when the camera leaves it behind', () => {
  const cloud = launch('cloud', VIEW, () => 0);
  let frames = 0;
  for (let move = advance(cloud, VIEW); move; move = advance(move, VIEW)) frames++;
  // From x 1280 the cloud stays until -960 - 320 - 200 = -1480, which is 2760 steps. Edges that
  // just touch still count as near.
  expect(frames).toBe(1920 + 640 + 200);
  expect(advance(cloud, { ...VIEW, y: -2000 })).toBeUndefined();
});
