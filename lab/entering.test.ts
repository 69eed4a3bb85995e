/*
 * Starts the hall's upgrade, lets a whole day pass and expects the success dialog to name level
 * 16.
 */
import { expect, it } from 'vitest';
import { Plot } from '@/rules/buildings/places';
import { DAY_MS } from '@/rules/time';
import { advance, enter, tap, text } from './player';

it('lets a lord in, who has his hall upgraded', async () => {
  await enter();
  await tap('FiledMap/building', Plot.hall);
  await tap('BuildingView/btn_up');
  await advance(DAY_MS);
  expect(text('BuildSuccessDialog')).toContain('官府16级');
});
