import { svgDocument } from '../art/svg';
import { arena } from '../home/landmarks';
import { maker } from '../pipeline/maker';

const FRAME = { left: -250, top: -200, width: 500, height: 340 };

/** The arena's building, large enough to head its screens. */
export default maker(async (out) => {
  await out.picture('scene/arena', svgDocument(FRAME, arena(), 1.5));
});
