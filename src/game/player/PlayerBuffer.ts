/*
 * Keeps the player's own buffs, while those of a fief stay in that fief's record in `FieldData`.
 * Pushes for both kinds go through `applyChange`, and `getBuffer` joins the two lists when asked.
 */
import { onSnapshot } from '@/game/snapshot';
import { applyChange } from '@/game/state/applyChange';
import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { type BufferBean, type FiefBuffUpdate, NetConst, type PlayerBuffUpdate, present } from '@/protocol';

const typeOf = (buff: BufferBean) => buff.typeId;

/** The player's own buffs and those of the fief in view. */
export class PlayerBuffer {
  static readonly instance = new PlayerBuffer();

  private readonly playerBufferBeans = playerState<readonly BufferBean[]>([]);

  init() {
    onSnapshot(this, ({ buffers }) => {
      // A snapshot without a list leaves the present buffs alone.
      if (buffers) this.playerBufferBeans.value = present(buffers);
    });
    gameNet.on(NetConst.FiefBuffUpdate, (push) => this.changeFiefBuff(push), this);
    gameNet.on(NetConst.PlayerBuffUpdate, (push) => this.changePlayerBuff(push), this);
  }

  getBuffer(typeId: number): BufferBean | undefined {
    const ofFief = present(FieldData.instance.curFiefDataBean?.buffers);
    // The player's own buffs come first, so they win over a fief's buff of the same type. The fief
    // is read on each call, so the answer follows a change of view.
    return [...this.playerBufferBeans.value, ...ofFief].find((buff) => buff.typeId === typeId);
  }

  getBufferBean(): readonly BufferBean[] {
    return this.playerBufferBeans.value;
  }

  private changePlayerBuff({ buff, updateType }: PlayerBuffUpdate) {
    if (buff) this.playerBufferBeans.value = applyChange(this.playerBufferBeans.value, updateType, buff, typeOf);
  }

  private changeFiefBuff({ buff, fiefId, updateType }: FiefBuffUpdate) {
    const fiefs = FieldData.instance;
    const buffers = present(fiefs.getField(fiefId)?.buffers);
    // Written by fief id, so a push for a fief out of view is kept there until it comes into view.
    if (buff) fiefs.change(fiefId, { buffers: applyChange(buffers, updateType, buff, typeOf) });
  }
}
