import { signal } from '@preact/signals';
import { gameNet } from '@/net';
import { type MypBean, type MypResponse, NetConst, present } from '@/protocol';
import { openView, PanelConst, replyHandler, screens } from '@/ui';

const CHANGES = [
  NetConst.Hero_unLockRes_Reader,
  NetConst.Hero_mypFightCommission_Reader,
  NetConst.Hero_mypPopulation_Reader,
];

/** The player's resource points, as the server last listed them. Asking for the list opens their screen. */
export class InternalManager {
  static readonly instance = new InternalManager();

  private readonly points = signal<readonly MypBean[]>([]);

  init() {
    gameNet.on(
      NetConst.Hero_getMypInfoAll_Reader,
      replyHandler((reply) => this.show(reply)),
      this,
    );
    for (const event of CHANGES)
      gameNet.on(
        event,
        replyHandler((reply) => this.take(reply)),
        this,
      );
  }

  get list(): readonly MypBean[] {
    return this.points.value;
  }

  private take({ list }: MypResponse) {
    this.points.value = present(list);
  }

  private show(reply: MypResponse) {
    this.take(reply);
    // Opening it again would raise it over the point that the player is looking at.
    if (!screens.isOpen(PanelConst.InternalView)) openView(PanelConst.InternalView);
  }
}
