import { signal } from '@preact/signals';
import { gameNet, request } from '@/net';
import { type MypBean, type MypResponse, NetConst, present } from '@/protocol';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const CHANGES = [
  NetConst.Hero_unLockRes_Reader,
  NetConst.Hero_mypFightCommission_Reader,
  NetConst.Hero_mypPopulation_Reader,
];

/** The player's resource points, as the server last listed them. */
export class InternalManager {
  static readonly instance = new InternalManager();

  private readonly points = signal<readonly MypBean[]>([]);
  private isOpening = false;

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

  /** Fetches the list, then opens the screen. */
  openInternalView() {
    this.isOpening = true;
    DialogCtrl.instance.showLoading();
    request.hero_getMypInfoAll();
  }

  private take({ list }: MypResponse) {
    this.points.value = present(list);
  }

  private show(reply: MypResponse) {
    this.take(reply);
    // The screen polls: a late answer must not bring it back, nor raise it over the point that the player looks at.
    if (this.isOpening) openView(PanelConst.InternalView);
    this.isOpening = false;
  }
}
