/*
 * Draws the eight cards of the campaign menu, one scene for each target id. The scenes are
 * finished strings, built once when the module loads, partly from local drawings and partly from
 * art that the home and world pictures also use. The maker then sets each over a landscape lit by
 * its hour, with a line of trees between the two except at night.
 */
import { gate, tower, wall } from '../art/fortification';
import { cottage, hall } from '../art/hall';
import { arrange, box, masonry, type Piece, paint, stack } from '../art/iso';
import { palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import { banner, cart, drum, flame, haystack, smoke, stall, stores } from '../art/props';
import { type Frame, moved, svgDocument } from '../art/svg';
import { country, EVENING, type Hour, MORNING, placed, squad, treeLine } from '../art/vista';
import { SQUATTERS } from '../home/bandits';
import { arena, drillGround } from '../home/landmarks';
import { maker } from '../pipeline/maker';
import { FIELD_PICTURES } from '../world/fieldPictures';

const FRAME: Frame = { left: -210, top: 0, width: 420, height: 300 };
const HORIZON = 84;
const FOE = '#3d70a6';

const HARVEST: Hour = { sky: '#e0a45a', haze: '#fdecc0', far: '#c9b68c', near: '#7c8458', ground: [140, 140, 62] };
/**
 * Compared by identity in the maker, so a copy of this object with the same colours would bring
 * the trees back.
 */
const NIGHT: Hour = { sky: '#1c2244', haze: '#b5583c', far: '#574a66', near: '#30304a', ground: [44, 52, 48] };

const woods = () => paint(arrange(...treeLine(-210, 210, 116, 0.4)));
const drawn = (...pieces: Piece[]) => paint(arrange(...pieces));
/**
 * The smoke starts 14 units above the foot of the fire, times the scale, and the flame is drawn
 * over it: at scale 2.2 and y = 138 the smoke stands at 107.2. The flame's argument comes from x,
 * so that fires at different places differ in shape.
 */
const blaze = (x: number, y: number, scale: number) =>
  moved([x, y - 14 * scale], smoke('#2a2024'), scale * 0.8) + moved([x, y], flame(x / 50), scale);

const duellist = (robe: string, tool: 'spear' | 'sabre', facing: 'left' | 'right') =>
  person({ robe, hat: 'helmet', tool, swing: 50, facing });

/**
 * The fighters are a drawing of their own, added after the stage. They stand at y = 195, less than
 * the stage's 205, and still have to appear on top of it.
 */
const duel = () =>
  drawn(
    ...[-150, 130].map((x) => placed(x, 170, banner(x < 0 ? palette.lacquer : FOE, 90), 1.4)),
    placed(0, 205, box(120, 120, 20, palette.stone, { facing: masonry, top: palette.lacquer })),
    ...[-160, 160].map((x) => placed(x, 232, drum(), 1.4)),
  ) +
  drawn(
    placed(-48, 195, duellist(palette.gold, 'spear', 'right'), 2.4),
    placed(48, 195, duellist(FOE, 'sabre', 'left'), 2.4),
  );

/**
 * The walls are listed from the farthest, y = 108, to the nearest, y = 250. The fire follows them
 * and the attackers come last, so the flames cover the wall but not the squad.
 */
const siege = () =>
  paint(
    stack(
      placed(-120, 108, tower(palette.slateTile, 1), 0.62),
      placed(-55, 140, wall('x', 130), 0.62),
      placed(35, 185, gate('x', { flag: FOE, open: false }), 0.68),
      placed(165, 250, wall('x', 230), 0.62),
    ),
  ) +
  blaze(130, 196, 1.6) +
  drawn(
    ...squad(-110, 196, 5, 3, person({ robe: palette.lacquer, hat: 'helmet', tool: 'spear', facing: 'right' }), 1.1),
    placed(-160, 200, banner(palette.lacquer, 80)),
  );

/**
 * The fires are added after the sorted pieces and so lie over the roofs. Each belongs to a
 * building by position alone: moving the cottage at (-135, 168) means moving the blaze at (-130,
 * 138) too.
 */
const raid = () =>
  drawn(
    placed(20, 170, hall({ width: 104, depth: 62, roof: palette.slateTile, lanterns: true }), 0.95),
    placed(-135, 168, cottage(54, 40, palette.thatch)),
    placed(160, 200, haystack(), 1.3),
    placed(-100, 232, horse('#4a3a34'), 1.5),
    placed(90, 236, cart(stores()), 1.3),
    ...[-40, 0].map((x) => placed(x, 238 + x / 5, soldier(), 1.5)),
  ) +
  blaze(-130, 138, 2.2) +
  blaze(52, 122, 2.6) +
  blaze(160, 186, 1.5);

const estate = () =>
  drawn(
    placed(0, 168, hall({ width: 110, depth: 66, roof: palette.jadeTile, storeys: 2, lanterns: true }), 0.85),
    placed(-140, 190, stall(palette.lacquer), 1.2),
    placed(135, 190, cart(), 1.3),
    placed(170, 160, haystack(), 1.2),
    placed(70, 230, stores(), 1.4),
    placed(-60, 228, person({ robe: palette.blueTile, facing: 'right' }), 1.5),
    placed(-10, 236, person({ robe: palette.mud, hat: 'straw', tool: 'hoe' }), 1.5),
  );

/** By the id of the target. */
const SCENES: Record<number, [Hour, string]> = {
  1: [MORNING, moved([0, 196], drillGround(), 0.86)],
  2: [EVENING, moved([0, 190], SQUATTERS[1]?.(0) ?? '', 1.3)],
  3: [NIGHT, raid()],
  4: [HARVEST, moved([0, 190], FIELD_PICTURES[1]?.() ?? '', 1.65)],
  5: [EVENING, siege()],
  6: [HARVEST, duel()],
  7: [MORNING, moved([0, 186], arena(), 0.9)],
  8: [MORNING, estate()],
};

/** The cards of the campaign menu, whose feet lie under the writing. */
export default maker(async (out) => {
  await Promise.all(
    Object.entries(SCENES).map(async ([id, [hour, scene]]) => {
      // From back to front: landscape, trees, scene.
      const picture = (await country(FRAME, HORIZON, hour)) + (hour === NIGHT ? '' : woods()) + scene;
      await out.picture(`campaign/target${id}`, svgDocument(FRAME, picture, 1.25), { quality: 88 });
    }),
  );
});
