/*
 * Drives the fief manager with server pushes and replies, and checks the fiefs, heroes, dialogs
 * and costs that result. Every test starts from a fresh login with the opening of screens stubbed,
 * so dialogs are only recorded. The groups go from the fief list through buildings and new heroes
 * to strength and upkeep.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { TimeManager } from '@/game/TimeManager';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { SoundUntils } from '@/platform/SoundUntils';
import {
  BakCityEffectBean,
  BuildingBean,
  BuildingUpdate,
  type FiefDataBean,
  FiefDataUpdate,
  HeroBean,
  HeroListResponse,
  HeroUpdate,
  InjurePlayerTroop,
  InjureTroopsUpdate,
  NetConst,
  PlayerTroop,
  PlayerTroopRule,
  PlayerTroopsRuleResponse,
  ProduceInfoBean,
  ProduceInfoUpdate,
  present,
} from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { currentScene, guide, MainConst, screens } from '@/ui';
import { FieldManager } from './FieldManager';

/**
 * The values that pushes carry as their update type.
 */
const [ADD, UPDATE, REMOVE] = [1, 2, 3];
const fiefs = FieldManager.instance;

const pushFief = (updateType: number, fiefData: FiefDataBean) =>
  gameNet.emit(NetConst.FiefDataUpdate, FiefDataUpdate.create({ updateType, fiefData }));
const pushBuilding = (values: Partial<BuildingBean>) =>
  gameNet.emit(NetConst.BuildingUpdate, BuildingUpdate.create({ fiefId: 1, building: BuildingBean.create(values) }));
const pushHero = (updateType: number, values: Partial<HeroBean>) =>
  gameNet.emit(NetConst.HeroUpdate, HeroUpdate.create({ updateType, herBean: HeroBean.create(values) }));

let open: MockInstance<typeof screens.open>;
/**
 * Only the names of the opened screens, in order.
 */
const opened = () => open.mock.calls.map(([name]) => name);

beforeAll(() => startTestGame());
beforeEach(() => {
  open = vi.spyOn(screens, 'open').mockReturnValue();
  logIn();
});
afterEach(() => vi.restoreAllMocks());

describe('fiefs', () => {
  it('keep the fief in view on the id that requests carry', () => {
    const inView = () => [fiefs.getLastId(), FieldData.instance.curFiefDataBean?.cityName];
    pushFief(UPDATE, testFief({ cityName: '洛阳' }));
    pushFief(ADD, testFief({}, 2));
    pushFief(UPDATE, testFief({ cityName: '许昌' }, 2));
    expect(inView()).toEqual([1, '洛阳']);
    // Until here the view stays on fief 1, although fief 2 was added and updated. Removing the
    // fief in view then falls back to fief 1.
    fiefs.setLastId(2);
    expect(inView()).toEqual([2, '许昌']);
    pushFief(REMOVE, testFief({}, 2));
    expect([...inView(), fiefs.isMyFief(2)]).toEqual([1, '洛阳', false]);
  });

  it('and their heroes are updated wherever they are listed', () => {
    // The update type doubles as the level and the city type, so the result tells which push came
    // last. Adding the same id twice leaves two entries, and the update must reach both, hence two
    // values of 2. Fief 1 is not among the fiefs for dispatch.
    for (const updateType of [ADD, ADD, UPDATE]) {
      pushHero(updateType, { id: 7, level: updateType });
      pushFief(updateType, testFief({ cityType: updateType }, 2));
    }
    expect(FieldData.instance.heros.map(({ level }) => level)).toEqual([UPDATE, UPDATE]);
    expect(fiefs.getDispatchFields().map(({ cityType }) => cityType)).toEqual([UPDATE, UPDATE]);
  });

  it('hear of their heroes also while out of view', () => {
    const heros = [HeroBean.create({ id: 7 })];
    // The hero lives in fief 2 while fief 1 is in view. The nested lists show that the change
    // lands in his own fief and that nothing is added to the other.
    logIn({ fiefs: [testFief(), testFief({ heros }, 2)] });
    const levels = () => fiefs.getFields().map((fief) => present(fief.heros).map(({ level }) => level));
    pushHero(UPDATE, { id: 7, level: 9 });
    expect(levels()).toEqual([[], [9]]);
    pushHero(REMOVE, { id: 7 });
    expect(levels()).toEqual([[], []]);
  });

  it('take the heroes that were asked for them, though another is in view by then', () => {
    logIn({ fiefs: [testFief(), testFief({}, 2)] });
    // The request goes out for fief 1, and the view moves to fief 2 before the reply. The hero
    // must still end up in fief 1.
    fiefs.reloadHeroes();
    fiefs.setLastId(2);
    gameNet.emit(NetConst.Hero_getPlayerHeros_Reader, HeroListResponse.create({ heros: [HeroBean.create({ id: 7 })] }));
    expect(fiefs.getFields().map(({ heros }) => present(heros).length)).toEqual([1, 0]);
  });

  it('replace a production queue by position, or add it', () => {
    // The third push has the position of the first, so it takes that queue's place in the list
    // instead of being appended. Its noPopulation flag proves the replacement.
    for (const values of [{ position: -2 }, { position: 5 }, { position: -2, noPopulation: true }]) {
      const produceInfo = ProduceInfoBean.create(values);
      gameNet.emit(NetConst.ProduceInfoUpdate, ProduceInfoUpdate.create({ fiefId: 1, produceInfo }));
    }
    expect(fiefs.getField(1)?.produceInfos).toMatchObject([{ position: -2, noPopulation: true }, { position: 5 }]);
  });
});

