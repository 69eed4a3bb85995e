/*
 * Passes the raided fief to the base mission as target, with its name and cell, and keeps its id
 * and the mail's for the order. `leadOn` emits `openditu`, then closes the mail view.
 */
import { gameNet, request } from '@/net';
import { eventType, type FiefInfoBean, type HeroBean } from '@/protocol';
import { closeView, PanelConst } from '@/ui';
import { type Defences, Mission } from './Mission';
import { getHeroIds, homeOf } from './orders';

/** Strikes back at the raider whom a mail names. */
export class RevengeMission extends Mission {
  constructor(
    private readonly fief: FiefInfoBean,
    defences: Defences,
    private readonly mailId: string,
  ) {
    super(Mission.MISSION_REVENGE, { name: fief.fiefName, defences, cell: fief });
  }

  protected override send(heroes: readonly HeroBean[]) {
    // The mail id goes along with the fief id.
    return request.battle_revengeFief(this.fief.fiefId, homeOf(heroes), getHeroIds(heroes), this.mailId);
  }

  protected override leadOn() {
    gameNet.emit(eventType.openditu);
    closeView(PanelConst.MailView);
  }
}
