import { playerState } from '@/game/state/playerState';
import { request } from '@/net';
import { present, SignBaoBean, SignDayBean, SignResponse, type SignResultResponse, signinStatus } from '@/protocol';
import { askQuietly, openView, PanelConst } from '@/ui';

/** The month's sign-in calendar. */
export class DailySignInManager {
  static readonly instance = new DailySignInManager();

  private readonly state = playerState(SignResponse.create({}));

  /** Fetches the calendar and shows it, if it is `due` then. */
  openCalendar(due = () => true) {
    askQuietly(request.quest_getSignRes(), (reply) => {
      this.take(reply);
      if (due()) openView(PanelConst.DailySignInView);
    });
  }

  take(state: SignResponse) {
    this.state.value = state;
  }

  /** Shows the calendar of its own accord, if today is unsigned. */
  remind() {
    const isToday = ({ id }: SignDayBean) => id === this.getNowday();
    this.openCalendar(() => this.getDayList().find(isToday)?.isget === signinStatus.no);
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
}
