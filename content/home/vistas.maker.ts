/*
 * Composes four background scenes, two for building plots and two for soldiers, and writes them
 * out as pictures. Each starts from a landscape made by country, with the near things laid over it
 * as a second string. Places are given in the picture itself, and things lower down are mostly
 * drawn at a larger scale, which gives the depth. The two soldier scenes share one camp and differ
 * in what covers it.
 */
import { palisade, watchtower } from '../art/fortification';
import { arrange, paint } from '../art/iso';
import { ribbon, winding } from '../art/land';
import { bush, rock, tree } from '../art/nature';
import { palette } from '../art/palette';
import { soldier } from '../art/people';
import { banner, brazier, drum, tent, weaponRack } from '../art/props';
import { type Frame, type Point, polygon, rect, svgDocument, times } from '../art/svg';
import { country, EVENING, type Hour, MORNING, placed, treeLine } from '../art/vista';
import { maker } from '../pipeline/maker';

/** Each is laid out around x 0, where the screen stands its subject. */
const frameOf = (width: number, height: number): Frame => ({ left: -width / 2, top: 0, width, height });
/**
 * With x 0 in the middle, this frame runs from -300 to 300.
 */
const TALL = frameOf(600, 760);
const WIDE = frameOf(1000, 380);

/**
 * The lower ribbon is 12 wider, so a border of 6 shows on each side of the surface.
 */
function lane(width: number, ...course: Point[]): string {
  const middle = winding(course);
  return polygon(ribbon(middle, width + 12), '#b9a56e', { opacity: 0.7 }) + polygon(ribbon(middle, width), '#dcc58f');
}

/**
 * The near trees, bushes and rocks keep to the sides and leave the middle to the subject. The
 * lane's last point, at x -340, lies beyond the frame's edge at -300, so the road runs out of the
 * picture instead of ending in it.
 */
const tallPlot = () =>
  paint(
    arrange(
      ...treeLine(-300, 300, 280, 0.6),
      ...treeLine(-310, -190, 350, 1),
      ...treeLine(200, 310, 360, 1),
      placed(262, 690, tree('blossom', 3), 1.6),
      placed(185, 700, bush(2), 1.5),
      placed(135, 640, rock(2), 1.1),
      placed(-255, 560, bush(4), 1.3),
    ),
    lane(54, [-40, 500], [-150, 580], [-220, 650], [-340, 700]),
  );

/**
 * Here the lane leaves through the bottom: its last point is at 410, below the height of 380.
 */
const widePlot = () =>
  paint(
    arrange(
      ...treeLine(-500, 500, 150, 0.45),
      ...treeLine(-500, -290, 215, 0.9),
      ...treeLine(290, 500, 225, 0.9),
      placed(400, 360, tree('blossom', 3), 1.3),
      placed(300, 340, bush(2), 1.2),
      placed(-400, 300, rock(2)),
    ),
    lane(40, [-30, 250], [-140, 310], [-240, 345], [-330, 410]),
  );

/** The camp behind a soldier, who hides its middle. */
const paradeGround = () =>
  paint(
    arrange(
      placed(-170, 372, palisade('y', 190), 1.5),
      placed(170, 372, palisade('x', 190), 1.5),
      placed(215, 400, watchtower(), 2),
      ...[-200, -135, 130].map((x, index) => placed(x, 430 - index * 12, banner(palette.lacquer, 110, index / 3), 2.2)),
      placed(-235, 510, tent(), 2),
      placed(235, 540, drum(), 2.2),
      placed(-240, 660, weaponRack(), 2.4),
      placed(250, 690, brazier(), 2.6),
    ),
  );

/** Sinks the camp into the background. */
const dusk = () => rect(TALL.left, 0, TALL.width, TALL.height, '#2a1218', { opacity: 0.45 });

/**
 * Twenty men in four ranks of five, the first two in blue and the last two in lacquer red, like
 * two sides facing each other.
 */
const muster = () =>
  paint(
    arrange(
      ...times(20, (man) => {
        // Files step right and down, ranks left and down, which sets the block at a slant. Man 7
        // has file 2 and rank 1, so he stands at x 22, y 559.
        const [file, rank] = [man % 5, Math.floor(man / 5)];
        const robe = rank < 2 ? palette.blueTile : palette.lacquer;
        return placed(-20 + (file - rank) * 42, 490 + (file + rank) * 23, soldier(robe), 2);
      }),
    ),
  );

/** The landscapes in which the screens show a building or a soldier. */
export default maker(async (out) => {
  // The landscape must come first, as near is painted over it.
  const vista = async (name: string, frame: Frame, horizon: number, hour: Hour, near: string) =>
    out.picture(`scene/${name}`, svgDocument(frame, (await country(frame, horizon, hour)) + near), { quality: 88 });
  // Dusk darkens the camp only in the parade scene; in the drill scene the men are painted over it
  // undimmed.
  await Promise.all([
    vista('plot_tall', TALL, 230, MORNING, tallPlot()),
    vista('plot_wide', WIDE, 120, MORNING, widePlot()),
    vista('parade', TALL, 310, EVENING, paradeGround() + dusk()),
    vista('drill', TALL, 310, EVENING, paradeGround() + muster()),
  ]);
});
