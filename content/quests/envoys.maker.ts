import { lookOf } from '../people/looks';
import { halfLength } from '../people/portrait';
import { maker } from '../pipeline/maker';

export default maker(async (out) => {
  await Promise.all([
    out.picture('quests/adviser', halfLength(lookOf(41, 'scholar'))),
    out.picture('quests/herald', halfLength(lookOf(58, 'scholar'))),
  ]);
});
