/*
 * Holds the managers of the game in one ordered list and starts them one after the other.
 * Importing it fetches the instances, but `init` is called only by `startManagers`. The loading
 * scene calls that once the tables are in and before it applies the connection settings, so an
 * `init` still finds those settings unset. The list is exported as well, so that a test can look
 * into every manager's memory after a change of player.
 */
import { App } from '@/game/App';
import { FuncViewManager } from '@/game/activities/FuncViewManager';
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { InternalManager } from '@/game/campaign/InternalManager';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { ChatManager } from '@/game/chat/ChatManager';
import { EquipManager } from '@/game/equipment/EquipManager';
import { FavorManager } from '@/game/favor/FavorManager';
import { FieldManager } from '@/game/fief/FieldManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { GameManager } from '@/game/GameManager';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { HeroTrainDataManager } from '@/game/heroes/HeroTrainDataManager';
import { HeroUpgradeDataManager } from '@/game/heroes/HeroUpgradeDataManager';
import { HeroViewManager } from '@/game/heroes/HeroViewManager';
import { HeroWineDataManager } from '@/game/heroes/HeroWineDataManager';
import { PlayerSkillManager } from '@/game/heroes/PlayerSkillManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { ItemShop } from '@/game/items/ItemShop';
import { ItemStorage } from '@/game/items/ItemStorage';
import { LegionManager } from '@/game/legions/LegionManager';
import { MailManager } from '@/game/mail/MailManager';
import { MallItemManager } from '@/game/mall/MallItemManager';
import { NationInfo } from '@/game/nations/NationInfo';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { PlayerBuffer } from '@/game/player/PlayerBuffer';
import { VipData } from '@/game/player/VipData';
import { NationQuestManager } from '@/game/quests/NationQuestManager';
import { QuestGPSManager } from '@/game/quests/QuestGPSManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { ChargeManager } from '@/game/recharge/ChargeManager';
import { RechargeManager } from '@/game/recharge/RechargeManager';
import { RelationManager } from '@/game/relations/RelationManager';
import { Resources } from '@/game/resources/Resources';
import { HostAccount } from '@/game/session/HostAccount';
import { NoticeManager } from '@/game/session/NoticeManager';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { TimeManager } from '@/game/TimeManager';
import { TechManager } from '@/game/tech/TechManager';
import { TroopInjureFund } from '@/game/troops/TroopInjureFund';
import { WeatherManager } from '@/game/WeatherManager';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MinMapData } from '@/game/world/MinMapData';
import { initRules } from '@/rules/initRules';

/**
 * All that the start asks of a manager. `init` returns nothing, so work that it leaves running is
 * not waited for, and the next manager cannot count on its result.
 */
interface Manager {
  init(): void;
}

/**
 * Every manager, in the order in which it starts and therefore hears each message.
 * The order matters: some read what an earlier one built, and all hear a reply before any screen does.
 */
export const MANAGERS: readonly Manager[] = [
  EquipManager.instance,
  TechManager.instance,
  MallItemManager.instance,
  TimeManager.instance,
  FieldManager.instance,
  Player.instance,
  MinMapData.instance,
  App.instance,
  BattleSituationManager.instance,
  MapResourceDrop.instance,
  VipData.instance,
  Resources.instance,
  ItemStorage.instance,
  NationInfo.instance,
  NationManager.instance,
  PractiseManager.instance,
  HeroViewManager.instance,
  TroopInjureFund.instance,
  QuestViewManager.instance,
  ItemShop.instance,
  MailManager.instance,
  HeroUpgradeDataManager.instance,
  HeroWineDataManager.instance,
  ArenaViewManager.instance,
  NationQuestManager.instance,
  ChatManager.instance,
  PlayerBuffer.instance,
  FuncViewManager.instance,
  HeroTrainDataManager.instance,
  RelationManager.instance,
  RechargeManager.instance,
  NoticeManager.instance,
  LegionManager.instance,
  GuideData.instance,
  GuideManager.instance,
  PlotUnlockManager.instance,
  QuestGPSManager.instance,
  FormationManager.instance,
  SiegeBattleManager.instance,
  WeatherManager.instance,
  HostAccount.instance,
  ChargeManager.instance,
  InternalManager.instance,
  PlayerSkillManager.instance,
  FavorManager.instance,
  GameManager.instance,
];

/**
 * Must run once in a page's life, since a manager cannot start twice. If one `init` throws, the
 * loop stops there: the managers before it stay started, those after it are not, and the error
 * reaches the loading scene, which then offers to load the page again.
 */
export function startManagers(): void {
  // Comes before the loop, so that the rules are set up by the time the first manager starts.
  initRules();
  // A new manager belongs behind those whose data it reads, both at the start and on each message.
  // Moving an entry changes both orders at once, because a manager takes its place among the
  // listeners when it starts.
  for (const manager of MANAGERS) manager.init();
}
