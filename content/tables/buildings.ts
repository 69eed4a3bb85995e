/*
 * Generates the building rule table from curves, which are functions from a level to a number.
 * Each building type bundles curves for its costs, build time, output and capacity, and
 * `buildingRows` evaluates the bundle at each level, type after type.
 */
import type { BuildingRow } from '@/rules/tables/BuildingRuleData';
import { cells, roundTo, upTo } from './rows';

const LEVELS = 40;
/** Up to this level every build is short enough to finish for free. */
const LAST_QUICK_LEVEL = 3;

type Curve = (level: number) => number;

/**
 * Level 1 costs `first`, rounded; `rising(500, 1.2)` gives about 1149 at level 2, hence 1150.
 */
const rising = (first: number, exponent: number, step = 10): Curve => {
  return (level) => roundTo(step, first * level ** exponent);
};

/**
 * The 12 percent surcharge compounds only above LAST_QUICK_LEVEL: level 5 multiplies by 1.12
 * twice.
 */
const buildTime = (first: number): Curve => {
  return (level) => roundTo(10, first * level ** 1.35 * 1.12 ** Math.max(level - LAST_QUICK_LEVEL, 0));
};

interface BuildingCurves {
  food: Curve;
  copper: Curve;
  cd: Curve;
  /** Per hour. */
  output?: Curve;
  /** The limit that the building raises. */
  capacity: Curve;
}

const hall: BuildingCurves = {
  // The power of `level - 1` vanishes at level 1, leaving the base of 250.
  food: (level) => 250 + roundTo(50, 50 * (level - 1) ** 2.6),
  copper: rising(300, 2),
  cd: buildTime(110),
  capacity: (level) => level + 2,
};

function plotBuilding(food: number, copper: number, capacity: Curve, output?: Curve): BuildingCurves {
  return { food: rising(food, 2), copper: rising(copper, 2), cd: buildTime(60), capacity, output };
}

const houses = plotBuilding(150, 60, rising(500, 1.2), rising(600, 1.2));
const farm = plotBuilding(60, 100, rising(5000, 2.4, 1000), rising(100, 2.4));
const academy = plotBuilding(180, 200, rising(5000, 1.3, 100), rising(240, 1.3));
const troopBuilding = plotBuilding(200, 150, rising(50, 1));
const hospital = plotBuilding(160, 160, rising(500, 1.2));

/** In the order of the building types, from 1. */
const BUILDINGS = [hall, houses, farm, academy, troopBuilding, troopBuilding, hospital];

/**
 * Each type owns a block of LEVELS ids: farm is type 3, so its level 5 is 2 * 40 + 5 = 85.
 * Changing LEVELS or the order of BUILDINGS renumbers rows.
 */
export function buildingRows(): BuildingRow[] {
  return BUILDINGS.flatMap((curves, index) =>
    upTo(LEVELS).map((level) =>
      cells({
        id: index * LEVELS + level,
        type: index + 1,
        level,
        food: curves.food(level),
        copper: curves.copper(level),
        cd: curves.cd(level),
        effectType: 0,
        effectNumber: curves.output?.(level) ?? 0,
        designateMax: curves.capacity(level),
      }),
    ),
  );
}
