import { signal } from '@preact/signals';
import { gameNet } from '@/net';
import {
  NetConst,
  OK_DEFAULT,
  present,
  SignBaoBean,
  SignDayBean,
  SignResponse,
  type SignResultResponse,
  signinStatus,
} from '@/protocol';
import { openView, PanelConst, toastRefusal } from '@/ui';

/** The month's sign-in calendar. Opens its screen when today is unsigned, or when the player has asked. */
export class DailySignInManager {
  static readonly instance = new DailySignInManager();

  private readonly state = signal(SignResponse.create({}));
  private driving = false;

  init() {
    gameNet.on(NetConst.Quest_getSignRes_Reader, (reply) => this.take(reply), this);
  }

  /** True opens the screen with the next calendar, even if today is signed already. */
  setDriving(driving: boolean) {
    this.driving = driving;
  }

  getDayList(): SignDayBean[] {
    return present(this.state.value.daylist);
  }

  getBaolist(): SignBaoBean[] {
    return present(this.state.value.baolist);
  }

  getNowday(): number {
    return this.state.value.nowDay;
  }

  getReSignNum(): number {
    return this.state.value.reSignNum;
  }

  /** Gives a day its new state, and returns it. A day that was made up raises the price of the next. */
  markDay({ id, isget }: SignResultResponse, madeUp: boolean): SignDayBean | undefined {
    const daylist = this.getDayList().map((day) => (day.id === id ? SignDayBean.create({ ...day, isget }) : day));
    const marked = daylist.find((day) => day.id === id);
    if (marked) this.change({ daylist, reSignNum: this.getReSignNum() + Number(madeUp) });
    return marked;
  }

  /** Gives a chest its new state, and returns it. */
  markChest({ id, isget }: SignResultResponse): SignBaoBean | undefined {
    const baolist = this.getBaolist().map((bao) => (bao.id === id ? SignBaoBean.create({ ...bao, isget }) : bao));
    this.change({ baolist });
    return baolist.find((bao) => bao.id === id);
  }

  private change(changes: Partial<SignResponse>) {
    this.state.value = SignResponse.create({ ...this.state.value, ...changes });
  }

  private take(reply: SignResponse) {
    if (reply.ok !== OK_DEFAULT) return toastRefusal(reply);
    this.state.value = reply;
    const today = this.getDayList().find(({ id }) => id === reply.nowDay);
    if (this.driving || today?.isget === signinStatus.no) openView(PanelConst.DailySignInView);
    this.driving = false;
  }
}
