/*
 * Checks the lists and texts of the main screen against the real managers instead of mocked ones.
 * A test logs in with the beans it needs, and the functions under test then read that state
 * through the managers. The clock stands at 0, so an end time of 5 is 5 ms ahead and a negative
 * one is past. Server pushes are played by emitting on gameNet, and taps are checked through stubs
 * put in place of the home map and the navigation.
 */
import { beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { type HomeMap, homeMap } from '@/game/home/homeMap';
import { questNavigation } from '@/game/navigation';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { MinMapData } from '@/game/world/MinMapData';
import { gameNet } from '@/net';
import {
  BattleConstants,
  BattleStationBean,
  BattleTargetBean,
  BuildingBean,
  CityNationBean,
  GeneralConstants,
  GPSType,
  InjurePlayerTroop,
  MarchBean,
  MarchUpdate,
  NetConst,
  OffBuildingBean,
  OffInjureTroopBean,
  OffLinkBean,
  PlayerInfoBean,
  ProduceBean,
  ProduceInfoBean,
  queueType,
  ResourceBean,
  SimpleCityFieldBean,
  TechBean,
} from '@/protocol';
import { incomeText, queueNews } from './absence';
import { defendedCities, marchItems } from './marchItems';
import { queueItems } from './queueItems';
import { barFigure, stockTone } from './resourceTexts';

const {
  MARCH_STATUS_SEND: SENT,
  MARCH_STATUS_DEFENDED: GARRISON,
  MARCH_STATUS_DEFENDED_MAP: STATIONED,
  MARCH_STATUS_BACK: BACK,
} = BattleConstants;
/**
 * The default end time of 0 equals the frozen clock, so such a march counts as arrived.
 */
const march = (id: number, type: number, endTime = 0) => MarchBean.create({ id, type, endTime });

beforeAll(() => startTestGame(BattleSituationManager.instance, MinMapData.instance));
// The void matters: vitest treats a function returned from this hook as a cleanup to call, and the
// spy is itself a function.
beforeEach(() => void vi.spyOn(TimeManager.instance, 'currentTimeMills').mockReturnValue(0));

describe('the queue list', () => {
  it('shows at home the march that arrives first, then what is busy, then what is idle', () => {
    // At home the alarm and march 2 both end at 2. Sorting is stable and alarms are listed first,
    // so the alarm wins the tie. March 3 ended at -9 and must not count as the earliest. The
    // single building in demolition leaves one build queue idle.
    logIn({
      alarmStations: [BattleStationBean.create({ endTime: 2 })],
      marches: [march(3, STATIONED, -9), march(1, SENT, 5), march(2, SENT, 2)],
      fiefs: [testFief({ buildings: [BuildingBean.create({ type: 3, level: 4, position: 1, status: 4 })] })],
    });
    expect(queueItems(true)).toMatchObject([
      { name1: '敌军来袭', button: { label: '防  守' } },
      { name1: '农场等级4', name2: '拆除中', button: { label: '加  速' } },
      { type: queueType.build },
      { type: queueType.Produce },
      { type: queueType.Tech },
    ]);
    // Away from home nothing is sorted or cut: the alarm comes first, then the marches in the
    // order of the login.
    expect(queueItems(false)).toMatchObject([{ time: 2 }, { time: -9 }, { time: 5 }, { time: 2 }]);
  });

  it('leads from a busy row to its building, and from an idle one to where it is set to work', () => {
    // One stub catches glides to a building, the other the jumps of idle rows.
    const [getBuildingByPosition, GPS] = [vi.fn(), vi.fn()];
    onTestFinished(homeMap.fill({ getBuildingByPosition } as Partial<HomeMap> as HomeMap));
    const buildings = [BuildingBean.create({ type: 3, position: 7, status: 3 })];
    const produceInfos = [ProduceInfoBean.create({ position: -2, produces: [ProduceBean.create({ type: 1 })] })];
    logIn({ fiefs: [testFief({ buildings, produceInfos })], techs: [TechBean.create({ type: 1, fiefId: 1 })] });
    // Only busy rows carry a time, which is how they are told from idle ones.
    for (const row of queueItems(true)) if ('time' in row) row.onTap();
    // The construction passes its own position 7, while recruiting and research lead to the fixed
    // plots -2 and -1.
    expect(getBuildingByPosition.mock.calls).toEqual([[7], [-2], [-1]]);

    onTestFinished(questNavigation.fill({ GPS }));
    logIn();
    // The idle build row is left out because it opens a view and does not go through GPS.
    for (const row of queueItems(true)) if (row.type !== queueType.build) row.onTap();
    expect(GPS.mock.calls).toEqual([
      [GPSType.OpenBarracksListView, 1],
      [GPSType.OpenTechListView, 1],
    ]);
  });

  it('moves a garrison that turns back among the marches, where it cannot be recalled', () => {
    logIn({ marches: [march(1, GARRISON), march(2, GARRISON, 7)] });
    // The update changes the type of march 2 from garrison to returning. It must then come before
    // the remaining garrison, and its button must have lost its handler.
    gameNet.emit(
      NetConst.MarchUpdate,
      MarchUpdate.create({ march: march(2, BACK, 9), updateType: GeneralConstants.UPDATE_CHANGE_TYPE }),
    );
    expect(marchItems().map(({ time, button }) => [time, button.onClick !== undefined])).toEqual([
      [9, false],
      [0, true],
    ]);
  });

  // Sets the city on startTarget alone, so these tests also cover the fallback for a march without
  // a target.
  const stationed = (cityId: number) =>
    MarchBean.create({
      type: BattleConstants.MARCH_STATUS_DEFENDED_MAP,
      startTarget: BattleTargetBean.create({ cityField: SimpleCityFieldBean.create({ cityId, cityName: '许昌' }) }),
    });

  // The last case is the subtle one: two equal nation numbers of 0 do not make the city friendly.
  it.each([
    [2, 2, '驻守中'],
    [2, 1, '攻城中'],
    [0, 0, '攻城中'],
  ])('tells a lord of nation %i that his march stands in a city of nation %i to …', (own, nationId, deed) => {
    const cityNations = [CityNationBean.create({ cityId: 7, nationId })];
    logIn({ playerInfo: PlayerInfoBean.create({ playerId: 1, nationId: own }), cityNations, marches: [stationed(7)] });
    expect(marchItems()).toMatchObject([{ siege: ['许昌', deed] }]);
  });

  it('lists a besieged city once', () => {
    // City 7 appears twice and keeps its first place. March 4 is still on its way and adds no
    // city.
    logIn({ marches: [stationed(7), stationed(3), stationed(7), march(4, SENT)] });
    expect(defendedCities().map(({ cityId }) => cityId)).toEqual([7, 3]);
  });
});

it('shows an overdrawn population as 0 in red', () => {
  // 100 - 120 gives -20 free people, which is raised to 0, and 120 >= 100 makes the tone red.
  logIn({ resource: ResourceBean.create({ usedPeople: 120, maxPeople: 100 }) });
  expect([barFigure(ResourceKeys.people), stockTone(ResourceKeys.people)]).toEqual(['0', 'red']);
});

describe('the offline report', () => {
  it('signs the income, unless the store is full', () => {
    logIn({ resource: ResourceBean.create({ food: 50, foodMax: 99, copper: 10, copperMax: 10 }) });
    // With 50 food in store now, 20 before gives +30, 50 gives +0 and 80 gives -30.
    expect([20, 50, 80].map((before) => incomeText(ResourceKeys.food, before))).toEqual(['+30', '+0', '-30']);
    // Copper rose from 0 to 10, but 10 is also its maximum, so the note on the full store replaces
    // the figure.
    expect(incomeText(ResourceKeys.copper, 0)).toBe('库存已满');
  });

  it('tells a demolition from a construction', () => {
    // The report below gives level 9 for every plot, and the present state decides the wording.
    // Status 3 at level 9 is still building and level 10 is built. Status 4 is still being torn
    // down and level 8 has been torn down. The last plot is empty now, so its name has to come
    // from the report.
    const plots = [
      { type: 3, level: 9, status: 3 },
      { type: 3, level: 10 },
      { type: 3, level: 9, status: 4 },
      { type: 3, level: 8 },
      { type: 0, level: 0 },
    ];
    logIn({
      fiefs: [testFief({ buildings: plots.map((plot, position) => BuildingBean.create({ position, ...plot })) })],
    });
    const offBuildingList = plots.map((_, pos) => OffBuildingBean.create({ type: 3, pos, level: 9 }));
    // Strips the markup tags so that only the wording is compared.
    const news = queueNews(OffLinkBean.create({ offBuildingList })).map(({ text }) =>
      text.source.replace(/<.*?>/g, ''),
    );
    expect(news).toEqual(['农场建造中', '农场建造已完成', '农场拆除中', '农场拆除已完成', '农场拆除已完成']);
  });

  it('tells each cure apart, and skips what the client does not know', () => {
    logIn({ fiefs: [testFief({ injureTroops: [InjurePlayerTroop.create({ troopId: 2, count: 5 })] })] });
    // Position 9 holds no building, and types 99 and 999 are unknown, so these three give no news.
    // Troop 1 has no wounded left and is finished; troop 2 still has 5 and is running.
    const summary = OffLinkBean.create({
      offBuildingList: [OffBuildingBean.create({ type: 3, pos: 9 }), OffBuildingBean.create({ type: 99 })],
      offInjureTroopList: [1, 2, 999].map((type) => OffInjureTroopBean.create({ type })),
    });
    expect(queueNews(summary).map(({ running }) => running)).toEqual([false, true]);
  });
});
