import { bool, type Infer, int, list, long, reply, string } from '../wire';
import { BattleStationBean, CancelBattleDataBean } from './battles';
import { SweepInfoBean } from './camps';
import { CityDrop, CityNationBean } from './cities';
import { BufferBean, PlayerItem } from './common';
import { EquipBaseRuleBean, EquipStrenthBean, PlayerEquipBean } from './equipment';
import { PlayerExerBean, PlayerLockExerBean } from './exercises';
import { FiefDataBean } from './fiefs';
import {
  ExpBookDataBean,
  HeroRebirthDataBean,
  HeroWineDataBean,
  RebirthExpendHeroBean,
  UpgradeExpendHeroBean,
  UpgradeRuleBean,
} from './growth';
import { ShopItem } from './items';
import { ResourceDrop } from './map';
import { MarchBean } from './marches';
import { NationBean } from './nations';
import { PlayerInfoBean, PlayerVipInfo } from './player';
import { RandomQuestBean } from './quests';
import { RechargeAwardBean, RechargeCardBean } from './recharge';
import { FriendRelationBean } from './relations';
import { TechBean } from './research';
import { ResourceBean } from './resources';
import { ConfigBean, GameParamsBean, ViewDialogue } from './settings';
import { PlayerSkillBean } from './skills';

/** Sent at every login, and again after a reconnect. */
export const LoginInfoResponse = reply('LoginInfoResponse', {
  accountName: string,
  config: ConfigBean,
  currTime: long,
  firstFief: int,
  gameParams: GameParamsBean,
  /** Where the player left off, and the game begins. */
  lastviewFiefId: int,
  /** A secret: never log it. */
  passToken: string,
  playerExer: PlayerExerBean,
  playerInfo: PlayerInfoBean,
  resource: ResourceBean,
  serverId: string,
  sweepInfo: SweepInfoBean,
  /** True for an account without a lord here: the rest is then ignored. */
  needCreatePlayer: bool,
  randomQuest: RandomQuestBean,
  hasFinishedActivity: bool,
  cureFund: int,
  maxCureFund: int,
  vipInfo: PlayerVipInfo,
  changeName: bool,
  cancelBattleCount: int,
  calcalBattleData: CancelBattleDataBean,
  /** The price of one more arena challenge. */
  addAthleTimesGold: int,
  maxWineTimes: int,
  wineDescript: string,
  /** From this quality on, equipment past its `flagLv` is strengthened with gold. */
  appointQuality: int,
  equipUpgradeTenTimesDesc: string,
  maxStorageNum: int,
  maxUpgradeTimes: int,
  /** Its lines are joined by "$". */
  upgradeSegmentDesc: string,
  playerLockExer: PlayerLockExerBean,
  alarmStations: list(BattleStationBean),
  battleStations: list(BattleStationBean),
  buffers: list(BufferBean),
  cityDrops: list(CityDrop),
  cityNations: list(CityNationBean),
  equips: list(PlayerEquipBean),
  fiefs: list(FiefDataBean),
  marches: list(MarchBean),
  nationDatas: list(NationBean),
  playerItems: list(PlayerItem),
  rechargeAwards: list(RechargeAwardBean),
  rechargeCards: list(RechargeCardBean),
  resourceDrops: list(ResourceDrop),
  shopItems: list(ShopItem),
  skills: list(PlayerSkillBean),
  techs: list(TechBean),
  expBooks: list(ExpBookDataBean),
  blackList: list(FriendRelationBean),
  viewDialogue: list(ViewDialogue),
  rebirthDatas: list(HeroRebirthDataBean),
  expendHeroDatas: list(RebirthExpendHeroBean),
  heroWineDataBeans: list(HeroWineDataBean),
  equipBaseRuleBeans: list(EquipBaseRuleBean),
  equipStrenthBeans: list(EquipStrenthBean),
  /** Entries of the form "quality#itemId": the stone that strengthens each quality. */
  qualityToStrengthItem: list(string),
  upgradeExpendHeroBeans: list(UpgradeExpendHeroBean),
  upgradeRuleBeans: list(UpgradeRuleBean),
});
export type LoginInfoResponse = Infer<typeof LoginInfoResponse>;
