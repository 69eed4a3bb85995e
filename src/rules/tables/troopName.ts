import { properties, texts } from '../text';

const barracks = properties('properties_barracks');
const troop = texts('troop');

/** The troop table has no names: they are texts. An id that is not above 0 stands for no troops. */
export function troopName(id: number): string {
  return id <= 0 ? barracks('未配兵') : (troop.maybe(`troop.${id}.name`) ?? '');
}
