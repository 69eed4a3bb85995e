/*
 * Turns a battle report's text into the typed record that the replay draws from. The text is split
 * into lines; the head lines are picked by their index in ReportLine and go each to a reader of
 * its own, and the lines from GROUPS on become the timed action groups. The readers split by ever
 * finer separators and put defaults in place of absent fields, so a broken part costs only itself.
 */
import { type RewardLine, resourceLines } from '@/game/rewards/AwardManager';
import { KeyValueBean, PlayerItem, PlayerTroop } from '@/protocol';
import { BonusField, LINE_END, ReportLine } from '@/rules/battle/reportFormat';
import { integer } from '@/rules/tables/cells';
import { type ActionGroup, parseGroup } from './parseActions';

/** One hero with his troops: what the replay shows of him, and how he fared. */
export interface BattleHeroResult {
  readonly attack: boolean;
  readonly playerName: string;
  /** The computer's armies have none. */
  readonly playerid: number | undefined;
  /**
   * The id by which the actions name this unit.
   */
  readonly battleId: number;
  readonly heroName: string;
  readonly heroQuality: number;
  readonly troopId: number;
  readonly num: number;
  /**
   * Derived as the starting count less those who remain.
   */
  readonly dead: number;
  readonly level: number;
  readonly kill: number;
  readonly exp: number;
  /**
   * Above 0 it names a halo picture; otherwise none is drawn.
   */
  readonly halo: number;
  readonly iconId: number;
}

export interface Strengths {
  readonly attack: number;
  readonly defence: number;
}

export interface BattleReport {
  readonly background: string;
  readonly weather: number;
  readonly terrain: number;
  readonly columns: number;
  readonly rows: number;
  readonly viewerIsAttack: boolean;
  readonly win: boolean;
  readonly items: readonly RewardLine[];
  /** The attacking side first. */
  readonly heros: readonly BattleHeroResult[];
  /**
   * The strengths at the start, which serve as the full length of the bars.
   */
  readonly fullStrength: Strengths;
  readonly groups: readonly ActionGroup[];
}

const YES = '1';
const USUAL_GRID = { columns: 13, rows: 5 };

/**
 * Drops empty pieces, so a missing text, a doubled separator or one at the end adds no entry.
 */
const entries = (text: string | undefined, separator: string) => (text ?? '').split(separator).filter(Boolean);

function readSetting(line = '') {
  const [scene = '', grid = ''] = line.split('|');
  const [background = '', weather, terrain] = scene.split(',');
  const [columns, rows] = grid.split(',');
  return {
    background,
    weather: integer(weather),
    terrain: integer(terrain),
    columns: integer(columns, USUAL_GRID.columns),
    rows: integer(rows, USUAL_GRID.rows),
  };
}

function readOutcome(line: string | undefined) {
  const [, side, winner] = line?.split('_') ?? [];
  const viewerIsAttack = side === YES;
  // Won when the viewer's side is the winner's. A missing line must be ruled out by itself,
  // because both comparisons with YES would then be false, hence equal, and count as a win.
  return { viewerIsAttack, win: line !== undefined && viewerIsAttack === (winner === YES) };
}

function readBonus(line = ''): RewardLine[] {
  const fields = line.split('|');
  // A negative amount counts as no gain.
  const gain = (name: keyof typeof BonusField) => Math.max(0, integer(fields[BonusField[name]]));
  // Written as id$count joined by @, so 3$20@4$5 is 20 of troop 3 and 5 of troop 4.
  const troops = entries(fields[BonusField.troops], '@').map((entry) => {
    const [troopId, count] = entry.split('$');
    return PlayerTroop.create({ troopId: integer(troopId), count: integer(count) });
  });
  const resources = resourceLines({
    copper: gain('copper'),
    food: gain('food'),
    exp: gain('exp'),
    merit: gain('contribution'),
    gold: gain('gold'),
    silver: gain('silver'),
    tech: gain('tech'),
  });
  return [...resources, ...troops.filter(({ count }) => count > 0)];
}

function readItem(entry: string): RewardLine[] {
  const [kind, id, amount] = entry.split('_');
  const count = integer(amount);
  // An entry without a positive amount yields an empty list, which flatMap removes.
  if (count <= 0) return [];
  return [
    kind === YES
      ? KeyValueBean.create({ id, icon: id, value: count })
      : PlayerItem.create({ itemId: id, icon: id, count }),
  ];
}

function readFighter(text: string, attack: boolean): BattleHeroResult[] {
  const [head = '', units] = text.split(':');
  const [type, idOrName = '', name = ''] = head.split('_');
  // A player's head holds the type, id and name; any other type has the name right after it, in
  // the id's place.
  const owner =
    type === YES ? { playerid: integer(idOrName), playerName: name } : { playerid: undefined, playerName: idOrName };
  return entries(units, '|').map((unit) => {
    // The gaps stand for fields that are not read. They must stay, since each value is known only
    // by its position.
    const [id, heroName = '', quality, troop, start, remain, level, kill, exp, , halo, , , icon] = unit.split('_');
    // Kept because it is also the fallback for those who remain: 100 at the start and 70 left make
    // 30 dead, and no remainder given makes 0.
    const num = integer(start);
    return {
      ...owner,
      attack,
      battleId: integer(id),
      heroName,
      heroQuality: integer(quality, 1),
      troopId: integer(troop),
      num,
      dead: num - integer(remain, num),
      level: integer(level),
      kill: integer(kill),
      exp: integer(exp),
      halo: integer(halo),
      iconId: integer(icon),
    };
  });
}

/** Never fails: a damaged or short report gives what can be read of it. */
export function parseReport(text: string): BattleReport {
  const lines = text.split(LINE_END);
  // A closing line end leaves an empty last piece. In a text cut off before its outcome, that
  // piece would otherwise pass for the outcome line and read as a win.
  if (lines.at(-1) === '') lines.pop();
  // One line holds a whole side, its fighters separated by exclamation marks and each with one or
  // more units.
  const side = (line: number, attack: boolean) =>
    entries(lines[line], '!').flatMap((fighter) => readFighter(fighter, attack));
  const [attack, defence] = lines[ReportLine.HP]?.split(':') ?? [];
  return {
    ...readSetting(lines[ReportLine.INIT]),
    ...readOutcome(lines[ReportLine.LOST]),
    items: [...readBonus(lines[ReportLine.BONUS]), ...entries(lines[ReportLine.ITEM], '|').flatMap(readItem)],
    heros: [...side(ReportLine.ATTACK, true), ...side(ReportLine.DEFENCE, false)],
    fullStrength: { attack: integer(attack), defence: integer(defence) },
    groups: lines.slice(ReportLine.GROUPS).flatMap((line) => parseGroup(line) ?? []),
  };
}
