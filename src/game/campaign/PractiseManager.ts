import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { NetConst, PlayerExerBean, type PlayerExerUpdate } from '@/protocol';

/** The player's progress on the exercise ladder. */
export class PractiseManager {
  static readonly instance = new PractiseManager();

  private readonly bean = playerState(PlayerExerBean.create({}));
  /** Last stages of pages that turned out to have no chest. */
  readonly withoutChest = playerState<readonly number[]>([]);

  init() {
    onSnapshot(this, ({ playerExer }) => {
      this.bean.value = playerExer ?? PlayerExerBean.create({});
    });
    gameNet.on(NetConst.PlayerExerUpdate, (push) => this.takeProgress(push), this);
  }

  /** Its `maxExerId` is the next stage to fight: every stage below it is beaten. */
  getPlayerBean(): PlayerExerBean {
    return this.bean.value;
  }

  private takeProgress({ playerExer }: PlayerExerUpdate) {
    if (!playerExer) return;
    this.bean.value = playerExer;
  }
}
