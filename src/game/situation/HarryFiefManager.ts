import { gameNet } from '@/net';
import { eventType, type FiefPurInfoBean, type NationsFiefsResponse, NetConst, present } from '@/protocol';
import { openView, PanelConst, replyHandler } from '@/ui';

/** The enemy fiefs on offer, and the rerolls used and allowed. */
export interface RaidOffer {
  fiefs: readonly FiefPurInfoBean[];
  curNum: number;
  maxNum: number;
}

export function raidOffer({ fiefs, curTimes, maxTimes }: NationsFiefsResponse): RaidOffer {
  return { fiefs: present(fiefs), curNum: curTimes, maxNum: maxTimes };
}

/** Opens the list of fiefs to raid, and takes the player to the world map once a raid has set out. */
export class HarryFiefManager {
  static readonly instance = new HarryFiefManager();

  init() {
    const openList = (reply: NationsFiefsResponse) => openView(PanelConst.EnemyFiefListView, raidOffer(reply));
    gameNet.on(NetConst.Map_getEnemyNationsGetFiefs_Reader, replyHandler(openList), this);
    gameNet.on(eventType.attackfief, () => gameNet.emit(eventType.openditu), this);
  }
}
