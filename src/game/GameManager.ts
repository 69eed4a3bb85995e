import { gameNet } from '@/net';
import { GameEventConstants, type GameEventUpdate, NetConst, present } from '@/protocol';
import { playerRecord } from './state/playerRecord';
import { playerState } from './state/playerState';

/** The flags of game events that the server pushes. */
export class GameManager {
  static readonly instance = new GameManager();

  private readonly isLegionApply = playerState(false);

  init() {
    gameNet.on(NetConst.GameEventUpdate, (push) => this.takeEvents(push), this);
  }

  /** Somebody who wants to join the player's legion has no answer yet. */
  getIsLegionApply(): boolean {
    return this.isLegionApply.value && playerRecord.value.legionId !== 0;
  }

  private takeEvents({ list }: GameEventUpdate) {
    if (!list) return;
    const application = present(list).findLast((event) => event.eventName === GameEventConstants.LEGION_APPLY);
    if (application) this.isLegionApply.value = application.value;
  }
}
