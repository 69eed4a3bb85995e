// What turns a figure that stands to attention into a hero's picture: a pose, wind and light.
import { lit, mix, shaded } from '../art/palette';
import { mirrored, repeat } from '../art/svg';
import { oval, shift } from '../paint/curves';
import { brush, flat, haze, hue, line, placed, solid } from '../paint/paint';
import { random } from '../pipeline/random';
import { el, type Shapes } from '../pipeline/svg';
import type { Look, Mood, Scenery } from './Look';

/** In degrees: the fierce lunge at the viewer, the proud draw back. The head keeps nearer to upright. */
const LEANS: Record<Mood, number> = {
  fierce: 10,
  stern: 6,
  spirited: 7,
  sly: 8,
  calm: -4,
  kind: -4,
  proud: -8,
  gentle: 6,
  demure: -7,
  merry: -6,
};

const CLOAK =
  'M-30 84C-70 60 -84 20 -124 10C-150 4 -164 -18 -196 -14C-180 6 -190 22 -214 34C-196 50 -204 84 -226 100L-200 240L0 240Z';
const CLOAK_FOLDS = ['M-50 90C-90 60 -120 34 -186 4', 'M-70 104C-110 80 -150 70 -204 46', 'M-110 130Q-160 96 -210 104'];

const cloak = ({ cloth, accent }: Look) => {
  const color = shaded(cloth === hue.black ? accent : cloth, 0.2);
  return solid(
    CLOAK,
    color,
    CLOAK_FOLDS.map((d) => brush(d, shaded(color, 0.65), 10, 0.7) + brush(shift(d, 2, -8), lit(color, 0.4), 4, 0.5)),
    line(CLOAK, hue.gold, 5),
  );
};

/** The colour of the light from behind, and of what the wind carries past. */
const AIRS: Record<Scenery, { light: string; drift?: string }> = {
  peaks: { light: '#ffe9b8' },
  moon: { light: '#d8ecff' },
  banners: { light: '#ffe2a0', drift: '#ffe9b0' },
  flames: { light: '#ffb648', drift: '#ffc860' },
  bamboo: { light: '#eaffd0', drift: '#8fc878' },
  blossoms: { light: '#ffe6ea', drift: '#ffc9d8' },
  waves: { light: '#ffdcb0' },
};

const WHOLE = { x: -160, y: -150, width: 320, height: 320 };
/** The light stops short of the picture's right side, where the frame cuts the figure and would seem to be its edge. */
const LIT_AREA = { ...WHOLE, width: 308 };

/** Light along the edges that face up and to the right: what the silhouette, moved the other way, leaves uncovered. */
const backlit = (light: string, ...shapes: Shapes[]) =>
  el(
    'filter',
    { id: 'backlight', filterUnits: 'userSpaceOnUse', ...WHOLE, 'color-interpolation-filters': 'sRGB' },
    el('feOffset', { in: 'SourceAlpha', dx: -2.6, dy: 1.6, result: 'moved' }),
    el('feFlood', { ...LIT_AREA, 'flood-color': light, 'flood-opacity': 0.8 }),
    el('feComposite', { ...WHOLE, in2: 'moved', operator: 'out' }),
    el('feComposite', { ...WHOLE, in2: 'SourceGraphic', operator: 'atop' }),
  ) + el('g', { filter: 'url(#backlight)' }, shapes);

function drifting(color: string, seed: string): string {
  const dice = random(seed);
  return repeat(9, (index) => {
    const [x, y] = [dice.int(70, 150) * (index % 2 ? 1 : -1), dice.int(-60, 150)];
    return placed(x, y, dice.range(0.5, 1.2), brush('M-7 0Q0 -3 7 0', color, 5, 0.9), dice.int(-60, -10));
  });
}

const vignette = (color: string) =>
  el(
    'radialGradient',
    { id: 'vignette' },
    el('stop', { offset: 0.5, 'stop-color': color, 'stop-opacity': 0 }),
    el('stop', { offset: 1, 'stop-color': color, 'stop-opacity': 0.8 }),
  ) + flat(oval(0, 0, 240), 'url(#vignette)');

/** Poses and lights the figure that `draw` gives. */
export function staged(look: Look, draw: (look: Look) => string): string {
  const lean = LEANS[look.mood];
  const { light, drift } = AIRS[look.scenery];
  const dusk = mix(look.sky, '#140a24', 0.78);
  const cloaked = look.dress === 'armour' || look.dress === 'mantled';
  const body = (cloaked ? cloak(look) : '') + draw({ ...look, facesLeft: false, tilt: look.tilt / 2 - lean * 0.45 });
  const posed = placed(lean * 0.4, 8, 1.06, body, lean);
  return (
    vignette(dusk) +
    backlit(light, look.facesLeft ? mirrored(posed) : posed) +
    haze(170, 130, 170, 150, dusk, 0.45) +
    haze(0, 200, 300, 80, dusk, 0.7) +
    (drift ? drifting(drift, look.sky + look.cloth) : '')
  );
}
