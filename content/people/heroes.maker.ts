/*
 * Paints a heroic portrait for each look in HERO_LOOKS, named by portrait id.
 */
import { maker } from '../pipeline/maker';
import { HERO_LOOKS } from './heroes';
import { heroicPortrait } from './portrait';

export default maker(async (out) => {
  await Promise.all([...HERO_LOOKS].map(([id, look]) => out.picture(`icon/hero_icon/${id}`, heroicPortrait(look))));
});
