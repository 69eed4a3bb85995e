import type { GuideTarget } from '@/game/guide/guideOverlay';
import { Relation } from '@/rules/siege/cells';
import type { Cell } from '@/rules/world/MapConst';
import { ENEMY } from './armies';
import { CITY } from './battlefield';

export interface Attack {
  /** The march's id. */
  march: number;
  target: Cell;
  /** What the captured cell becomes. */
  relation: Relation;
  /** The march fights on where it stands, so that others can join it. */
  inPlace?: boolean;
  /** No result is proclaimed. */
  silent?: boolean;
  /** The script waits for this capture. */
  awaited?: boolean;
}

/** What the player does on the real controls of a siege. */
export type Deed = 'order' | 'pick' | 'join' | 'confirm';

type Show =
  | { kind: 'dialogue' }
  | { kind: 'cell'; cell: Cell }
  | { kind: 'control'; target: GuideTarget; deed: Deed }
  | { kind: 'highlight'; target: GuideTarget }
  | { kind: 'picture'; picture: string };

export type Step = Show & {
  /** Set out as the step ends. */
  attacks?: readonly Attack[];
  /** Before they do, every arrow and fire is taken away. */
  clears?: boolean;
  /** A hero is announced before the step is shown. */
  afterHero?: boolean;
  /** The marches in the battle that the step's button joins. */
  fighters?: readonly number[];
};

const { OWN, ALLY } = Relation;
const OUTPOST: Cell = { x: 8, y: 5 };
const GATE: Cell = { x: 7, y: 5 };

const control = (deed: Deed, target: GuideTarget): Step => ({ kind: 'control', deed, target });
const say: Step = { kind: 'dialogue' };
const tapCell = (cell: Cell): Step => ({ kind: 'cell', cell });
const orderAttack = control('order', { anchor: 'SiegeBattleGuide/btn_attack' });
const orderJoin = (...fighters: number[]): Step => ({
  ...control('order', { anchor: 'SiegeBattleGuide/btn_join' }),
  fighters,
});
const pick = (march: number) => control('pick', { anchor: 'SiegeBattleGuide/mytroops', row: march - 1 });
const joinAttackers = control('join', { anchor: 'BattleInfoView/btn_join_attack' });
const confirm = (...attacks: Attack[]): Step => ({ ...control('confirm', { anchor: 'SiegeAttackView/btn' }), attacks });

const takes = (march: number, target: Cell, more?: Partial<Attack>): Attack => ({
  march,
  target,
  relation: OWN,
  ...more,
});
const allyTakes = (march: number, x: number, y: number, more?: Partial<Attack>) =>
  takes(march, { x, y }, { relation: ALLY, ...more });

export const FIRST_STEP = 1;
/** A hole without finger, arrow or words, for the hero's notice and the pictures. */
export const BARE_STEP = 44;

/** The siege, by the chapter's step indexes. Each step leads to the next, and the last to victory. */
export const SCRIPT: Readonly<Record<number, Step>> = {
  1: say,
  2: say,
  3: say,
  4: tapCell(OUTPOST),
  5: orderAttack,
  6: pick(2),
  7: confirm(takes(2, OUTPOST, { awaited: true })),

  8: tapCell(GATE),
  9: orderAttack,
  10: pick(3),
  11: confirm(takes(3, GATE, { inPlace: true })),
  12: say,
  13: say,
  14: tapCell(GATE),
  15: orderJoin(3),
  16: pick(1),
  17: joinAttackers,
  18: confirm(),
  19: {
    ...say,
    clears: true,
    attacks: [
      takes(1, GATE, { awaited: true }),
      takes(3, GATE, { silent: true }),
      allyTakes(4, 7, 6),
      allyTakes(5, 6, 3),
      allyTakes(6, 7, 3),
    ],
  },

  20: { ...say, afterHero: true },
  21: say,
  22: say,
  23: { kind: 'highlight', target: { anchor: 'SiegeBattleGuide/guide2_23' } },
  24: {
    ...say,
    attacks: [
      takes(ENEMY, { x: 6, y: 5 }, { relation: Relation.ENEMY }),
      allyTakes(4, 6, 6, { awaited: true }),
      allyTakes(5, 6, 4),
      allyTakes(6, 7, 4),
    ],
  },
  25: say,
  26: say,
  27: { kind: 'picture', picture: '26' },
  28: { kind: 'picture', picture: '27' },
  29: say,

  30: tapCell(CITY),
  31: orderAttack,
  32: pick(3),
  33: confirm(takes(3, CITY, { inPlace: true })),
  34: tapCell(CITY),
  35: orderJoin(3),
  36: pick(2),
  37: joinAttackers,
  38: confirm(takes(2, CITY, { inPlace: true })),
  39: tapCell(CITY),
  40: orderJoin(3, 2),
  41: pick(1),
  42: joinAttackers,
  43: { ...confirm(takes(1, CITY, { awaited: true }), takes(2, CITY), takes(3, CITY)), clears: true },
};
