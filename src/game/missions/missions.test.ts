/*
 * Checks how long marches take and what a revenge order sends. The first table feeds
 * `marchSeconds` directly with troops and techs. The second asks whole missions for their time,
 * under paces that are set before each test. Nearly all targets lie ten cells off, so the expected
 * seconds can be worked out by hand.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { FieldManager } from '@/game/fief/FieldManager';
import { CallBackMarchMission } from '@/game/siege/CallBackMarchMission';
import { MoveCityMapPointMission } from '@/game/siege/MoveCityMapPointMission';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { request } from '@/net';
import {
  BattleStationBean,
  BattleTargetBean,
  FiefInfoBean,
  HeroBean,
  MapCityBean,
  SimpleCityBean,
  TechConstants,
} from '@/protocol';
import { marchSeconds } from '@/rules/world/marchSeconds';
import { CityGarrisonMission } from './CityGarrisonMission';
import { CityMission } from './CityMission';
import { FiefMission } from './FiefMission';
import { FieldMission } from './FieldMission';
import { JoinStationBattleMission } from './JoinStationBattleMission';
import { RevengeMission } from './RevengeMission';
import { SweepNewMission } from './SweepNewMission';

const [INFANTRY, CAVALRY, ENGINES] = [1, 2, 6];
const { GEAR_TECH_TYPE: GEARS, FASTMARCH_TECH_TYPE: FAST_MARCH } = TechConstants;
/**
 * The distance from 0,0 is the root of 36 + 64, which is 10.
 */
const tenCellsAway = { x: 6, y: 8 };
const city = MapCityBean.create({ cityId: 1, ...tenCellsAway });
const fief = FiefInfoBean.create({ fiefId: 77, ...tenCellsAway });
/**
 * The ids run downwards and each fief id is ten times the hero's, so a sorted list or a wrong home
 * would show in the order sent.
 */
const heroes = [15, 12].map((id) => HeroBean.create({ id, fiefId: id * 10, troopId: INFANTRY }));

const joining = (target: Partial<BattleTargetBean>) =>
  new JoinStationBattleMission([], BattleStationBean.create({ target: BattleTargetBean.create(target) }), true);

beforeAll(() => startTestGame());
beforeEach(() => {
  logIn({ fiefs: [testFief()] });
  // Each kind of target has its own pair of values, so a total betrays which pair was used: ten
  // cells give 10 × 30 + 60 = 360 for a city, 10 × 20 + 7 = 207 for a fief and 10 × 10 + 5 = 105
  // for a field.
  Object.assign(FieldManager, {
    UNIT_TIME_CITY: 30,
    ADD_TIME_FOR_CITY: 60,
    UNIT_TIME_FIELD: 10,
    ADD_TIME_FOR_FIELD: 5,
    UNIT_TIME_FOR_FIEF: 20,
    ADD_TIME_FOR_FIEF: 7,
  });
});

describe('march time', () => {
  // Infantry takes 10 × 30 + 60 = 360. Cavalry beside it does not shorten that, and neither does
  // the troop id 0 or better gears without engines. Where nobody has troops, the base of 60 is
  // left.
  it.each([
    ['cavalry', [CAVALRY], {}, 247],
    ['the slowest troop', [CAVALRY, INFANTRY, 0], { [GEARS]: 4 }, 360],
    ['engines', [INFANTRY, ENGINES], {}, 488],
    ['engines with better gears', [INFANTRY, ENGINES], { [GEARS]: 4 }, 476],
    ['troops that have learnt to march', [CAVALRY, INFANTRY], { [FAST_MARCH]: 20 }, 310],
    ['nobody with troops', [0], {}, 60],
    ['nobody', [], {}, 60],
  ])('goes by %s', (_, troopIds, techs: Record<number, number>, seconds) => {
    const techValue = (type: number) => techs[type] ?? 0;
    const route = { from: { x: 0, y: 0 }, to: tenCellsAway, troopIds, techValue };
    expect(marchSeconds(route, { step: 30, base: 60 })).toBe(seconds);
  });

  // Missions come as functions because the table is built before the hooks have started the game
  // and set the paces. Garrisons and joined battles go without the added time: 10 × 30 = 300 for a
  // city, 10 × 20 = 200 for a fief. If a battle names both, the city's pace counts.
  it.each([
    ['a city', () => new CityMission(city), 360],
    ['a garrison', () => new CityGarrisonMission(city), 300],
    ['a fief', () => new FiefMission(fief), 207],
    ['a field', () => new FieldMission('', 6, 8, [], 0, undefined), 105],
    ['a battle for a city and a fief', () => joining({ city: SimpleCityBean.create(tenCellsAway), fief }), 300],
    ['a battle for a fief', () => joining({ fief }), 200],
    ['a battle for nothing', () => joining({}), 0],
    ['a revenge', () => new RevengeMission(fief, [], 'mail'), 207],
    ['a cell of a siege', () => new MoveCityMapPointMission(tenCellsAway), 10],
    ['a break-out', () => new CallBackMarchMission(), 0],
    ['a bandit camp', () => new SweepNewMission('', 6, 8, [], 0, undefined), 0],
  ])('has its own pace for %s', (_, mission, seconds) => {
    expect(mission().getMarchSecondsNew(heroes)).toBe(seconds);
  });
});

it("attacks from the first hero's fief", () => {
  const attack = vi.spyOn(request, 'battle_revengeFief');
  new RevengeMission(fief, [], 'mail').submit(heroes, () => false);
  // 150 is the fief of hero 15, who comes first in the list.
  expect(attack).toHaveBeenCalledWith(77, 150, '15,12', 'mail');
});
