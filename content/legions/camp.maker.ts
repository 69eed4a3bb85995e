import { palisade, watchtower } from '../art/fortification';
import { arrange, at, type Piece, paint, unproject } from '../art/iso';
import { mist, mountain, tree } from '../art/nature';
import { palette } from '../art/palette';
import { horse, soldier } from '../art/people';
import { banner, brazier, campfire, drum, stores, tent, weaponRack } from '../art/props';
import { circle, ellipse, linearGradient, moved, rect, spread, svgDocument, times, wash } from '../art/svg';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';

const FRAME = { left: 0, top: 0, width: 1430, height: 330 };
const HORIZON = 130;

/** Stands a piece at a point of the picture. */
const placed = (left: number, top: number, piece: Piece, scale = 1) => at(...unproject([left, top]), piece, scale);

function country(): string {
  const dice = random('legion camp');
  const range = (foot: number, height: number, color: string) =>
    spread(0, FRAME.width, 190)
      .map((x) => moved([x + dice.range(-40, 40), foot], mountain(x, 380, height * dice.range(0.6, 1), color).body))
      .join('');
  return [
    linearGradient('dusk', [
      [0, '#b8553a'],
      [1, '#fbd99a'],
    ]),
    linearGradient('plain', [
      [0, '#b3ad68'],
      [1, '#6f8443'],
    ]),
    rect(0, 0, FRAME.width, HORIZON, 'url(#dusk)'),
    circle([930, 44], 130, wash.glow),
    circle([930, 44], 28, '#fff3d0'),
    range(HORIZON, 115, '#9a8590'),
    rect(0, HORIZON - 4, FRAME.width, FRAME.height, 'url(#plain)'),
    moved([FRAME.width / 2, HORIZON], mist(3, FRAME.width * 1.2, 36, 0.4)),
    ellipse([1090, 270], 390, 95, '#c9b27c', { 'fill-opacity': 0.85 }),
  ].join('');
}

const squad = (left: number, top: number) =>
  times(12, (man) =>
    placed(
      left + (man % 4) * 24 - Math.floor(man / 4) * 24,
      top + (man % 4) * 9 + Math.floor(man / 4) * 12,
      soldier(),
      1.15,
    ),
  );

function camp(): Piece {
  return arrange(
    ...spread(40, 720, 62).map((x, index) => placed(x, 165 + (index % 3) * 34, tree('pine', index), 0.8)),
    placed(800, 205, palisade('y', 130)),
    placed(1390, 190, palisade('x', 110)),
    placed(880, 178, watchtower()),
    placed(1340, 172, watchtower()),
    placed(1120, 190, tent(), 2.1),
    placed(965, 180, tent(palette.paper, palette.blueTile), 1.1),
    placed(1268, 180, tent(palette.paper, palette.blueTile), 1.1),
    ...[1020, 1220].flatMap((x) => [placed(x, 226, banner(palette.lacquer, 96), 1.3), placed(x + 30, 244, brazier())]),
    placed(1130, 290, campfire(), 1.3),
    placed(1340, 238, drum(), 1.3),
    placed(1385, 290, stores(), 1.3),
    placed(850, 240, weaponRack(), 1.2),
    placed(790, 290, horse(), 1.3),
    ...squad(940, 258),
    ...squad(1260, 266),
  );
}

/** The camp behind a legion's name. Its left half stays quiet, for the writing. */
export default maker(async (out) => {
  await out.picture('scene/legion', svgDocument(FRAME, country() + paint(camp())), { quality: 88 });
});
