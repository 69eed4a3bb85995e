// Frames are open in the middle, to be laid over a picture of the same size.
import { type Frame, repeat } from '../art/svg';
import { box, flip, oval, whole } from '../paint/curves';
import { bead, canvas, hue, jewel, line, metal, placed } from '../paint/paint';
import { maker } from '../pipeline/maker';
import { join } from '../pipeline/svg';
import { upTo } from '../tables/rows';
import { gradeColor } from './icon';

/**
 * Centred on 0, so that a corner drawn once can be turned about the middle to reach the other
 * three.
 */
const FRAME: Frame = { left: -64, top: -64, width: 128, height: 128 };
const SCALE = 2.5;
const QUALITIES = 7;

/**
 * Silver up to quality 3, gold from 4.
 */
const trim = (quality: number) => (quality > 3 ? hue.gold : hue.silver);

/**
 * The flipped inner box cuts the opening and leaves a band 5.5 wide. Corners appear from quality 2
 * and the foot ornament from 5. Its jewel takes the colour of the next grade, so gradeColor is
 * asked for 8 at quality 7.
 */
const square = (quality: number) =>
  join(
    metal(box(-63, -63, 126, 126, 6) + flip(box(-57.5, -57.5, 115, 115, 3)), gradeColor(quality)),
    quality > 1 &&
      repeat(4, (corner) =>
        placed(
          0,
          0,
          1,
          metal('M-63 -63L-38 -63L-43 -56L-50 -56L-50 -50L-56 -50L-56 -43L-63 -38Z', trim(quality)) +
            bead(-56, -56, 1 + quality / 2, gradeColor(quality)),
          corner * 90,
        ),
      ),
    quality > 4 && metal(whole('M0 63L24 63Q12 56 8 56L0 49'), hue.gold) + jewel(0, 57, 3.4, gradeColor(quality + 1)),
  );

/**
 * A ring 8 wide, its hole again cut by a negative radius. The added 45 sets the four studs on the
 * diagonals.
 */
const round = (quality: number) =>
  metal(oval(0, 0, 62) + oval(0, 0, -54, 54), gradeColor(quality)) +
  line(oval(0, 0, 54), trim(quality), 1.6) +
  repeat(4, (stud) => placed(0, 0, 1, jewel(0, -57, 3.6, gradeColor(quality)), stud * 90 + 45));

const FRAMES = { 'hero/head_': square, 'equip/head_': square, 'hero/fight_box_': square, 'hero/city_box_': round };

/**
 * Four prefixes with seven qualities each give 28 pictures, the quality ending the name.
 */
export default maker(async (out) => {
  await Promise.all(
    Object.entries(FRAMES).flatMap(([prefix, draw]) =>
      upTo(QUALITIES).map((quality) => out.picture(`icon/${prefix}${quality}`, canvas(FRAME, SCALE, draw(quality)))),
    ),
  );
});
