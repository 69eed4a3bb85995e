/*
 * Keeps the player's mail in memory and turns the mail screen's actions into requests. A fetched
 * page replaces the whole list, whoever asked for it, through the listener that init registers, so
 * init has to run before the first fetch. Reading and claiming patch the held list once the server
 * agrees, while a deletion leads to a new fetch. Views read the result through getMails and
 * getUnreadCount.
 */
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { MailBean, MailConstants, NetConst, present } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, askQuietly, DialogCtrl, openView, PanelConst } from '@/ui';

const t = texts('ui_mail');

export const MailTab = { ALL: 0, SYSTEM: 1, BATTLE: 2 } as const;

export type MailIds = readonly MailBean['mailId'][];

/** An object's key order is the mailbox's: small whole numbers ascending, then the other ids as they came. */
function inMailboxOrder(mails: readonly MailBean[]): MailBean[] {
  // Ids 12, 3 and 7 come out as 3, 7, 12. If an id occurs twice, the later bean is the one kept.
  return Object.values(Object.fromEntries(mails.map((mail) => [String(mail.mailId), mail])));
}

/** Holds the mail that was fetched last. Unread mail is counted by the server, so that count is always fresh. */
export class MailManager {
  static readonly instance = new MailManager();

  /**
   * Replaced as a whole, never changed in place, so a list handed out by getMails stays as it was.
   */
  private readonly allMail = playerState<readonly MailBean[]>([]);
  private readonly unreadCount = playerState(0);

  init() {
    gameNet.on(NetConst.MailCountUpdate, ({ newMailCount }) => (this.unreadCount.value = newMailCount), this);
    gameNet.follow(
      NetConst.Mail_getMailPage_Reader,
      ({ mails }) => (this.allMail.value = inMailboxOrder(present(mails))),
      this,
    );
    for (const deletion of [NetConst.Mail_deleteMail_Reader, NetConst.Mail_deleteAllMail_Reader] as const) {
      // The deletion's reply is not used to edit the list. The page is asked for again, and the
      // listener above stores it.
      gameNet.follow(deletion, () => ask(request.mail_getMailPage(0, 0)), this);
    }
  }

  getUnreadCount(): number {
    return this.unreadCount.value;
  }

  /** Fetches the mail, then opens the mail screen on this tab. */
  openMailbox(tab: number) {
    // The callback only opens the view; storing the mails is left to the listener from init.
    ask(
      request.mail_getMailPage(0, 0),
      () => openView(PanelConst.MailView, tab),
      ({ errorMsg }) => DialogCtrl.instance.showMsg(errorMsg || t('mail_main.获取失败')),
    );
  }

  getMails(tab: number): readonly MailBean[] {
    if (tab === MailTab.ALL) return this.allMail.value;
    // A tab other than ALL and BATTLE counts as SYSTEM. Mail of a third type would show up under
    // ALL alone.
    const type = tab === MailTab.BATTLE ? MailConstants.TYPE_BATTLE : MailConstants.TYPE_SYSTEM;
    return this.allMail.value.filter(({ mailType }) => mailType === type);
  }

  markRead({ mailId, readed }: MailBean) {
    // Mail that is already read costs no request.
    if (!readed) askQuietly(request.mail_markAsReaded(mailId), () => this.mark([mailId], { readed: true }));
  }

  markAllRead(mails: readonly MailBean[]) {
    // The ids are fixed before the request goes out, so the reply marks exactly the mails that
    // were named in it.
    const ids = mails.filter(({ readed }) => !readed).map(({ mailId }) => mailId);
    ask(request.mail_markMailsAsReaded(ids.join(',')), () => this.mark(ids, { readed: true }));
  }

  claim(mail: MailBean) {
    ask(request.mail_markAsGeted(mail.mailId), () => {
      // The rewards are worked out from the mail itself, as the reply's contents are not looked
      // at.
      showRewards(AwardManager.getAwardOfMailBean(mail));
      this.mark([mail.mailId], { geted: true });
    });
  }

  delete(ids: MailIds) {
    ask(request.mail_deleteMail(ids.join(',')));
  }

  /**
   * Ids that have left the list by the time of the reply are passed over, and mails not named keep
   * their object.
   */
  private mark(ids: MailIds, flags: Partial<MailBean>) {
    this.allMail.value = this.allMail.value.map((mail) =>
      ids.includes(mail.mailId) ? MailBean.create({ ...mail, ...flags }) : mail,
    );
  }
}
