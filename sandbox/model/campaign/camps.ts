/*
 * Places up to five bandit camps around a lord's fief and works them out anew whenever they are
 * asked for, from his level, the fief's location and a seeded draw. All that is stored is which
 * spots have been beaten. Routing a camp records its spot, pushes the shorter list to the client
 * and schedules the job that frees the spot again. The same seeded draw also supplies the guards
 * of plot stages.
 */
import { FieldEnemyBean, type HeroBean } from '@/protocol';
import { MINUTE_MS } from '@/rules/time';
import { random } from '../../../content/pipeline/random';
import { EQUIPMENT } from '../../../content/tables/equipment';
import type { Role } from '../../../content/tables/heroes';
import { upTo } from '../../../content/tables/rows';
import { PLOT_STAGES } from '../../../content/tables/stages';
import { TROOPS, type Troop } from '../../../content/tables/troops';
import { deeds, job, type Lord, lordState, type Realm, refuse } from '../../core';
import { type Reward, rewardFields } from '../economy/rewards';
import { createHero } from '../heroes/createHero';
import { NO_PLOT_STAGE } from '../lord/ladder';
import { locationOf } from '../lord/location';
import { profileOf } from '../lord/profile';

const PLAIN = 1;
const MOST_LEADERS = 5;
const RETURN_MS = 30 * MINUTE_MS;

/** By spot: the kind that camps there, and its cell's offset from the fief. */
const SPOTS = [
  { type: 3, dx: 0, dy: 1 },
  { type: 1, dx: -1, dy: 1 },
  { type: 2, dx: -1, dy: 0 },
  { type: 2, dx: 1, dy: 1 },
  { type: 1, dx: 1, dy: 0 },
];

/** By kind, from 1: robbers, rovers, Yellow Turbans. */
const KINDS: { host: Troop['host']; extra: () => Reward }[] = [
  { host: 'bandit', extra: () => ({ items: { qianghuashi: 2 } }) },
  { host: 'bandit', extra: () => ({ tech: 50 }) },
  { host: 'turban', extra: () => ({ equips: Object.fromEntries(EQUIPMENT.slice(0, 1).map(({ id }) => [id, 1])) }) },
];

/**
 * A leader's role follows the arm of the troops drawn for him, so every arm needs an entry here.
 */
const LEADERS: Record<Troop['arm'], Role> = {
  infantry: 'infantry',
  cavalry: 'cavalry',
  archers: 'archer',
  machines: 'strategist',
  retinue: 'infantry',
};

interface Camp {
  /**
   * The position in `SPOTS`. It is part of the band's seed and the key by which a beaten camp is
   * remembered, so reordering the spots changes both.
   */
  index: number;
  type: number;
  x: number;
  y: number;
  level: number;
  heroes: HeroBean[];
  reward: Reward;
}

/** The same seed gives the same band, so that the one fought is the one that was scouted. */
function band(realm: Realm, seed: string, host: Troop['host'], level: number): HeroBean[] {
  // This one generator picks the troops and is then handed to `createHero`, so the order of the
  // draws decides the result.
  const chance = random(seed);
  const troops = TROOPS.filter((troop) => troop.host === host);
  // One leader for every twelve levels begun: level 30 gives 3, and from level 49 on there are
  // five.
  const leaders = Math.min(Math.ceil(level / 12), MOST_LEADERS);
  return upTo(leaders).map(() => {
    const { id, arm } = chance.pick(troops);
    // At level 30 each leader has 20 + 30 * 15 = 470 troops.
    return createHero(realm, { level, quality: 1, role: LEADERS[arm], troopId: id, troops: 20 + level * 15 }, chance);
  });
}

/** Those who hold a plot in one of its stages. */
export function plotGuard(realm: Realm, stageId: number): HeroBean[] {
  const stage = PLOT_STAGES.find(({ id }) => id === stageId) ?? refuse('关卡不存在');
  const heroes = band(realm, `plot ${stageId}`, 'bandit', stageId - NO_PLOT_STAGE);
  // Only the first leader takes the commander's name; for the others `Object.assign` gets `false`
  // and adds nothing.
  return heroes.map((hero, index) => Object.assign(hero, index === 0 && { name: stage.commander }));
}

const routedOf = lordState('routedCamps', (): { spots: number[] } => ({ spots: [] }));

/** The camps keep pace with the lord, and follow his fief when it moves. */
export function campsOf(lord: Lord): Camp[] {
  const { level } = profileOf(lord);
  const home = locationOf(lord);
  // The beaten spots are filtered out only after the mapping, so that each index still matches its
  // place in `SPOTS`. At level 10 every camp gives 3000 copper and 5000 food, besides the extra of
  // its kind.
  return SPOTS.map(({ type, dx, dy }, index) => {
    const kind = KINDS[type - 1];
    const heroes = band(lord.realm, `camp ${index} ${level}`, kind?.host ?? 'bandit', level);
    const reward = { copper: 300 * level, food: 500 * level, ...kind?.extra() };
    return { index, type, x: home.x + dx, y: home.y + dy, level, heroes, reward };
  }).filter(({ index }) => !routedOf(lord).spots.includes(index));
}

/**
 * Refuses if no camp stands on the cell now, be it beaten or left behind when the fief moved.
 */
export function campAt(lord: Lord, x: number, y: number): Camp {
  return campsOf(lord).find((camp) => camp.x === x && camp.y === y) ?? refuse('贼寇已被剿灭');
}

export function campRecords(lord: Lord): FieldEnemyBean[] {
  return campsOf(lord).map(({ heroes, reward, ...camp }) =>
    FieldEnemyBean.create({ ...camp, ...rewardFields(reward), heros: heroes, terrainId: PLAIN, dropTroops: [] }),
  );
}

const showCamps = (lord: Lord) => lord.push('FieldEnemyUpdate', { enemyList: campRecords(lord) });

// Level and location both feed `campsOf`, so a change in either makes the list that the client
// holds out of date.
deeds.on('levelReached', showCamps);
deeds.on('fiefMoved', showCamps);

/**
 * The spots must be stored before the push, because the pushed list is built from them.
 */
function setRouted(lord: Lord, spots: number[]): void {
  routedOf(lord).spots = spots;
  showCamps(lord);
}

/**
 * The job carries ids and looks the lord up when it runs; if he is no longer found, nothing
 * happens.
 */
const banditsReturn = job('banditsReturn', (realm, { lordId, index }: { lordId: number; index: number }) => {
  const lord = realm.lordById(lordId);
  if (lord)
    setRouted(
      lord,
      routedOf(lord).spots.filter((spot) => spot !== index),
    );
});

/** Clears a beaten camp from the map until its bandits return. */
export function routCamp(lord: Lord, { index }: Camp): void {
  setRouted(lord, [...routedOf(lord).spots, index]);
  // The camp comes back 30 minutes after its defeat.
  banditsReturn.at(lord.realm, lord.realm.now + RETURN_MS, { lordId: lord.id, index });
}