describe('a building push', () => {
  // Each row gives the pushed values, a step that sets the scene, the number of sounds and the
  // dialogs expected. The tutorial and other scenes suppress the dialog but not the sound. A
  // building still at work, or one with no higher level, causes neither.
  it.each([
    ['a finished upgrade', { level: 2 }, () => {}, 1, ['BuildSuccessDialog']],
    ['one finished in the tutorial', { level: 2 }, () => Object.assign(guide, { running: true }), 1, []],
    ['one finished in another scene', { level: 2 }, () => Object.assign(currentScene, { value: 'Login' }), 1, []],
    ['a level gained while still at work', { level: 2, status: 3 }, () => {}, 0, []],
    ['no level gained', { level: 1 }, () => {}, 0, []],
  ])('of %s', (_, values, arrange, sounds, dialogs) => {
    const play = vi.spyOn(SoundUntils, 'playSound').mockImplementation(() => undefined);
    arrange();
    pushBuilding({ type: 1, ...values });
    // The new level is stored in every case, whether or not the player is told.
    expect(FieldData.instance.getHallLevel()).toBe(values.level);
    expect(play).toHaveBeenCalledTimes(sounds);
    expect(opened()).toEqual(dialogs);
  });

  it('of an academy on no known plot adds nothing, yet fetches the technologies', () => {
    const fetch = vi.spyOn(request, 'tech_alltechInfo');
    pushBuilding({ type: 4, position: -1, level: 1 });
    // The one building that the test fief starts with is still the only one.
    expect(FieldData.instance.buildings).toHaveLength(1);
    expect(fetch).toHaveBeenCalledOnce();
  });
});

describe('a new hero', () => {
  // An ordinary hero and the player's own captive each get their dialog, while status 13 opens
  // none. All three are stored all the same.
  it.each([
    [0, ['GetHeroDialog']],
    [5, ['GetCaptiveDialog']],
    [13, []],
  ])('of status %i opens %j', (status, dialogs) => {
    pushHero(ADD, { id: 7, status });
    expect(fiefs.getHeroBean(7)?.status).toBe(status);
    expect(opened()).toEqual(dialogs);
  });

  it('waits for the end of a battle, and only the last is announced, once', () => {
    // During a battle the hero is only remembered, and hero 8 overwrites hero 7. The first call
    // afterwards forgets him as it announces him, so the second finds nobody.
    MainConst.isJoinBattleView = true;
    pushHero(ADD, { id: 7 });
    pushHero(ADD, { id: 8 });
    expect(open).not.toHaveBeenCalled();
    fiefs.showGetHero();
    fiefs.showGetHero();
    expect(open.mock.calls).toMatchObject([['GetHeroDialog', { hero: { id: 8 } }]]);
  });

  it('is never announced if he came during the tutorial', () => {
    // A hero who comes while the tutorial runs is not even remembered, so ending it brings up
    // nothing.
    guide.running = true;
    pushHero(ADD, { id: 7 });
    guide.running = false;
    fiefs.showGetHero();
    expect(open).not.toHaveBeenCalled();
  });

  it('is not announced to the next account', () => {
    MainConst.isJoinBattleView = true;
    pushHero(ADD, { id: 7 });
    // Forgetting the player must also drop the hero who was still waiting to be announced.
    forgetPlayer();
    logIn();
    fiefs.showGetHero();
    expect(open).not.toHaveBeenCalled();
  });
});

