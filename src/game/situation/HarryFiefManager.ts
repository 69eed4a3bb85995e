/*
 * Asks the server which enemy fiefs can be raided and, once the reply is in, opens the list view
 * with it, renamed into the shape that the view takes.
 */
import { request } from '@/net';
import { type FiefPurInfoBean, type NationsFiefsResponse, present } from '@/protocol';
import { ask, openView, PanelConst } from '@/ui';

/** The enemy fiefs on offer, and the rerolls used and allowed. */
export interface RaidOffer {
  fiefs: readonly FiefPurInfoBean[];
  curNum: number;
  maxNum: number;
}

export function raidOffer({ fiefs, curTimes, maxTimes }: NationsFiefsResponse): RaidOffer {
  return { fiefs: present(fiefs), curNum: curTimes, maxNum: maxTimes };
}

export const HarryFiefManager = {
  openEnemyFiefs(): void {
    ask(request.map_getEnemyNationsGetFiefs(), (reply) => openView(PanelConst.EnemyFiefListView, raidOffer(reply)));
  },
};
