/*
 * Computes a row for each level of each technology from formulas instead of listing them. Costs
 * and times start out linear and steepen after level 2, while the effect grows evenly. Specialised
 * technologies also name the general ones they need, at half their own level.
 */
import { TechConstants as Tech } from '@/protocol/constants';
import type { TechRow } from '@/rules/tables/TechRuleData';
import { cells, roundTo, upTo } from './rows';

const LEVELS = 30;
const PERCENT_PER_LEVEL = 2;
const TROOPS_PER_LEVEL = 10;

const ATTACK = Tech.HARNESSMAKE_TECH_TYPE;
const DEFENCE = Tech.PROTECTSKILL_TECH_TYPE;
const LIFE = Tech.WARLANDREMDY_TECH_TYPE;

/** The general technologies that a specialised one builds on. */
const FOUNDATIONS: Record<number, number[]> = {
  [Tech.INFANTRYSKILL_TECH_TYPE_AT]: [ATTACK],
  [Tech.CAVALRYSKILL_TECH_TYPE]: [ATTACK],
  [Tech.MECHANICAL_TECH_TYPE]: [ATTACK],
  [Tech.GEAR_TECH_TYPE]: [ATTACK],
  [Tech.INFANTRYSKILL_TECH_TYPE]: [DEFENCE],
  [Tech.CAVALRYSKILL_TECH_TYPE_DEF]: [DEFENCE],
  [Tech.MECHANICAL_TECH_TYPE_DEF]: [DEFENCE],
  [Tech.GEAR_TECH_TYPE_DEF]: [DEFENCE],
  [Tech.INFANTRYSKILL_TECH_TYPE_HP]: [LIFE],
  [Tech.CAVALRYSKILL_TECH_TYPE_HP]: [LIFE],
  [Tech.MECHANICAL_TECH_TYPE_HP]: [LIFE],
  [Tech.GEAR_TECH_TYPE_HP]: [LIFE],
  [Tech.TROOP_TECH_TYPE]: [Tech.IMPRESSMENT_TECH_TYPE, Tech.CASTIRON_TECH_TYPE],
};

function prerequisites(type: number, level: number): string {
  // Rounds down, so level 1 needs nothing and level 5 needs its foundations at level 2.
  const needed = Math.floor(level / 2);
  const foundations = needed > 0 ? (FOUNDATIONS[type] ?? []) : [];
  // Pairs are joined by '#' and a technology without foundations gives an empty string.
  return foundations.map((foundation) => `${foundation},${needed}`).join('#');
}

function techRow(type: number, level: number): TechRow {
  // The first two levels are a beginner's; the steep part of each curve starts after them.
  const advanced = Math.max(level - 2, 0);
  // At level 3 `advanced` is 1, so copper is 150 + 50 = 200, as 39.06 rounds to 50, and cd is 1008
  // rounded to 1020.
  return cells({
    id: (type - 1) * LEVELS + level,
    type,
    level,
    copper: 50 * level + roundTo(50, 20_000 * (advanced / 8) ** 3),
    cd: roundTo(30, 300 * level * 1.12 ** advanced),
    funcValue: level * (type === Tech.TROOP_TECH_TYPE ? TROOPS_PER_LEVEL : PERCENT_PER_LEVEL),
    needpoint: 140 * level ** 2,
    prepose: prerequisites(type, level),
  });
}

export function techRows(): TechRow[] {
  // Rows come out in id order, because ids count through the levels of one type before the next.
  return upTo(Tech.MAX_TECH_ID).flatMap((type) => upTo(LEVELS).map((level) => techRow(type, level)));
}
