/*
 * Shows the month's sign-in days and chests, signs today after a short delay and lets the player
 * make up missed days. DailySignInManager holds the calendar; each accepted request is entered
 * there first, and the returned day or chest then supplies the reward to show. The count on
 * screen, nowSignNum, is kept apart and follows when the seal has landed. Signing by timer, by tap
 * and by closing all go through sign, which cancels the timer so that today isn't signed twice.
 */
import { signal } from '@preact/signals';
import { DailySignInManager } from '@/game/activities/DailySignInManager';
import { requireGold } from '@/game/items/costs';
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { request } from '@/net';
import { ExceptionCode, NetConst, ResourceConstants, type SignBaoBean, type SignDayBean } from '@/protocol';
import { reSignPrice } from '@/rules/activities/reSignPrice';
import { texts } from '@/rules/text';
import {
  ask,
  askQuietly,
  BaseView,
  Column,
  DialogCtrl,
  Grid,
  Label,
  ListHandle,
  openView,
  PanelConst,
  Picture,
  Plate,
  toastRefusal,
  Window,
} from '@/ui';
import { ChestBar } from './ChestBar';
import { firstMissed, isSigned } from './calendar';
import { DayCard } from './DayCard';
import css from './sign-in.module.css';

const t = texts('ui_signin');
const calendar = DailySignInManager.instance;

const AUTO_SIGN_MS = 1000;
/**
 * How long the seal takes to come down before the count and the reward appear.
 */
const STAMP_MS = 600;

const signedDays = () => calendar.getDayList().filter(isSigned).length;
/**
 * The one missed day that may be made up now. It must be asked anew each time, as each signing
 * changes it.
 */
const dayToMakeUp = () => firstMissed(calendar.getDayList(), calendar.getNowday());
const price = () => reSignPrice(calendar.getReSignNum());

/** The month's calendar. It signs today by itself; missed days are made up for silver, or else gold. */
export class DailySignInView extends BaseView {
  private readonly list = new ListHandle();
  /** Lags behind the calendar while a seal is coming down. */
  private readonly nowSignNum = signal(0);
  private readonly stampingId = signal<number | undefined>(undefined);
  /**
   * Set while the automatic sign-in is waiting, and so also the sign that it is still owed.
   */
  private cancelAutoSign: (() => void) | undefined;

  override init() {
    const orders = [NetConst.Quest_sign_Reader, NetConst.Quest_reSign_Reader, NetConst.Quest_signBao_Reader];
    const look = () => request.quest_getSignRes();
    this.onRefusal(orders, look, (reply) => {
      // The fresh calendar is stored before counting, because signedDays reads it from the
      // manager.
      calendar.take(reply);
      this.nowSignNum.value = signedDays();
    });
  }

  /**
   * Scrolls to today, sets the count without delay and starts the timer if today is unsigned.
   */
  override open() {
    const days = calendar.getDayList();
    // If today isn't in the list, indexOf gives -1 and the position becomes 0. With an empty list
    // today is undefined and no timer starts.
    const position = Math.max(0, days.map(({ id }) => id).indexOf(calendar.getNowday()));
    const today = days[position];
    this.list.scrollTo(position, 'auto');
    this.nowSignNum.value = signedDays();
    // Opening again would otherwise leave the earlier timer running beside the new one.
    this.cancelAutoSign?.();
    const isDue = today && !isSigned(today);
    this.cancelAutoSign = isDue ? this.scope.after(AUTO_SIGN_MS, () => this.sign(askQuietly)) : undefined;
  }

  /** Whoever closes it before it has signed today is signed in all the same. */
  override onClose() {
    // Must come before the base class closes the view. After sign has run by timer or tap the
    // field is undefined, so nothing is sent here.
    if (this.cancelAutoSign) this.sign(askQuietly);
    super.onClose();
  }

  /**
   * Signs today. The caller chooses how to ask: askQuietly when it happens by itself, ask when the
   * player tapped.
   */
  private sign(send: typeof ask) {
    this.cancelAutoSign?.();
    // Cleared before the request goes out, so closing while the answer is awaited doesn't send a
    // second one.
    this.cancelAutoSign = undefined;
    send(request.quest_sign(), (reply) => {
      this.showMsg(t('DailySignIn.签到成功'));
      this.stamp(calendar.markDay(reply, false));
    });
  }

