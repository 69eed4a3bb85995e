/*
 * Draws the siege map's pictures and hands them to the pipeline: one atlas of cells, a preview for
 * each kind, the victory picture and the town ground. Raw drawings are gathered first, as pairs of
 * name and SVG. The same drawings are then framed around their origin for the atlas and cropped
 * differently for the previews, so a change to a drawing shows in both.
 */
import { SiegeBattleFiledType as Kind } from '@/protocol/EnumType';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { svgDocument, times } from '../art/svg';
import { maker } from '../pipeline/maker';
import { random } from '../pipeline/random';
import { maskPictures, road, townGround } from './ground';
import { kindPictures, outpost, VARIED } from './plots';
import { rampartPictures } from './rampart';
import { triumph } from './triumph';

const { MAP_SCALE, VARIANTS } = SiegeConst;

const PREVIEW = { left: -130, top: -115, width: 260, height: 180 };
const PREVIEW_SCALE = 1.8;
/** The picture that stands for a kind which has several. */
const PREVIEWED_AS = {
  [Kind.shuling]: `${Kind.shuling}/0`,
  [Kind.senling]: `${Kind.senling}/0`,
  [Kind.city]: `${Kind.city}_4`,
};

const centred = (width: number, height: number, drawing: string) =>
  svgDocument({ left: -width / 2, top: -height / 2, width, height }, drawing, MAP_SCALE);
const framed = (width: number, height: number, pictures: (readonly [string, string])[]) =>
  pictures.map(([name, drawing]) => [name, centred(width, height, drawing)]);

export default maker(async (out) => {
  // The seed is the name and variant alone, so adding a kind leaves the other drawings as they
  // were, while renaming one gives it new random details.
  const varied = Object.entries(VARIED).flatMap(([name, draw]) =>
    times(VARIANTS, (variant) => [`${name}/${variant}`, draw(random(`${name} ${variant}`), variant)] as const),
  );
  const kinds = Object.entries(kindPictures());
  const frames = [
    ...framed(480, 440, [...varied, ...kinds, ...rampartPictures()]),
    ...framed(280, 140, [...maskPictures(), ['road/x', road('x')], ['road/y', road('y')]]),
  ];
  const drawings = new Map([...varied, ...kinds]);
  // Names with an underscore are left out here, and a kind with several pictures is looked up by
  // one full name. A name that `drawings` lacks yields an empty picture, not an error, so
  // PREVIEWED_AS must follow the keys above.
  const previews = [
    ...kinds.filter(([name]) => !name.includes('_')),
    ...Object.entries(PREVIEWED_AS).map(([kind, name]) => [kind, drawings.get(name) ?? ''] as const),
    [Kind.suijigezi, outpost()] as const,
  ];
  await Promise.all([
    out.atlas('siege/cells', Object.fromEntries(frames)),
    ...previews.map(([kind, drawing]) =>
      out.picture(`siege/kind/${kind}`, svgDocument(PREVIEW, drawing, PREVIEW_SCALE)),
    ),
    out.picture('siege/victory', triumph()),
    out.picture('siege/town', centred(1900, 960, townGround())),
  ]);
});
