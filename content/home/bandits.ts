/*
 * Draws the bands that occupy plots and the camps of the three kinds of robber, each as a function
 * of the animation's phase. Every scene joins fixed props to a gang whose members swing their
 * tools, and sets them on a clearing. Only what receives the phase moves. The order of both lists
 * matters, since other modules take scenes by index and name sprites after it.
 */
import { palisade, watchtower } from '../art/fortification';
import { arrange, at, onGround, type Piece, paint } from '../art/iso';
import { bush, rock, tree } from '../art/nature';
import { palette } from '../art/palette';
import { horse, type PersonOptions, person } from '../art/people';
import { banner, campfire, logs, stores, tent } from '../art/props';
import { clearing } from '../art/yard';

/** `phase` runs from 0 to 1 over one loop of the animation. */
type Scene = (phase: number) => string;

/**
 * `look` may replace the scarf, because it is spread after it, but never the swing or the facing,
 * which come last.
 */
function gang(phase: number, look: PersonOptions, places: [number, number][]): Piece[] {
  return places.map(([x, y], index) => {
    // Swings between -8 and 36, each member 0.3 of a loop ahead of the one before, so that they
    // don't move as one. At phase 0 the first stands at 14 and the second at about 35. Phase 1
    // equals phase 0, which closes the loop.
    const swing = 14 + Math.sin((phase + index * 0.3) * 2 * Math.PI) * 22;
    // Members look outwards from the picture's middle: (50, 0) faces right, (-16, 46) left.
    return at(x, y, person({ hat: 'scarf', ...look, swing, facing: x > y ? 'right' : 'left' }), 1.25);
  });
}

const ROBBER: PersonOptions = { robe: '#4b4650', sash: palette.lacquer, tool: 'sabre' };
/**
 * The third band of squatters is this look with another robe and a spear; it keeps the sash, so a
 * new sash colour shows in both.
 */
const ROVER: PersonOptions = { robe: '#7d5a3a', sash: '#3d70a6', tool: 'axe' };
const TURBAN: PersonOptions = { robe: '#a98a48', sash: '#ffd52e', tool: 'spear' };

const squatters = (...pieces: Piece[]) => paint(arrange(...pieces), onGround(clearing(80, '#a99c68')));

/** The three kinds of band that hold a plot until it is won. */
export const SQUATTERS: Scene[] = [
  (phase) =>
    squatters(
      at(-34, -30, tent('#a8916c', '#4b4650')),
      at(34, -48, rock(1), 1.2),
      at(-62, 26, bush(1)),
      at(16, 16, campfire(phase)),
      ...gang(phase, ROBBER, [
        [-16, 46],
        [50, 0],
      ]),
    ),
  (phase) =>
    squatters(
      at(-30, -36, watchtower(palette.thatch, 44)),
      at(22, -56, palisade('x', 64)),
      at(-56, 16, palisade('y', 60)),
      at(52, -20, logs()),
      ...gang(phase, ROVER, [
        [-6, 40],
        [40, 26],
      ]),
    ),
  (phase) =>
    squatters(
      at(-46, -36, tree('pine', 2)),
      at(-4, -46, rock(4), 1.5),
      at(44, -34, stores()),
      at(-48, 26, rock(7)),
      at(10, 12, campfire(phase)),
      ...gang(phase, { ...ROVER, robe: '#5d6b45', tool: 'spear' }, [
        [-10, 48],
        [50, 14],
      ]),
    ),
];

/**
 * The same as for squatters, on a clearing of 56 instead of 80.
 */
const camp = (...pieces: Piece[]) => paint(arrange(...pieces), onGround(clearing(56, '#c2a470')));

/** Robbers, rovers and Yellow Turbans. */
export const CAMPS: Scene[] = [
  (phase) =>
    camp(
      at(-20, -22, tent('#57505c', palette.lacquer), 0.9),
      at(18, -34, banner('#2f2a33', 70, phase)),
      at(-34, 16, stores(), 0.8),
      ...gang(phase, ROBBER, [
        [0, 30],
        [32, 4],
        [34, 38],
      ]),
    ),
  (phase) =>
    camp(
      at(-22, -20, tent('#9a7650', '#3d70a6'), 0.9),
      at(-40, 14, banner('#3d70a6', 70, phase)),
      at(30, -26, horse('#4a3a34')),
      ...gang(phase, ROVER, [
        [-2, 32],
        [34, 8],
        [34, 40],
      ]),
    ),
  (phase) =>
    camp(
      at(-20, -22, tent('#ecc74e', palette.wood), 0.9),
      at(18, -36, banner('#f0b91e', 76, phase)),
      at(-42, 14, banner('#f0b91e', 62, phase)),
      ...gang(phase, TURBAN, [
        [0, 30],
        [32, 2],
        [34, 38],
      ]),
    ),
];
