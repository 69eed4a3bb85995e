import type { Point } from '@/platform/canvas/geometry';
import { Animation, clipName, Direction, isMirrored } from '@/rules/battle/ArrowUtils';
import { hostArt, USUAL_ROWS, unitArt } from './art';
import { type BattleField, CELL_SIZE } from './BattleField';
import type { Shot } from './Effects';
import { plus } from './flights';
import type { Soldier } from './Soldier';
import { ATTACK_CLIP_MS, type SoldierLit } from './SoldierLit';

/** One sprite of one frame. */
export interface Cel {
  readonly atlas: string;
  /** An animation of the atlas, or a single picture of it. */
  readonly clip: string;
  /** How many times the animation has played through. */
  readonly cycles: number;
  readonly at: Point;
  readonly mirrored?: boolean;
  /** Clockwise, in radians. */
  readonly rotation?: number;
  readonly alpha?: number;
  readonly scale?: number;
}

const CLIP_MS: Record<number, number> = {
  [Animation.STAND]: 1100,
  [Animation.MOVE]: 560,
  [Animation.ACT]: ATTACK_CLIP_MS,
};
const LOOP_MS = 900;
const FALL = { ms: 500, radians: 1.1 };
/** A figure's point is at his waist, and his picture is placed by his feet. */
const TO_FEET = { x: 0, y: -40 };
const TO_HALO = { x: 0, y: -20 };
const STILL_CLIP = clipName(Animation.STAND, Direction.UP);
const BANNER_BEHIND = 26;
/** From the foot of the pole to the middle of the banner's roundel. */
const ROUNDEL = { behind: 32, up: 116 };
const LOOK_BACK = 0.01;
/** How far a man throws himself at the enemy as he strikes. */
const LUNGE = 34;
const REEL = { ms: 320, reach: 12 };
const ON_THE_SPOT = { x: 0, y: 0 };
/** Where the middle of a side's onlookers stands, from its own edge of the field and from the farthest row. */
const HOST_POST = { inset: 400, behind: 4 };

const loop = (atlas: string, at: Point, elapsed: number): Cel => ({
  atlas,
  clip: 'play',
  cycles: elapsed / LOOP_MS,
  at,
});
const farthestFirst = (cels: Cel[]) => cels.sort((a, b) => b.at.y - a.at.y);
const backwards = (man: SoldierLit) => (isMirrored(man.dir) ? -1 : 1);
const poleOf = (man: SoldierLit) => plus(man.at, { x: backwards(man) * BANNER_BEHIND, y: TO_FEET.y + 1 });

/** Where the first character of a hero's name is written on his banner. */
export const roundelOf = ({ heroMan }: Soldier) =>
  plus(poleOf(heroMan), { x: backwards(heroMan) * ROUNDEL.behind, y: ROUNDEL.up });

/** From 0 up to 1 and back while the share runs from 0 to 1, and 0 afterwards. */
const swing = (share: number) => (share < 1 ? Math.sin(share * Math.PI) : 0);
const along = (direction: number, forth: number, back: number) =>
  Math.sign(direction & forth) - Math.sign(direction & back);

/** A man lunges as he strikes at close quarters, and reels when his unit is struck. */
function swayOf({ isMelee, struckAt }: Soldier, { kind, since, dir }: SoldierLit, now: number): Point {
  const lunge = isMelee && kind === Animation.ACT ? LUNGE * swing((now - since) / ATTACK_CLIP_MS) : 0;
  const reach = lunge - REEL.reach * swing((now - struckAt) / REEL.ms);
  return {
    x: reach * along(dir, Direction.RIGHT, Direction.LEFT),
    y: reach * along(dir, Direction.UP, Direction.DOWN),
  };
}

function figureCels(atlas: string, man: SoldierLit, now: number, isStill = false, sway = ON_THE_SPOT): Cel[] {
  const fallen = man.diedAt === undefined ? 0 : (now - man.diedAt) / FALL.ms;
  if (fallen >= 1) return [];
  return [
    {
      atlas,
      clip: isStill ? STILL_CLIP : clipName(man.kind, man.dir),
      cycles: (now - man.since) / (CLIP_MS[man.kind] ?? LOOP_MS),
      at: plus(plus(man.at, sway), TO_FEET),
      mirrored: isMirrored(man.dir),
      rotation: backwards(man) * fallen * FALL.radians,
      alpha: 1 - fallen ** 2,
    },
  ];
}

function shotCel({ atlas, flight, since }: Shot, now: number): Cel {
  const share = (now - since) / flight.duration;
  const [behind, at] = [flight.at(share - LOOK_BACK), flight.at(share)];
  return { ...loop(atlas, at, now - since), rotation: Math.atan2(at.x - behind.x, at.y - behind.y) };
}

/** Both sides' onlookers, who stand behind all that fights. */
export function hostCels({ report, width, clock: { now } }: BattleField): Cel[] {
  const { inset, behind } = HOST_POST;
  const y = Math.max(report.rows, USUAL_ROWS) * CELL_SIZE + behind;
  return [true, false].map((attack) => ({
    ...loop(hostArt(attack, report), { x: attack ? inset : width - inset, y }, now),
    mirrored: attack,
  }));
}

/** What the field looks like now, from the bottom up. */
export function sceneOf({ soldiers, effects, report, clock: { now } }: BattleField): Cel[] {
  const underfoot: Cel[] = [];
  const standing: Cel[] = [];
  for (const soldier of soldiers.value) {
    const { hero, heroMan, figures, isStill, nowDead, shown, at } = soldier;
    const art = unitArt(hero, report);
    if (!nowDead) underfoot.push(loop(art.ground, plus(at, TO_FEET), now));
    if (art.halo && shown.value) underfoot.push(loop(art.halo, plus(at, TO_HALO), now));
    const flag = { ...loop(art.flag, poleOf(heroMan), now + heroMan.atkTime), mirrored: !isMirrored(heroMan.dir) };
    standing.push(flag, ...figureCels(art.hero, heroMan, now));
    for (const { man } of figures)
      standing.push(...figureCels(art.troop, man, now, isStill, swayOf(soldier, man, now)));
  }
  const flashes = [...effects.flashes].map(({ atlas, at, since, duration }) => ({
    atlas,
    at,
    clip: 'play',
    cycles: (now - since) / duration,
  }));
  return [
    ...underfoot,
    ...farthestFirst(standing),
    ...[...effects.shots].map((shot) => shotCel(shot, now)),
    ...farthestFirst(flashes),
  ];
}
