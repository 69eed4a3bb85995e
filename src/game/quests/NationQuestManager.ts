import { signal } from '@preact/signals';
import { onSnapshot } from '@/game/snapshot';
import { gameNet } from '@/net';
import { NetConst, type RandomQuestBean } from '@/protocol';

/** The nation quest that the server has dealt to the player. */
export class NationQuestManager {
  static readonly instance = new NationQuestManager();

  private readonly nationQuestBean = signal<RandomQuestBean | undefined>(undefined);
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

  private take(quest: RandomQuestBean | undefined) {
    this.coolingStartMark = Date.now();
    this.nationQuestBean.value = quest;
  }
}
