/*
 * Makes one picture for each envoy in a table, under `quests/`. A table entry holds just the
 * traits that set the envoy apart; `lookOf` turns them into the look that `scroll` draws, and the
 * key becomes the file name, as in `quests/herald`.
 */
import { box } from '../paint/curves';
import { canvas, flat, gradient, hue, placed } from '../paint/paint';
import { HAIR, type Look, SKIN } from '../people/Look';
import { lookOf } from '../people/looks';
import { figure } from '../people/portrait';
import { backdrop } from '../people/scenery';
import { maker } from '../pipeline/maker';

/**
 * The origin lies inside the frame: x runs from -150 to 150 and y from -210 to 330. The fading box
 * in `scroll` is 320 wide, so it overlaps both sides.
 */
const FRAME = { left: -150, top: -210, width: 300, height: 540 };

const ENVOYS: Record<string, Partial<Look>> = {
  adviser: {
    headgear: 'silkCap',
    cloth: hue.teal,
    accent: hue.white,
    weapon: 'fan',
    scenery: 'bamboo',
    sky: '#4c8a6c',
    jaw: 'oval',
    mood: 'kind',
    beard: 'wisps',
    age: 'old',
    hair: HAIR.white,
  },
  herald: {
    headgear: 'courtCap',
    cloth: hue.wine,
    accent: hue.black,
    scenery: 'banners',
    sky: '#c08a4a',
    jaw: 'square',
    mood: 'calm',
    beard: 'goatee',
    age: 'grown',
    hair: HAIR.black,
  },
};

/** A hanging scroll that sinks into ink at its foot, where the screen writes. */
const scroll = (look: Look) =>
  canvas(
    FRAME,
    1.5,
    placed(0, 30, 1.3, backdrop(look)),
    figure(look),
    placed(0, 332, 1, flat(box(-160, 0, 320, 150), gradient('fade', '#17110d')), 180),
  );

/**
 * `given` is spread last, so an entry in the table can override the shared skin and direction.
 */
export default maker(async (out) => {
  await Promise.all(
    Object.entries(ENVOYS).map(([name, given]) =>
      out.picture(`quests/${name}`, scroll(lookOf(0, 'scholar', { skin: SKIN.light, facesLeft: false, ...given }))),
    ),
  );
});
