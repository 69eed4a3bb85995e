/*
 * Draws each lord in LORDS twice, as a head portrait and as a half-length figure, named by key.
 */
import { maker } from '../pipeline/maker';
import { LORDS } from './lords';
import { halfLength, portrait } from './portrait';

export default maker(async (out) => {
  await Promise.all(
    [...LORDS].flatMap(([name, look]) => [
      out.picture(`icon/player_head/${name}`, portrait(look)),
      out.picture(`icon/player_half/${name}`, halfLength(look)),
    ]),
  );
});
