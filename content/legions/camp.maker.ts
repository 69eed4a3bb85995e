/*
 * Paints a military camp twice, once for a wide frame and once for a tall one. Each scene is a
 * list of props set at x, y and scale, which arrange combines and paint turns into markup. That
 * markup follows the evening landscape in the document, so the camp stands in front of it.
 */
import { palisade, watchtower } from '../art/fortification';
import { arrange, paint } from '../art/iso';
import { palette } from '../art/palette';
import { horse, person, soldier } from '../art/people';
import { banner, brazier, campfire, drum, stores, tent, weaponRack } from '../art/props';
import { type Frame, svgDocument } from '../art/svg';
import { country, EVENING, placed, squad, treeLine } from '../art/vista';
import { maker } from '../pipeline/maker';

/**
 * In both frames left is minus half the width, so x 0 is the middle and the props' x values count
 * from there.
 */
const WIDE: Frame = { left: -715, top: 0, width: 1430, height: 330 };
const TALL: Frame = { left: -170, top: 0, width: 340, height: 780 };

const lesserTent = () => tent(palette.paper, palette.blueTile);

/** Its left half stays quiet, for the writing. */
const camp = () =>
  arrange(
    ...treeLine(-700, 0, 185, 0.8),
    placed(85, 205, palisade('y', 130)),
    placed(675, 190, palisade('x', 110)),
    placed(165, 178, watchtower()),
    placed(625, 172, watchtower()),
    placed(405, 190, tent(), 2.1),
    ...[250, 553].map((x) => placed(x, 180, lesserTent(), 1.1)),
    ...[305, 505].flatMap((x) => [placed(x, 226, banner(palette.lacquer, 96), 1.3), placed(x + 30, 244, brazier())]),
    placed(415, 290, campfire(), 1.3),
    placed(625, 238, drum(), 1.3),
    placed(670, 290, stores(), 1.3),
    placed(135, 240, weaponRack(), 1.2),
    placed(75, 290, horse(), 1.3),
    ...squad(225, 258, 4, 3, soldier(), 1.15),
    ...squad(545, 266, 4, 3, soldier(), 1.15),
  );

/**
 * The same props are laid out again for a narrow frame, x -170 to 170, not scaled down from the
 * wide scene: soldiers stand at 1.8 here against 1.15 there, with one figure in gold before the
 * large tent.
 */
const muster = () =>
  arrange(
    ...treeLine(-170, 170, 275, 0.55),
    placed(-110, 335, palisade('y', 130), 1.1),
    placed(110, 335, palisade('x', 130), 1.1),
    placed(125, 350, watchtower(), 1.35),
    placed(-135, 372, lesserTent(), 1.2),
    placed(0, 400, tent(), 2.3),
    ...[-108, 92].map((x) => placed(x, 462, banner(palette.lacquer, 110, x / 300), 1.7)),
    placed(0, 480, person({ robe: palette.gold, hat: 'helmet', tool: 'sabre' }), 2),
    placed(-66, 492, brazier(), 1.5),
    placed(140, 505, drum(), 1.7),
    ...squad(-70, 560, 3, 3, soldier(), 1.8),
    ...squad(90, 610, 3, 3, soldier(), 1.8),
  );

/** A legion's camp: wide behind its name, and tall beside its lists. */
export default maker(async (out) => {
  // The landscapes are awaited while the list is being built, so the second picture is begun only
  // after its own landscape is ready.
  await Promise.all([
    out.picture('scene/legion', svgDocument(WIDE, (await country(WIDE, 125, EVENING)) + paint(camp())), {
      quality: 88,
    }),
    out.picture('scene/muster', svgDocument(TALL, (await country(TALL, 240, EVENING)) + paint(muster())), {
      quality: 88,
    }),
  ]);
});
