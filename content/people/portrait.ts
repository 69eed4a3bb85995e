import { type Frame, mirrored } from '../art/svg';
import { warp } from '../paint/curves';
import { canvas, haze, hue, placed } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { el, join } from '../pipeline/svg';
import { COIFFURES } from './coiffures';
import { DRESSES } from './dress';
import { face, neck } from './face';
import { mouthAndBeard } from './hair';
import { HATS } from './hats';
import { HELMETS } from './helmets';
import type { Look } from './Look';
import { backdrop } from './scenery';

const BUST: Frame = { left: -152, top: -142, width: 304, height: 304 };
const HALF_LENGTH: Frame = { left: -200, top: -180, width: 400, height: 510 };
const HEADGEAR = { ...HELMETS, ...HATS, ...COIFFURES };
const HEAD_RADIUS = 58;
const TURN = 10;

/** Turns a head drawn from the front to a three-quarter view: what lies nearest the nose moves farthest. */
function turned(drawing: string, { breadth, tilt }: Look): string {
  const turn = (d: string) => warp(d, ([x, y]) => [(x + TURN * Math.max(0, 1 - (x / HEAD_RADIUS) ** 2)) * breadth, y]);
  return placed(0, 0, 1, drawing.replace(/ d="([^"]*)"/g, (_, d) => ` d="${turn(d)}"`), tilt);
}

/** A person down to the belt, with the point between the eyes near the origin. */
export function figure(look: Look): string {
  const { behind = '', front } = HEADGEAR[look.headgear](look);
  const body = DRESSES[look.dress](look);
  const drawing = join(
    look.weapon && look.weapon !== 'fan' && placed(112, -14, 1.35, weapon(look.weapon, { butt: 250 }), 7),
    turned(behind, look),
    neck(look),
    look.female && look.dress !== 'gown' ? el('g', { transform: 'scale(0.8 1)' }, body) : body,
    turned(face(look) + mouthAndBeard(look) + front, look),
    look.weapon === 'fan' && placed(-92, 138, 1.05, weapon('fan', { tassel: hue.jade }), -16),
  );
  return look.facesLeft ? mirrored(drawing) : drawing;
}

/** A square picture of head and shoulders before a painted backdrop. */
export const portrait = (look: Look, pixels = 400) =>
  canvas(BUST, pixels / BUST.width, backdrop(look), figure(look), haze(0, 200, 300, 70, hue.ink, 0.5));

/** A person down to the belt on a transparent ground, as a speaker or a lord is shown. */
export const halfLength = (look: Look, pixelsWide = 560) => canvas(HALF_LENGTH, pixelsWide / HALF_LENGTH.width, figure(look));
