/** The lines of a battle report. Each line from `GROUPS` on is what happens at one tick. */
export const ReportLine = {
  INIT: 1,
  LOST: 2,
  RESULT: 3,
  BONUS: 4,
  ITEM: 5,
  ATTACK: 6,
  DEFENCE: 7,
  HP: 8,
  GROUPS: 9,
} as const;

export const LINE_END = '\r\n';

/** What follows the time on a group's line, column by column. */
export const ACTION_COLUMNS = ['enter', 'move', 'attack', 'dead', 'hurt', 'hp'] as const;
export type ActionKind = (typeof ACTION_COLUMNS)[number];

/** Where each gain stands on the bonus line. */
export const BonusField = {
  copper: 0,
  food: 1,
  exp: 2,
  contribution: 3,
  gold: 6,
  silver: 7,
  tech: 8,
  troops: 9,
} as const;

export const TICK_MS = 100;
