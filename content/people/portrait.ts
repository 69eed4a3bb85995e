import { type Frame, mirrored } from '../art/svg';
import { warp } from '../paint/curves';
import { canvas, haze, hue, placed } from '../paint/paint';
import { type Weapon, weapon } from '../paint/weapons';
import { el, join } from '../pipeline/svg';
import { COIFFURES } from './coiffures';
import { arms, DRESSES } from './dress';
import { face, neck } from './face';
import { mouthAndBeard } from './hair';
import { HATS } from './hats';
import { HELMETS } from './helmets';
import type { Look } from './Look';
import { backdrop } from './scenery';
import { staged } from './staging';

const BUST: Frame = { left: -152, top: -142, width: 304, height: 304 };
const HALF_LENGTH: Frame = { left: -200, top: -180, width: 400, height: 510 };
const HEADGEAR = { ...HELMETS, ...HATS, ...COIFFURES };
const HEAD_RADIUS = 58;
const TURN = 13;
const NECK_OVERLAP = 6;

/** Turns a head drawn from the front to a three-quarter view: what lies nearest the nose moves farthest. */
function turned(drawing: string, { breadth, tilt }: Look): string {
  const turn = (d: string) => warp(d, ([x, y]) => [(x + TURN * Math.max(0, 1 - (x / HEAD_RADIUS) ** 2)) * breadth, y]);
  return placed(
    0,
    NECK_OVERLAP,
    1,
    drawing.replace(/ d="([^"]*)"/g, (_, d) => ` d="${turn(d)}"`),
    tilt,
  );
}

/** A weapon as it shows over the shoulder: a sword by its hilt, any other by its head. */
function shouldered(kind: Weapon): string {
  const drawing = weapon(kind, { butt: 230 });
  if (kind === 'sword' || kind === 'sabre') return placed(72, 106, 1.7, drawing, 204);
  if (kind === 'bow') return placed(104, 34, 1.6, drawing, 168);
  return placed(102, kind === 'crossbow' ? 30 : -12, 1.4, drawing, 7);
}

/** A person down to the belt, with the point between the eyes near the origin. */
export function figure(look: Look): string {
  const { behind = '', front } = HEADGEAR[look.headgear](look);
  const body = DRESSES[look.dress](look) + arms(look);
  const drawing = join(
    look.weapon && look.weapon !== 'fan' && shouldered(look.weapon),
    turned(behind, look),
    neck(look),
    look.female && look.dress !== 'gown' ? el('g', { transform: 'scale(0.8 1)' }, body) : body,
    turned(face(look) + mouthAndBeard(look) + front, look),
    look.weapon === 'fan' && placed(-74, 152, 1.25, weapon('fan', { tassel: hue.jade }), -28),
  );
  return look.facesLeft ? mirrored(drawing) : drawing;
}

interface Options {
  /** The picture's width. */
  pixels?: number;
  /** Drawn over the figure, in its units. */
  foreground?: string;
}

/** A square picture of head and shoulders before a painted backdrop. */
export const portrait = (look: Look, { pixels = 400, foreground }: Options = {}) =>
  canvas(BUST, pixels / BUST.width, backdrop(look), figure(look), haze(0, 200, 300, 70, hue.ink, 0.5), foreground);

/** As `portrait`, in a pose and lit from behind. */
export const heroicPortrait = (look: Look, { pixels = 440 }: Options = {}) =>
  canvas(BUST, pixels / BUST.width, backdrop(look), staged(look, figure));

/** A person down to the belt on a transparent ground, as a speaker or a lord is shown. */
export const halfLength = (look: Look, { pixels = 560, foreground }: Options = {}) =>
  canvas(HALF_LENGTH, pixels / HALF_LENGTH.width, figure(look), foreground);
