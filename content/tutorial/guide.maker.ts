import { maker } from '../pipeline/maker';
import { SCRIPT } from './script';
import { look, press, tap, visit } from './steps';

/** Low enough to tell one small button from the next above it. */
const fromAbove = { ...press(), isAni: false, ArrowX: -110, ArrowY: 70 };

/** For a control, for a place on a map, from above, from the side, and for the end of a battle. */
const BARE_POINTERS = [look(), visit(), fromAbove, { ...look(), ArrowY: 0 }, tap()];

export default maker((out) => {
  out.json('json/guide', SCRIPT);
  out.json('json/guide1', [BARE_POINTERS]);
});
