/*
 * Draws every figure in the foe's colour, with _foe ending each path.
 */
import { maker } from '../pipeline/maker';
import { CLOTH } from './colours';
import { drawArmy } from './figures';

export default maker((out) => drawArmy(out, '_foe', CLOTH.foe));
