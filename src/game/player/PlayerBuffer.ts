import { signal } from '@preact/signals';
import { onSnapshot, type Snapshot } from '@/game/snapshot';
import { applyChange } from '@/game/state/applyChange';
import { FieldData } from '@/game/state/FieldData';
import { gameNet } from '@/net';
import { type BufferBean, type FiefBuffUpdate, NetConst, type PlayerBuffUpdate, present } from '@/protocol';

const typeOf = (buff: BufferBean) => buff.typeId;

/** The player's own buffs and the current fief's. */
export class PlayerBuffer {
  static readonly instance = new PlayerBuffer();

  private readonly playerBufferBeans = signal<readonly BufferBean[]>([]);
  private readonly fiefBuffBeans = signal<readonly BufferBean[]>([]);

  init() {
    onSnapshot(this, (snapshot) => this.deal(snapshot));
    gameNet.on(NetConst.FiefBuffUpdate, (push) => this.changeFiefBuff(push), this);
    gameNet.on(NetConst.PlayerBuffUpdate, (push) => this.changePlayerBuff(push), this);
  }

  getBuffer(typeId: number): BufferBean | undefined {
    return [...this.playerBufferBeans.value, ...this.fiefBuffBeans.value].find((buff) => buff.typeId === typeId);
  }

  getBufferBean(): readonly BufferBean[] {
    return this.playerBufferBeans.value;
  }

  private deal({ buffers, fiefs }: Snapshot) {
    if (!buffers) return;
    this.playerBufferBeans.value = present(buffers);
    this.fiefBuffBeans.value = present(present(fiefs)[0]?.buffers);
  }

  private changePlayerBuff({ buff, updateType }: PlayerBuffUpdate) {
    if (buff) this.playerBufferBeans.value = applyChange(this.playerBufferBeans.value, updateType, buff, typeOf);
  }

  private changeFiefBuff({ buff, fiefId, updateType }: FiefBuffUpdate) {
    const fiefs = FieldData.instance;
    const fief = fiefs.getField(fiefId);
    if (!buff || !fief) return;
    const buffers = applyChange(present(fief.buffers), updateType, buff, typeOf);
    fiefs.change(fiefId, { buffers });
    if (fiefId === fiefs.lastId.value) this.fiefBuffBeans.value = buffers;
  }
}