// The clock stands at four hours and the last gain at one second, so three full hours have passed.
// At 10 an hour, 20 becomes 50, and 85 stops at 100 instead of 115. The stored time advances by
// exactly three hours, which keeps the started hour. A hero already above the maximum keeps both
// his strength and his time.
it.each([
  ['every full hour since the last', { strength: 20, lastRegainStrengthTime: 1000 }, 50, 1000 + 3 * HOUR_MS],
  ['no more than they can have', { strength: 85, lastRegainStrengthTime: 1000 }, 100, 1000 + 3 * HOUR_MS],
  ['nothing beyond it, and take nothing away', { strength: 120, lastRegainStrengthTime: 1000 }, 120, 1000],
  ['nothing when the last hour is unknown', { strength: 20 }, 20, 0],
])('heroes regain %s', (_, values, strength, lastRegainStrengthTime) => {
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockReturnValue(4 * HOUR_MS);
  logIn({ fiefs: [testFief({ heros: [HeroBean.create({ strengthMax: 100, ...values })] })] });
  fiefs.restHeroes();
  const rested = fiefs.getFields();
  expect(rested[0]?.heros).toMatchObject([{ strength, lastRegainStrengthTime }]);
  fiefs.restHeroes();
  // With no full hour left to credit, the second call must leave the very same array, not an equal
  // copy.
  expect(fiefs.getFields()).toBe(rested);
});

it('only heroes in service ask for their points to be spent', () => {
  const hasPoints = (status: number) => {
    logIn({ fiefs: [testFief({ heros: [HeroBean.create({ status, remainPoint: 1 })] })] });
    return fiefs.isHeroHavePoint();
  };
  // Status 0 is in service and 5 is a captive, whose unspent point does not count.
  expect([0, 5].map(hasPoints)).toEqual([true, false]);
});

describe('upkeep', () => {
  it('feeds idle, wounded and led troops that have a rule', () => {
    // Troop 9 has no rule and eats nothing, and the gap in the hero list must do no harm.
    const fief = testFief({
      playerTroops: [1, 9].map((troopId) => PlayerTroop.create({ troopId, count: 10 })),
      injureTroops: [InjurePlayerTroop.create({ troopId: 1, count: 4 })],
      heros: [undefined, HeroBean.create({ troopId: 2, currTroop: 5 })],
    });
    logIn({ fiefs: [fief] });
    const playerTroops = [
      PlayerTroopRule.create({ troopId: 1, time: 60, count: 1 }),
      PlayerTroopRule.create({ troopId: 2, time: 120, count: 3 }),
    ];
    gameNet.emit(NetConst.Troop_getTroopsRule_Reader, PlayerTroopsRuleResponse.create({ playerTroops }));
    // Troop 1 has 10 idle and 4 wounded, who eat 1 each per 60, which makes 14. The 5 men led by
    // the hero eat 3 each per 120, which makes 7.5 for the same 60.
    expect(fiefs.getFoodNum()).toBe(14 + 7.5);
  });

  // One man per 10 minutes is 6 an hour, and at 50 copper each that costs 300. The healing effect
  // raises this to 780. In the third row the hourly rate would be 300 men, but only one is
  // wounded, so the price is 30. Without times the result must be 0 and not the outcome of a
  // division by zero.
  it.each([
    ['by the hour', { count: 100, num: 1, mins: 10, copper: 50 }, 0, 300],
    ['faster in a healing city', { count: 100, num: 1, mins: 10, copper: 50 }, 5, 780],
    ['no dearer than the whole cure', { count: 1, num: 5, mins: 1, copper: 30 }, 0, 30],
    ['at nothing when the server gives no times', { count: 3, copper: 30 }, 0, 0],
  ])('prices a cure %s', (_, wounded, effectType, copper) => {
    logIn({ fiefs: [testFief({ cityType: 3, effect: BakCityEffectBean.create({ effectType }) })] });
    const playerTroops = [InjurePlayerTroop.create(wounded)];
    gameNet.emit(NetConst.InjureTroopsUpdate, InjureTroopsUpdate.create({ fiefId: 1, playerTroops }));
    expect(fiefs.getCopperNum()).toBe(copper);
  });
});
