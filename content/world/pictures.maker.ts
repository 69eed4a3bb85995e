import { readFileSync } from 'node:fs';
import { FieldConstant } from '@/protocol';
import { parseTable } from '@/rules/text/parseTable';
import { ORNAMENT_VARIANTS, templateOf } from '@/rules/world/layers';
import { svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { type Random, random } from '../pipeline/random';
import { CASTLE_PLANS, castle, fief } from './castles';
import { FIELD_PICTURES } from './fieldPictures';
import { groundTile } from './ground';
import { NATIONS } from './nations';
import { ORNAMENT_PICTURES, shore } from './ornamentPictures';
import { arrowHead, arrowShaft, fire, flag } from './signs';
import { ORNAMENTS } from './terrain';

const COLORS = 'assets/properties/properties_tiny_map.txt';
/** The Han have no colour on the mini map. */
const HAN_COLOR = '#6f5630';
const ARROWS = { green: '#4ade50', blue: '#45a8ff', red: '#f5452f' };
const FIRE_FRAMES = 8;

/** Each is centred on the cell's anchor. */
const cell = (drawing: string) => svgDocument({ left: -360, top: -260, width: 720, height: 520 }, drawing);
const fieldIcon = (drawing: string) => svgDocument({ left: -140, top: -150, width: 280, height: 230 }, drawing, 1.5);
const castleIcon = (drawing: string) => svgDocument({ left: -330, top: -230, width: 660, height: 410 }, drawing);

const variants = (name: string, draw: (dice: Random) => string) =>
  times(ORNAMENT_VARIANTS, (variant) => [`${name}/${variant}`, draw(random(`${name} ${variant}`))] as const);

export default maker(
  async (out) => {
    const colors = parseTable(readFileSync(COLORS, 'utf8'), '=');
    const fields = Object.entries(FIELD_PICTURES).map(([type, draw]) => [type, draw()] as const);
    const castles = CASTLE_PLANS.map((plan, index) => [`castle${index + 1}`, castle(plan)] as const);
    const town = [`${FieldConstant.TYPE_CITY}`, castles.at(-1)?.[1] ?? ''] as const;
    const ornaments = (Object.keys(ORNAMENTS) as (keyof typeof ORNAMENTS)[]).flatMap((kind) =>
      variants(templateOf(ORNAMENTS[kind]), ORNAMENT_PICTURES[kind]),
    );
    const cells = [...fields, town, ...castles, ['fief', fief()] as const, ...ornaments, ...variants('shore', shore)];
    const blaze = times(FIRE_FRAMES, (frame) => [`fire${frame}`, fire(frame / FIRE_FRAMES)] as const);
    const arrows = Object.entries(ARROWS).flatMap(([name, color]) => [
      [`${name}/shaft`, arrowShaft(color)],
      [`${name}/head`, arrowHead(color)],
    ]);

    await Promise.all([
      out.picture('filed/ground', await groundTile()),
      out.atlas('map/cells', Object.fromEntries(cells.map(([name, drawing]) => [name, cell(drawing)]))),
      out.atlas('map/signs', Object.fromEntries([...blaze, ...arrows]), { animations: { fire: blaze.map(([name]) => name) } }),
      ...fields.map(([type, drawing]) => out.picture(`filed/${type}`, fieldIcon(drawing))),
      out.picture(`filed/${town[0]}`, castleIcon(town[1])),
      ...castles.map(([name, drawing]) => out.picture(`icon/city_icon/${name}`, castleIcon(drawing))),
      ...NATIONS.map(({ id }) => out.picture(`icon/city_icon/flag_${id}`, flag((id > 0 && colors.get(`颜色.1.${id}`)) || HAN_COLOR))),
    ]);
  },
  { inputs: [COLORS] },
);
