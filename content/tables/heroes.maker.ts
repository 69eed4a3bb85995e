/*
 * Writes the hero rows as JSON and the condition table as text.
 */
import { maker } from '../pipeline/maker';
import { heroRows } from './heroes';
import { conditionTable } from './traits';

export default maker((out) => {
  out.json('json/herodata', heroRows());
  out.text('lang/cn/skilleffect', conditionTable());
});
