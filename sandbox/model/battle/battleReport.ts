/*
 * Turns a finished skirmish into the text that the client replays. A header, the result, the
 * gains, both sides and their starting strengths come first, then one line for each tick with
 * events. The result, the gains and the count of felled enemies depend on the viewer, while the
 * events are the same for both parties.
 */
import { ACTION_COLUMNS, BonusField, LINE_END } from '@/rules/battle/reportFormat';
import { sum } from '@/rules/numbers';
import { type Counts, countsIn } from '../counts';
import type { Reward } from '../economy/rewards';
import type { Army } from './armies';
import { type Combatant, GRID, type Happening, type Skirmish } from './Skirmish';

/** Each battlefield's picture and kind of terrain. */
const BATTLEFIELDS = {
  plain: ['pingyuan1', 1],
  forest: ['senlin1', 2],
  hills: ['shandi1', 3],
  desert: ['shamo1', 4],
  snow: ['xuedi1', 5],
  city: ['chengchi1', 6],
} as const;
export type Battlefield = keyof typeof BATTLEFIELDS;

/**
 * What differs from one telling of the same fight to another, beside its setting.
 */
export interface Telling {
  field: Battlefield;
  weather: number;
  viewerAttacks: boolean;
  /** What the viewer gained. */
  gains: Reward;
  expOf(combatant: Combatant): number;
}

/** Heroes of this quality and above stand on a halo. */
const FIRST_HALO_QUALITY = 5;

/** The format has no escapes. */
const safe = (name: string) => name.replace(/[_|:!\r\n]/g, ' ');

/**
 * Each gain goes to the index that BonusField gives its name; what was not gained stays 0. Merit
 * is renamed because the format calls it contribution, and troops become one field, with $ inside
 * an entry and @ between entries.
 */
function bonusLine({ merit, troops, ...gains }: Reward): string {
  const troopList = countsIn(troops).map((entry) => entry.join('$'));
  const values: Record<string, unknown> = { ...gains, contribution: merit, troops: troopList.join('@') };
  const fields: unknown[] = Array(BonusField.troops + 1).fill(0);
  for (const [name, index] of Object.entries(BonusField)) fields[index] = values[name] ?? 0;
  return fields.join('|');
}

const itemEntries = (kind: number, counts?: Counts) => countsIn(counts).map((entry) => [kind, ...entry].join('_'));

/**
 * Units are joined by | and armies by !, each army behind its own head. A head has four fields for
 * a lord's army but two for one without a lord.
 */
function sideLine(side: Combatant[], { expOf }: Telling): string {
  const head = ({ lordId, name }: Army) =>
    (lordId === undefined ? [0, safe(name)] : [1, lordId, safe(name), 0]).join('_');
  const entry = (one: Combatant) => {
    const { name, quality, troopId, count, level, icon } = one.unit;
    // Quality 4 gives 0, 5 gives 1 and 6 gives 2.
    const halo = Math.max(0, quality - FIRST_HALO_QUALITY + 1);
    const results = [one.left, level, one.kills, expOf(one)];
    return [one.id, safe(name), quality, troopId, count, ...results, 0, halo, 0, 0, icon].join('_');
  };
  // Armies are told apart by identity, so two with the same name stay separate.
  const armies = [...new Set(side.map(({ army }) => army))];
  return armies
    .map(
      (army) =>
        `${head(army)}:${side
          .filter((one) => one.army === army)
          .map(entry)
          .join('|')}`,
    )
    .join('!');
}

/** One line for each tick at which something happened: the replay plays no more than a line a tick. */
function groupLines(happenings: Happening[]): string[] {
  // The skirmish notes its events in rising tick order and a Set keeps that order, so the lines
  // need no sorting.
  return [...new Set(happenings.map(({ tick }) => tick))].map((tick) => {
    const now = happenings.filter((happening) => happening.tick === tick);
    const column = (kind: string) => now.filter((each) => each.kind === kind).map(({ fields }) => fields.join('_'));
    // A kind with no event at this tick leaves its column empty, which keeps the later columns in
    // place. Two moves in one tick share a column, parted by |.
    return [tick, ...ACTION_COLUMNS.map((kind) => column(kind).join('|'))].join(':');
  });
}

/** The text from which the client replays a fight, as one of its parties saw it. */
export function writeReport(skirmish: Skirmish, telling: Telling): string {
  const { viewerAttacks, gains } = telling;
  const side = (attacks: boolean) => skirmish.combatants.filter((one) => one.attacks === attacks);
  const [picture, terrain] = BATTLEFIELDS[telling.field];
  const felled = sum(side(viewerAttacks).map(({ kills }) => kills));
  // The order of these lines is part of the format, so a line with nothing to tell stays as an
  // empty one.
  return [
    'battle',
    `${picture},${telling.weather},${terrain}|${GRID.columns},${GRID.rows}`,
    [0, Number(viewerAttacks), Number(skirmish.attackersWon), felled, 0, 0, gains.copper ?? 0, gains.food ?? 0].join(
      '_',
    ),
    viewerAttacks === skirmish.attackersWon ? '胜利' : '失败',
    bonusLine(gains),
    [...itemEntries(1, gains.equips), ...itemEntries(0, gains.items)].join('|'),
    sideLine(side(true), telling),
    sideLine(side(false), telling),
    skirmish.fullStrength.join(':'),
    ...groupLines(skirmish.happenings),
  ].join(LINE_END);
}
