/*
 * Draws one picture per table row, filing items under their icon field and equipment under its id,
 * and finishes when the last has been written.
 */
import { maker } from '../pipeline/maker';
import { EQUIPMENT } from '../tables/equipment';
import { ITEMS } from '../tables/items';
import { equipmentIcon } from './equipment';
import { icon } from './icon';
import { itemIcon } from './items';

export default maker(async (out) => {
  await Promise.all([
    ...ITEMS.map((item) => out.picture(`icon/item_icon/${item.icon}`, icon(itemIcon(item)))),
    ...EQUIPMENT.map((piece) => out.picture(`icon/equip_icon/${piece.id}`, icon(equipmentIcon(piece)))),
  ]);
});
