import type { Point } from '@/platform/canvas/geometry';
import { Direction } from '@/rules/battle/ArrowUtils';
import { ACTION_COLUMNS, type ActionKind } from '@/rules/battle/reportFormat';
import { integer } from '@/rules/tables/cells';

export type Action =
  | { kind: 'enter'; id: number; cell: Point; direction: number }
  | { kind: 'move'; id: number; cell: Point; ticks: number }
  | { kind: 'attack'; id: number; targetId: number; crit: boolean; skillId: number }
  | { kind: 'dead'; id: number; left: number }
  | { kind: 'hp'; attack: number; defence: number }
  | { kind: 'effect'; id: number; effectId: number; cells: readonly Point[] };

export interface ActionGroup {
  /** In ticks from the start of the play. */
  readonly time: number;
  readonly actions: readonly Action[];
}

const required = (field: string | undefined) => integer(field, Number.NaN);
const decimal = (field = '') => Number.parseFloat(field);

function cellOf(field = ''): Point {
  const [x, y] = field.split(',');
  return { x: required(x), y: required(y) };
}

/** Each target is a unit's id and its cell, and ends in a dash. */
function cellsOf(targets = ''): Point[] {
  const cells = targets.split('-').map((target) => cellOf(target.slice(target.indexOf(',') + 1)));
  return cells.filter(({ x, y }) => Number.isFinite(x + y));
}

/** The area effect is a kind of action for which a report has no column as yet. */
type Kind = ActionKind | 'effect';

const READERS: Record<Kind, (fields: string[]) => Action | undefined> = {
  enter: ([id, cell, facing]) => ({
    kind: 'enter',
    id: required(id),
    cell: cellOf(cell),
    direction: integer(facing, Direction.UP),
  }),
  move: ([id, cell, ticks]) => ({ kind: 'move', id: required(id), cell: cellOf(cell), ticks: integer(ticks) }),
  attack: ([id, target, crit, skill]) => ({
    kind: 'attack',
    id: required(id),
    targetId: required(target),
    crit: integer(crit) > 0,
    skillId: integer(skill),
  }),
  dead: ([id, left]) => ({ kind: 'dead', id: required(id), left: required(left) }),
  // A hurt shows nothing: the dead column carries the new count, and the last column the strengths.
  hurt: () => undefined,
  hp: ([attack, defence]) => ({ kind: 'hp', attack: decimal(attack), defence: decimal(defence) }),
  effect: ([id, effect, , targets]) => ({
    kind: 'effect',
    id: required(id),
    effectId: required(effect),
    cells: cellsOf(targets),
  }),
};

function isSound(action: Action): boolean {
  const values = [...Object.values(action), ...('cell' in action ? Object.values(action.cell) : [])];
  return values.every((value) => typeof value !== 'number' || Number.isFinite(value));
}

/** A text that lacks a number which its action needs gives none. */
export function createAction(kind: Kind, text: string): Action | undefined {
  const action = READERS[kind](text.split('_'));
  return action && isSound(action) ? action : undefined;
}

/** A line without a time gives no group. */
export function parseGroup(line: string): ActionGroup | undefined {
  const [first, ...columns] = line.split(':');
  const time = required(first);
  if (!Number.isFinite(time)) return undefined;
  const actions = ACTION_COLUMNS.flatMap((kind, index) =>
    (columns[index] ?? '').split('|').flatMap((text) => createAction(kind, text) ?? []),
  );
  return { time, actions };
}
