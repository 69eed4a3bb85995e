/*
 * Makes the campaign map's pictures: one road landscape per scenery, four enemy strongholds, and
 * the marker and chest icons. The strongholds are assembled by site as the module loads, while the
 * landscapes are drawn when the maker runs.
 */
import { SCENERIES } from '@/rules/campaign/ladderRoad';
import { bastion, gate, palisade, tower, watchtower } from '../art/fortification';
import { hall } from '../art/hall';
import { arrange, at, onGround, type Piece, paint } from '../art/iso';
import { palette } from '../art/palette';
import { horse, soldier } from '../art/people';
import { banner, campfire, drum, tent, weaponRack } from '../art/props';
import { group, svgDocument } from '../art/svg';
import { clearing } from '../art/yard';
import { icon, medal } from '../icons/icon';
import { crossed } from '../icons/objects';
import { chest } from '../icons/wealth';
import { hue } from '../paint/paint';
import { maker } from '../pipeline/maker';
import { country } from './country';

const FRAME = { left: -150, top: -200, width: 300, height: 290 };
const FOE = '#3d70a6';

/**
 * The scale applies to the pieces but not to the clearing, which stays at 92 under each
 * stronghold. A large group such as the citadel can therefore be shrunk to 0.74 without shrinking
 * its ground.
 */
const site = (scale: number, ...pieces: Piece[]) =>
  svgDocument(FRAME, paint(at(0, 0, arrange(...pieces), scale), group({ opacity: 0.45 }, onGround(clearing(92)))), 1.5);

/**
 * The distance is measured before site scales the group: 52 in a camp at 1.25 becomes 65, and 100
 * in the citadel at 0.74 becomes 74.
 */
const guards = (y: number) => [-26, 26].map((x) => at(x, y, soldier(FOE), 1.1));

const keep = hall({ width: 84, depth: 60, height: 40, roof: palette.goldTile, storeys: 2, lanterns: true });

/**
 * The keys become the last part of the picture's path, as in campaign/fort, so renaming one
 * renames the output.
 */
const SITES = {
  camp0: site(
    1.25,
    at(0, -56, palisade('x', 110)),
    at(-56, 0, palisade('y', 110)),
    at(-12, -14, tent(palette.paper, FOE), 1.25),
    at(46, -34, banner(FOE, 92)),
    at(-38, 48, drum()),
    at(44, 16, campfire()),
    ...guards(52),
  ),
  camp1: site(
    1.25,
    at(-34, -38, watchtower(palette.thatch, 56)),
    at(32, -30, tent('#d9c39a', FOE)),
    at(-46, 20, weaponRack()),
    at(-52, 52, banner(FOE, 84)),
    at(52, 18, horse()),
    ...guards(48),
  ),
  fort: site(0.86, at(0, 0, gate('x', { flag: FOE, open: false })), ...guards(58)),
  citadel: site(
    0.74,
    at(-10, -50, bastion(120, 90, 64, keep)),
    at(96, -30, tower(palette.redTile, 1), 0.8),
    at(0, 50, gate('x', { roof: palette.redTile, flag: FOE, open: false })),
    ...guards(100),
  ),
};

export default maker(async (out) => {
  await Promise.all([
    ...SCENERIES.map((scenery) => out.picture(`campaign/road_${scenery}`, country(scenery))),
    ...Object.entries(SITES).map(([name, picture]) => out.picture(`campaign/${name}`, picture)),
    out.picture('campaign/marker', icon(medal(hue.red, crossed('sword')))),
    out.picture('campaign/chest', icon(chest(hue.red, hue.gold), 256)),
  ]);
});
