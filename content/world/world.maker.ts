/*
 * Turns the generated world into the client's files: its three layers, and two Chinese texts made
 * of key=value lines. The city names come from the same citySites that the layers are built from,
 * so the ids in the text agree with the cities on the map.
 */
import { LAYER_PATHS, writeLayer } from '@/rules/world/layers';
import { maker } from '../pipeline/maker';
import { citySites } from './cities';
import { FIELD_KINDS, type FieldKind } from './fieldKinds';
import { worldLayers } from './worldLayers';

const YIELDS: Record<FieldKind['yields'], string> = {
  food: '粮食',
  copper: '铜钱',
  tech: '科技点',
  silver: '白银',
  prestige: '功勋',
};

/** The bandit camps of the home city are named in the same table. */
const OTHER_FIELD_TEXTS = [
  '野地.9=城池',
  '野地.19=劫匪',
  '野地.20=流寇',
  '野地.21=黄巾军',
  '封地状态.0=正常',
  '封地状态.1=免战',
  '封地状态.2=新手',
];

/**
 * A kind of type 5 that yields copper gives 野地产出.5=铜钱 as its third line.
 */
const fieldTexts = ({ type, name, desc, yields }: FieldKind) => [
  `野地.${type}=${name}`,
  `野地.${type}.说明=${desc}`,
  `野地产出.${type}=${YIELDS[yields]}`,
  `野地产出类型.${type}=掠夺可获得${YIELDS[yields]}！`,
];

export default maker((out) => {
  const layers = worldLayers();
  out.text(LAYER_PATHS.data, writeLayer(layers.data));
  out.text(LAYER_PATHS.ornaments1, writeLayer(layers.ornaments1));
  out.text(LAYER_PATHS.ornaments2, writeLayer(layers.ornaments2));
  out.text(
    'lang/cn/city',
    citySites()
      .map(({ id, name }) => `city.${id}.name=${name}`)
      .join('\n'),
  );
  out.text('lang/cn/language_field', [...FIELD_KINDS.flatMap(fieldTexts), ...OTHER_FIELD_TEXTS].join('\n'));
});
