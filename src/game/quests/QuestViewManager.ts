import { type RewardLine, resourceLines } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { host } from '@/platform/host';
import {
  type CommonResponse,
  type DailyQuestBean,
  eventType,
  LocalStorageName,
  MainQuestBean,
  NetConst,
  present,
  type QuestCountUpdate,
} from '@/protocol';
import { ask, guide } from '@/ui';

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

  private readonly finishedCount = playerState(0);
  private readonly mainQuestBean = playerState<MainQuestBean | undefined>(undefined);
  private readonly mainQuestList = playerState<readonly MainQuestBean[] | undefined>(undefined);
  private readonly dailyQuestList = playerState<readonly DailyQuestBean[] | undefined>(undefined);

  init() {
    gameNet.on(NetConst.QuestCountUpdate, (push) => this.takeCount(push), this);
    for (const reply of [NetConst.Quest_getMainQuestList_Reader, NetConst.Quest_awardMainQuest_Reader] as const) {
      gameNet.follow(reply, ({ mainQuest }) => this.takeMainQuests(present(mainQuest)), this);
    }
    for (const reply of [NetConst.Quest_getDailyQuestList_Reader, NetConst.Quest_awardDailyQuest_Reader] as const) {
      gameNet.follow(reply, ({ dailyQuest }) => (this.dailyQuestList.value = present(dailyQuest)), this);
    }
  }

  /** Fetches both lists. */
  refresh() {
    request.quest_getMainQuestList();
    request.quest_getDailyQuestList();
  }

  /** How many quests wait to be claimed. */
  getFinishedCount(): number {
    return this.finishedCount.value;
  }

  getMainQuestBean(): MainQuestBean | undefined {
    return this.mainQuestBean.value;
  }

  /** Absent until the server has told. */
  getMainQuestList(): readonly MainQuestBean[] | undefined {
    return this.mainQuestList.value;
  }

  /** Absent until the server has told. */
  getDailyQuestList(): readonly DailyQuestBean[] | undefined {
    return this.dailyQuestList.value;
  }

  getMainQuestIsFinish(): boolean {
    return this.getMainQuestList()?.some(({ finish }) => finish) ?? false;
  }

  getDailyQuestIsFinish(): boolean {
    return this.getDailyQuestList()?.some(({ finish }) => finish) ?? false;
  }

  getQuestAward({ gold, exp, silver, copper, food, tech, ...things }: MainQuestBean | DailyQuestBean): RewardLine[] {
    const resources = resourceLines({ gold, exp, silver, copper, food, tech });
    return [...resources, ...present(things.items), ...present(things.equips), ...present(things.troop)];
  }

  /** Claims a finished quest and shows what it brings, but never over the tutorial. */
  claim(quest: MainQuestBean | DailyQuestBean, claimed?: () => void) {
    const isMain = MainQuestBean.is(quest);
    const award = isMain ? request.quest_awardMainQuest : request.quest_awardDailyQuest;
    ask<CommonResponse>(award(quest.questId), () => {
      if (!guide.running) showRewards(this.getQuestAward(quest));
      claimed?.();
    });
    if (isMain) host.call('onEnd', hostText(quest));
  }

  private takeMainQuests(quests: readonly MainQuestBean[]) {
    this.mainQuestList.value = quests;
    // The answer is newer than a push that another has overtaken.
    const current = quests.find(({ questId }) => questId === this.mainQuestBean.peek()?.questId);
    if (current) this.mainQuestBean.value = current;
    if (host.isAndroid) reportBegun(quests);
  }

  private takeCount({ finishCount, mainBean }: QuestCountUpdate) {
    this.finishedCount.value = finishCount;
    this.mainQuestBean.value = mainBean;
    gameNet.emit(eventType.updateMission);
    this.refresh();
  }
}