  /**
   * Starts the seal on a day just marked, then shows its reward and the new count. Does nothing if
   * the manager found no day to mark.
   */
  private stamp(day: SignDayBean | undefined) {
    if (!day) return;
    this.stampingId.value = day.id;
    // Whoever closes the calendar sooner sees his reward at once.
    const reveal = this.scope.add(() => {
      // Counted when the seal lands and not when it starts, so the number and the chests change
      // together with it.
      this.nowSignNum.value = signedDays();
      showRewards(AwardManager.getAwardOfSignDayBean(day));
    });
    this.scope.after(STAMP_MS, reveal);
  }

  /**
   * Sorts a tap by the day: future days get a reminder, signed ones nothing, today is signed, and
   * a missed day is offered for silver if its turn has come.
   */
  private tapDay(day: SignDayBean) {
    // Its day may have come since the calendar was opened.
    if (day.id > calendar.getNowday()) return calendar.remind();
    if (isSigned(day)) return;
    if (day.id === calendar.getNowday()) return this.sign(ask);
    // Compared by identity, which works because both come from the manager's list. Missed days are
    // made up in order: with days 3 and 5 missed, a tap on 5 brings just the hint.
    if (day !== dayToMakeUp()) return this.showMsg(t('DailySignIn.补签提示'));
    this.confirm(t('DailySignIn.白银补签消耗', { num: price().silver }), () =>
      this.makeUp(day, ResourceConstants.TYPE_SILVER),
    );
  }

  /**
   * Pays with the given currency. Too little silver leads to the offer in gold, which calls this
   * method again; too little gold opens the recharge screen and also shows the refusal.
   */
  private makeUp(day: SignDayBean, currency: number) {
    ask(
      request.quest_reSign(day.id, currency),
      (reply) => this.stamp(calendar.markDay(reply, true)),
      (reply) => {
        if (reply.ok === ExceptionCode.SILVER_NOT_ENOUGH) return this.offerGold(day);
        if (reply.ok === ExceptionCode.GOLD_NOT_ENOUGH) openView(PanelConst.RechargeView);
        toastRefusal(reply);
      },
    );
  }

  /**
   * Asks before spending gold. The price is read again here, and requireGold must agree before
   * anything is sent.
   */
  private offerGold(day: SignDayBean) {
    const { gold } = price();
    DialogCtrl.instance.showConfirmDialog(
      t('DailySignIn.黄金补签消耗', { num: gold }),
      () => requireGold(gold) && this.makeUp(day, ResourceConstants.TYPE_GOLD),
    );
  }

  private claim(chest: SignBaoBean) {
    // Uses the count on screen: with 5 days shown, a chest for 7 gives the message and sends no
    // request.
    if (this.nowSignNum.value < chest.index) return this.showMsg(`累计签到${chest.index}次后可领取`);
    ask(request.quest_signBao(chest.id), (reply) => {
      const claimed = calendar.markChest(reply);
      // The reward is shown for the chest the manager marked, and nothing if it found none.
      if (claimed) showRewards(AwardManager.getAwardOfSignDayBean(claimed));
    });
  }

  override render() {
    // Worked out once per render, then compared with each day to mark the one that can be made up.
    const missed = dayToMakeUp();
    return (
      <Window title="每日签到" size="full" row onClose={() => this.onClose()}>
        <div class={css.poster}>
          <Picture path="activities/sign-in" fit="cover" />
          <Label name="txt_signed" title size="huge" tone="gold" align="center" outlined>
            {`本月已签\n${this.nowSignNum.value} 天`}
          </Label>
        </div>
        <Column grow gap={8}>
          <Grid
            name="list"
            bare
            columns={8}
            gap={10}
            handle={this.list}
            items={calendar.getDayList()}
            empty="本月暂无签到奖励"
            onSelect={(day) => this.tapDay(day)}
            render={(day) => (
              <DayCard
                day={day}
                isToday={day.id === calendar.getNowday()}
                canMakeUp={day === missed}
                stamping={day.id === this.stampingId.value}
              />
            )}
          />
          <Plate row align="center" height={172} gap={28}>
            <Label title size="large" tone="gold">
              累计签到
            </Label>
            <ChestBar
              chests={calendar.getBaolist()}
              signed={this.nowSignNum.value}
              onClaim={(chest) => this.claim(chest)}
            />
          </Plate>
        </Column>
      </Window>
    );
  }
}
