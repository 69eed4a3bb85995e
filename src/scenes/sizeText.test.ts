/*
 * Pins `sizeText` around its change of unit: 1,048,576 bytes still read 1024kb, and one byte more
 * reads 1M.
 */
import { expect, test } from 'vitest';
import { sizeText } from './sizeText';

test('a size is cut, not rounded, and turns to megabytes above 1024 kB', () => {
  const sizes = [500_000, 1_048_576, 1_048_577, 5_000_000, 5_242_880];
  expect(sizes.map(sizeText)).toEqual(['488.2kb', '1024kb', '1M', '4.7M', '5M']);
});
