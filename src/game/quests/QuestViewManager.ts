import { signal } from '@preact/signals';
import { type RewardLine, resourceLines } from '@/game/rewards/AwardManager';
import { onOtherPlayer } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { host } from '@/platform/host';
import {
  type DailyQuestBean,
  type DailyQuestResponse,
  eventType,
  LocalStorageName,
  type MainQuestBean,
  type MainQuestResponse,
  NetConst,
  OK_DEFAULT,
  present,
  type QuestCountUpdate,
} from '@/protocol';
import { DialogCtrl } from '@/ui';

const hostText = ({ questId, questName = '' }: MainQuestBean) => `${questId}-${questName}`;

/** The host app hears of each main quest once for an account on a device. */
function reportBegun(quests: readonly MainQuestBean[]) {
  const storage = CustomLocalStorage.instance;
  for (const quest of quests) {
    const key = `${LocalStorageName.MainQuest}${quest.questId}`;
    if (quest.finish || storage.GetAccountData(key)) continue;
    storage.SaveAccountData(key, quest.questName ?? '');
    host.call('onBegin', hostText(quest));
  }
}

/** The current main quest, which is pushed, and the main and daily lists, which are fetched after each push. */
export class QuestViewManager {
  static readonly instance = new QuestViewManager();

  private readonly finishedCount = signal(0);
  private readonly mainQuestBean = signal<MainQuestBean | undefined>(undefined);
  private readonly mainQuestList = signal<readonly MainQuestBean[]>([]);
  private readonly dailyQuestList = signal<readonly DailyQuestBean[]>([]);

  init() {
    onOtherPlayer(this, () => this.forget());
    gameNet.on(NetConst.QuestCountUpdate, (push) => this.takeCount(push), this);
    gameNet.on(NetConst.Quest_getMainQuestList_Reader, (reply) => this.takeMainQuests(reply), this);
    gameNet.on(NetConst.Quest_getDailyQuestList_Reader, (reply) => this.takeDailyQuests(reply), this);
  }

  /** How many quests wait to be claimed. */
  getFinishedCount(): number {
    return this.finishedCount.value;
  }

  getMainQuestBean(): MainQuestBean | undefined {
    return this.mainQuestBean.value;
  }

  getMainQuestList(): readonly MainQuestBean[] {
    return this.mainQuestList.value;
  }

  setMainQuestList(quests: readonly MainQuestBean[]) {
    this.mainQuestList.value = quests;
  }

  getDailyQuestList(): readonly DailyQuestBean[] {
    return this.dailyQuestList.value;
  }

  setDailyQuestList(quests: readonly DailyQuestBean[]) {
    this.dailyQuestList.value = quests;
  }

  getMainQuestIsFinish(): boolean {
    return this.getMainQuestList().some(({ finish }) => finish);
  }

  getDailyQuestIsFinish(): boolean {
    return this.getDailyQuestList().some(({ finish }) => finish);
  }

  getQuestAward(quest: MainQuestBean | DailyQuestBean | undefined): RewardLine[] {
    if (!quest) return [];
    const { gold, exp, silver, copper, food, tech, items, equips, troop } = quest;
    const resources = resourceLines({ gold, exp, silver, copper, food, tech });
    return [...resources, ...present(items), ...present(equips), ...present(troop)];
  }

  /** Asks for a finished main quest's reward, and tells the host app. The reply is the caller's to hear. */
  claimMainQuest(quest: MainQuestBean) {
    request.quest_awardMainQuest(quest.questId);
    host.call('onEnd', hostText(quest));
  }

  private forget() {
    this.finishedCount.value = 0;
    this.mainQuestBean.value = undefined;
    this.setMainQuestList([]);
    this.setDailyQuestList([]);
  }

  private takeCount({ finishCount, mainBean }: QuestCountUpdate) {
    this.finishedCount.value = finishCount;
    this.mainQuestBean.value = mainBean;
    gameNet.emit(eventType.updateMission);
    request.quest_getMainQuestList();
  }

  private takeMainQuests({ ok, mainQuest }: MainQuestResponse) {
    DialogCtrl.instance.removeLoading();
    if (ok !== OK_DEFAULT) return;
    this.setMainQuestList(present(mainQuest));
    DialogCtrl.instance.showLoading();
    request.quest_getDailyQuestList();
    if (host.isAndroid) reportBegun(this.getMainQuestList());
  }

  private takeDailyQuests({ ok, dailyQuest }: DailyQuestResponse) {
    DialogCtrl.instance.removeLoading();
    if (ok === OK_DEFAULT) this.setDailyQuestList(present(dailyQuest));
  }
}
