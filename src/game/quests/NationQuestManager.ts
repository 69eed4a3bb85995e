import { ResourceKeys } from '@/game/resources/ResourceKey';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { NetConst, PlayerItem, present, type RandomQuestBean } from '@/protocol';
import { SECOND_MS } from '@/rules/time';

/** In a nation quest's reward these items stand for resources. */
const STAND_INS = new Map([
  ['tongqianbao2', String(ResourceKeys.copper)],
  ['daliangshibao', String(ResourceKeys.food)],
  ['exp', String(ResourceKeys.exp)],
]);

function toRewardLine(line: PlayerItem): PlayerItem {
  const key = STAND_INS.get(line.itemId ?? '');
  return key ? PlayerItem.create({ itemId: key, icon: key, count: line.count }) : line;
}

/** The nation quest that the server has dealt to the player. */
export class NationQuestManager {
  static readonly instance = new NationQuestManager();

  private readonly nationQuestBean = playerState<RandomQuestBean | undefined>(undefined);
  private coolingStartMark = 0;

  init() {
    onSnapshot(this, ({ randomQuest }) => this.take(randomQuest));
    gameNet.on(NetConst.RandomQuestUpdate, ({ randomQuest }) => randomQuest && this.take(randomQuest), this);
  }

  getNationQuestBean(): RandomQuestBean | undefined {
    return this.nationQuestBean.value;
  }

  /** When the quest arrived, on the device's clock: its cooldown counts from then. */
  getMarkTime(): number {
    return this.coolingStartMark;
  }

  /** The seconds until the quest can be taken up. */
  getCoolingLeft(): number {
    const quest = this.getNationQuestBean();
    if (!quest || (quest.appear && quest.finish)) return 0;
    const elapsed = Math.max(Date.now() - this.getMarkTime(), 0) / SECOND_MS;
    return Math.max(quest.cdSeconds - elapsed, 0);
  }

  getQuestAward({ items, equips }: RandomQuestBean): RewardLine[] {
    return [...present(items).map(toRewardLine), ...present(equips)];
  }

  private take(quest: RandomQuestBean | undefined) {
    this.coolingStartMark = Date.now();
    this.nationQuestBean.value = quest;
  }
}
