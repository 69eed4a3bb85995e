/*
 * Writes the rule tables as JSON, each from the rows that its own module builds.
 */
import { maker } from '../pipeline/maker';
import { buildingRows } from './buildings';
import { equipRows } from './equipment';
import { itemRows, shopRows } from './items';
import { mallRows } from './mall';
import { exerRows } from './stages';
import { techRows } from './techs';
import { troopRows } from './troops';

/**
 * The builders take no arguments, so a table's content is changed in its module and not here.
 */
export default maker((out) => {
  out.json('json/buildingdata', buildingRows());
  out.json('json/techdata', techRows());
  out.json('json/troopdata', troopRows());
  out.json('json/equipdata', equipRows());
  out.json('json/exers', exerRows());
  out.json('json/itemdata', itemRows());
  out.json('json/shopitem', shopRows());
  out.json('json/mallitem', mallRows());
});
