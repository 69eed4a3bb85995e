import { signal } from '@preact/signals';
import { gameNet } from '@/net';
import { GameEventConstants, type GameEventUpdate, NetConst, present } from '@/protocol';
import { onOtherPlayer } from './snapshot';

/** The flags of game events that the server pushes. */
export class GameManager {
  static readonly instance = new GameManager();

  private readonly isLegionApply = signal(false);

  init() {
    onOtherPlayer(this, () => {
      this.isLegionApply.value = false;
    });
    gameNet.on(NetConst.GameEventUpdate, (push) => this.takeEvents(push), this);
  }

  /** Somebody who wants to join the legion has no answer yet. */
  getIsLegionApply(): boolean {
    return this.isLegionApply.value;
  }

  private takeEvents({ list }: GameEventUpdate) {
    if (!list) return;
    const application = present(list).findLast((event) => event.eventName === GameEventConstants.LEGION_APPLY);
    if (application) this.isLegionApply.value = application.value;
  }
}
