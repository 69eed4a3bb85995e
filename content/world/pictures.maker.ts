/*
 * Renders the world map's pictures: the ground tile, an atlas of cells, an atlas of fire frames,
 * and separate icons for fields, castles and flags. Each drawing is made once as a fragment, and
 * `cell`, `fieldIcon` or `castleIcon` then frames it, so a field looks the same on the map and in
 * its icon.
 */
import { FieldConstant } from '@/protocol/constants';
import { ORNAMENT_VARIANTS, templateOf } from '@/rules/world/layers';
import { svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { type Random, random } from '../pipeline/random';
import { CASTLE_PLANS, castle, fief } from './castles';
import { FIELD_PICTURES } from './fieldPictures';
import { groundTile } from './ground';
import { COLORS, nationColor } from './nationColor';
import { NATIONS } from './nations';
import { ORNAMENT_PICTURES, shore } from './ornamentPictures';
import { fire, flag } from './signs';
import { ORNAMENTS } from './terrain';

const FIRE_FRAMES = 8;

/** Each is centred on the cell's anchor. */
const cell = (drawing: string) => svgDocument({ left: -360, top: -260, width: 720, height: 520 }, drawing);
/**
 * Reaches 150 above the anchor but only 80 below, since the scenes stand up from the ground.
 */
const fieldIcon = (drawing: string) => svgDocument({ left: -140, top: -150, width: 280, height: 230 }, drawing, 1.5);
const castleIcon = (drawing: string) => svgDocument({ left: -330, top: -230, width: 660, height: 410 }, drawing);

/**
 * Seeded by name and variant alone, so adding or reordering kinds leaves the other pictures as
 * they were.
 */
const variants = (name: string, draw: (dice: Random) => string) =>
  times(ORNAMENT_VARIANTS, (variant) => [`${name}/${variant}`, draw(random(`${name} ${variant}`))] as const);

export default maker(
  async (out) => {
    const fields = Object.entries(FIELD_PICTURES).map(([type, draw]) => [type, draw()] as const);
    const castles = CASTLE_PLANS.map((plan, index) => [`castle${index + 1}`, castle(plan)] as const);
    // The town borrows the last castle plan's drawing.
    const town = [`${FieldConstant.TYPE_CITY}`, castles.at(-1)?.[1] ?? ''] as const;
    const ornaments = (Object.keys(ORNAMENTS) as (keyof typeof ORNAMENTS)[]).flatMap((kind) =>
      variants(templateOf(ORNAMENTS[kind]), ORNAMENT_PICTURES[kind]),
    );
    // The names become keys of the atlas, where a repeated one would replace the earlier drawing.
    const cells = [...fields, town, ...castles, ['fief', fief()] as const, ...ornaments, ...variants('shore', shore)];
    // Phases run from 0 to 0.875; a frame at 1 would repeat the first one's smoke and sparks.
    const blaze = times(FIRE_FRAMES, (frame) => [`fire${frame}`, fire(frame / FIRE_FRAMES)] as const);

    await Promise.all([
      out.picture('filed/ground', await groundTile()),
      out.atlas('map/cells', Object.fromEntries(cells.map(([name, drawing]) => [name, cell(drawing)]))),
      out.atlas('map/fire', Object.fromEntries(blaze), {
        animations: { fire: blaze.map(([name]) => name) },
      }),
      ...fields.map(([type, drawing]) => out.picture(`filed/${type}`, fieldIcon(drawing))),
      out.picture(`filed/${town[0]}`, castleIcon(town[1])),
      ...castles.map(([name, drawing]) => out.picture(`icon/city_icon/${name}`, castleIcon(drawing))),
      ...NATIONS.map(({ id }) => out.picture(`icon/city_icon/flag_${id}`, flag(nationColor(id)))),
    ]);
  },
  { inputs: [COLORS] },
);
