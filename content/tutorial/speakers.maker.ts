import { halfLength } from '../people/portrait';
import { maker } from '../pipeline/maker';
import { CAST } from './cast';

export default maker(async (out) => {
  // Speakers stand on the left, and look towards their words.
  const figures = Object.values(CAST).map(({ icon, look }) =>
    out.picture(`guide/speaker/${icon}`, halfLength({ ...look, facesLeft: false })),
  );
  await Promise.all(figures);
});
