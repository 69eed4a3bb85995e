/*
 * Runs the game's managers without a server and logs a made-up lord in. `startTestGame` has to
 * finish first, since it loads the rules and runs the `init` in which managers subscribe; `logIn`
 * then emits a login reply on `gameNet`, from which they fill their state. The managers are shared
 * instances, so what one test leaves in them lasts until something replaces it.
 */
import { gameNet } from '@/net';
import {
  BuildingBean,
  BuildingConstants,
  FiefDataBean,
  FiefInfoBean,
  LoginInfoResponse,
  NetConst,
  PlayerExerBean,
  PlayerInfoBean,
  ResourceBean,
} from '@/protocol';
import { initRules } from '@/rules/initRules';
import { loadTables } from '@/rules/loadTablesFromDisk';
import { currentScene, guide, MainConst } from '@/ui';
import { PractiseManager } from './campaign/PractiseManager';
import { EquipManager } from './equipment/EquipManager';
import { FieldManager } from './fief/FieldManager';
import { GameManager } from './GameManager';
import { GuideData } from './guide/GuideData';
import { GuideManager } from './guide/GuideManager';
import { ItemShop } from './items/ItemShop';
import { ItemStorage } from './items/ItemStorage';
import { Player } from './player/Player';
import { PlayerBuffer } from './player/PlayerBuffer';
import { VipData } from './player/VipData';
import { RelationManager } from './relations/RelationManager';
import { Resources } from './resources/Resources';
import { TimeManager } from './TimeManager';
import { TechManager } from './tech/TechManager';
import { WeatherManager } from './WeatherManager';
import { MinMapData } from './world/MinMapData';

/**
 * `startTestGame` calls `init` in this order, ahead of the managers that a test adds.
 */
const CORE_MANAGERS = [
  EquipManager,
  TechManager,
  TimeManager,
  FieldManager,
  Player,
  MinMapData,
  VipData,
  Resources,
  ItemStorage,
  PractiseManager,
  ItemShop,
  PlayerBuffer,
  RelationManager,
  GuideData,
  GuideManager,
  WeatherManager,
  GameManager,
];

export const TEST_FIEF_ID = 1;

/** For `beforeAll`: loads the tables and starts the core managers, then any others that the test needs. */
export async function startTestGame(...others: { init(): void }[]): Promise<void> {
  // The tables are awaited before the rules are set up, and both precede the first `init`.
  await loadTables();
  initRules();
  for (const manager of [...CORE_MANAGERS.map(({ instance }) => instance), ...others]) manager.init();
}

/** A fief with a hall of level 1 and nothing else. */
export function testFief(values: Partial<FiefDataBean> = {}, fiefId = TEST_FIEF_ID): FiefDataBean {
  const hall = BuildingBean.create({ type: BuildingConstants.HALL_BUILDING_TYPE, level: 1 });
  // `values` comes last and replaces whole fields: a test that passes its own `fief` must put the
  // id in it, as `fiefId` then has no effect.
  return FiefDataBean.create({ fief: FiefInfoBean.create({ fiefId }), buildings: [hall], ...values });
}

/** Logs a new lord in, with one fief and no goods, and puts him in the main scene, past the tutorial. */
export function logIn(values: Partial<LoginInfoResponse> = {}): void {
  // The empty lists matter: `TechManager` and `MinMapData` pass over a missing list and would keep
  // what an earlier login of the same player left. An entry in `values` replaces the whole
  // default, so a `playerInfo` given there has to bring its own id and name.
  const snapshot = LoginInfoResponse.create({
    playerInfo: PlayerInfoBean.create({ playerId: 1, playerName: '云中子', level: 1 }),
    playerExer: PlayerExerBean.create({ maxExerId: 1 }),
    resource: ResourceBean.create(),
    fiefs: [testFief()],
    firstFief: TEST_FIEF_ID,
    lastviewFiefId: TEST_FIEF_ID,
    blackList: [],
    buffers: [],
    cityNations: [],
    playerItems: [],
    shopItems: [],
    techs: [],
    ...values,
  });
  gameNet.closeQuietly();
  gameNet.emit(NetConst.User_newLogin_Reader, snapshot);
  // These are not part of the snapshot and would otherwise stay as an earlier test set them.
  // `goToField`, for one, turns hints on only while `guide.running` is false.
  currentScene.value = 'Main';
  guide.running = false;
  MainConst.isJoinBattleView = false;
}
