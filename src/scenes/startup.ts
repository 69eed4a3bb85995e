import { App } from '@/game/App';
import { PractiseManager } from '@/game/campaign/PractiseManager';
import { EquipManager } from '@/game/equipment/EquipManager';
import { FieldManager } from '@/game/fief/FieldManager';
import { GameManager } from '@/game/GameManager';
import { GuideData } from '@/game/guide/GuideData';
import { GuideManager } from '@/game/guide/GuideManager';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { ItemShop } from '@/game/items/ItemShop';
import { ItemStorage } from '@/game/items/ItemStorage';
import { Player } from '@/game/player/Player';
import { PlayerBuffer } from '@/game/player/PlayerBuffer';
import { VipData } from '@/game/player/VipData';
import { RelationManager } from '@/game/relations/RelationManager';
import { Resources } from '@/game/resources/Resources';
import { HostAccount } from '@/game/session/HostAccount';
import { NoticeManager } from '@/game/session/NoticeManager';
import { TimeManager } from '@/game/TimeManager';
import { TechManager } from '@/game/tech/TechManager';
import { WeatherManager } from '@/game/WeatherManager';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MinMapData } from '@/game/world/MinMapData';
import { initRules } from '@/rules/initRules';

interface Manager {
  init(): void;
}

/**
 * Every manager, in the order in which it starts and therefore hears each message.
 * The order matters: some read what an earlier one built, and all hear a reply before any screen does.
 */
const MANAGERS: readonly Manager[] = [
  EquipManager.instance,
  TechManager.instance,
  // MallItemManager
  // LegionTextInfo
  TimeManager.instance,
  FieldManager.instance,
  Player.instance,
  MinMapData.instance,
  App.instance,
  // BattleSituationViewManager
  // BattleSituationManager
  MapResourceDrop.instance,
  VipData.instance,
  // HeroInfo
  Resources.instance,
  ItemStorage.instance,
  // NationManager
  PractiseManager.instance,
  // HeroViewManager
  // TroopInjureFund
  // QuestViewManager
  ItemShop.instance,
  // MailManager
  // HeroUpgradeDataManager
  // HeroWineDataManager
  // ArenaViewManager
  // NationQuestManager
  // ChatManager
  PlayerBuffer.instance,
  // RankViewManager
  // FuncViewManager
  // HeroTrainDataManager
  RelationManager.instance,
  // RechargeManager
  NoticeManager.instance,
  // LegionManager
  // HarryFiefManager
  GuideData.instance,
  GuideManager.instance,
  PlotUnlockManager.instance,
  // QuestGPSManager
  // FormationManager
  // SiegeBattleManager
  // SpeedUpManager
  WeatherManager.instance,
  // DailySignInManager
  HostAccount.instance,
  // ChargeManager
  // InternalManager
  // PlayerSkillManager
  // FavorManager
  GameManager.instance,
];

export function startManagers(): void {
  initRules();
  for (const manager of MANAGERS) manager.init();
}
