import { signal } from '@preact/signals';
import { AwardManager } from '@/game/rewards/AwardManager';
import { showRewards } from '@/game/rewards/showRewards';
import { onOtherPlayer, onSnapshot } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { MailBean, MailConstants, type MailPageResponse, NetConst, present } from '@/protocol';
import { dateAt, dayText, NumUtils, texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';
import { AwaitedMails, type MailIds } from './AwaitedMails';

const t = texts('ui_mail');

export const MailTab = { ALL: 0, SYSTEM: 1, BATTLE: 2 } as const;

/** An object's key order is the mailbox's: small whole numbers ascending, then the other ids as they came. */
function inMailboxOrder(mails: readonly MailBean[]): MailBean[] {
  return Object.values(Object.fromEntries(mails.map((mail) => [String(mail.mailId), mail])));
}

/** Holds the mail that was fetched last. Unread mail is counted by the server, so that count is always fresh. */
export class MailManager {
  static readonly instance = new MailManager();

  private readonly allMail = signal<readonly MailBean[]>([]);
  private readonly unreadCount = signal(0);
  private openid: number = MailTab.ALL;
  private isopen = true;
  private readonly reading = new AwaitedMails((ids) => this.mark(ids, { readed: true }));
  private readonly readingAll = new AwaitedMails((ids) => this.mark(ids, { readed: true }));
  private readonly claiming = new AwaitedMails((ids) => this.claimed(ids));

  init() {
    onOtherPlayer(this, () => {
      this.allMail.value = [];
      this.unreadCount.value = 0;
    });
    gameNet.on(NetConst.MailCountUpdate, ({ newMailCount }) => (this.unreadCount.value = newMailCount), this);
    const onPage = replyHandler<MailPageResponse>(
      (reply) => this.takePage(reply),
      ({ errorMsg }) => {
        this.isopen = true;
        DialogCtrl.instance.showMsg(errorMsg || t('mail_main.获取失败'));
      },
    );
    gameNet.on(NetConst.Mail_getMailPage_Reader, onPage, this);
    gameNet.on(NetConst.Mail_markAsReaded_Reader, (reply) => this.reading.settle(reply), this);
    gameNet.on(NetConst.Mail_markMailsAsReaded_Reader, (reply) => this.readingAll.settle(reply), this);
    gameNet.on(NetConst.Mail_markAsGeted_Reader, (reply) => this.claiming.settle(reply), this);
    onSnapshot(this, () => {
      for (const awaited of [this.reading, this.readingAll, this.claiming]) awaited.clear();
    });
  }

  getUnreadCount(): number {
    return this.unreadCount.value;
  }

  /** Fetches the mail, then opens the mail screen on this tab. */
  openMailbox(tab: number) {
    DialogCtrl.instance.showLoading();
    this.setopenid(tab);
    this.setIsOpen(true);
    request.mail_getMailPage(0, 0);
  }

  setopenid(tab: number) {
    this.openid = tab;
  }

  /** With false, the next page that arrives does not open the mail screen. */
  setIsOpen(isopen: boolean) {
    this.isopen = isopen;
  }

  getMails(tab: number): readonly MailBean[] {
    if (tab === MailTab.ALL) return this.allMail.value;
    const type = tab === MailTab.BATTLE ? MailConstants.TYPE_BATTLE : MailConstants.TYPE_SYSTEM;
    return this.allMail.value.filter(({ mailType }) => mailType === type);
  }

  getSendTime({ serverTime }: MailBean): string {
    const at = dateAt(serverTime);
    return `${dayText(at)}  ${at.getHours()}:${NumUtils.getNum(at.getMinutes())}`;
  }

  markRead({ mailId, readed }: MailBean) {
    if (readed || this.reading.has(mailId)) return;
    this.reading.add([mailId]);
    request.mail_markAsReaded(mailId);
  }

  markAllRead(mails: readonly MailBean[]) {
    const ids = mails.filter(({ readed }) => !readed).map(({ mailId }) => mailId);
    DialogCtrl.instance.showLoading();
    this.readingAll.add(ids);
    request.mail_markMailsAsReaded(ids.join(','));
  }

  claim({ mailId }: MailBean) {
    DialogCtrl.instance.showLoading();
    this.claiming.add([mailId]);
    request.mail_markAsGeted(mailId);
  }

  private claimed(ids: MailIds) {
    const mails = this.allMail.value.filter(({ mailId }) => ids.includes(mailId));
    showRewards(mails.flatMap(AwardManager.getAwardOfMailBean));
    this.mark(ids, { geted: true });
  }

  private mark(ids: MailIds, flags: Partial<MailBean>) {
    this.allMail.value = this.allMail.value.map((mail) =>
      ids.includes(mail.mailId) ? MailBean.create({ ...mail, ...flags }) : mail,
    );
  }

  private takePage({ mails }: MailPageResponse) {
    this.allMail.value = inMailboxOrder(present(mails));
    if (this.isopen) openView(PanelConst.MailView, this.openid);
    this.isopen = true;
  }
}
