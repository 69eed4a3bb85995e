import { signal } from '@preact/signals';
import { onOtherPlayer } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import { type MailBean, MailConstants, type MailPageResponse, NetConst, present } from '@/protocol';
import { NumUtils, texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst, replyHandler } from '@/ui';

const t = texts('ui_mail');

export const MailTab = { ALL: 0, SYSTEM: 1, BATTLE: 2 } as const;

/** An object's key order is the mailbox's: small whole numbers ascending, then the other ids as they came. */
function inMailboxOrder(mails: readonly MailBean[]): MailBean[] {
  return Object.values(Object.fromEntries(mails.map((mail) => [String(mail.mailId), mail])));
}

/** The mailbox as the server last sent it, and the count of unread mail. */
export class MailManager {
  static readonly instance = new MailManager();

  private readonly allMail = signal<readonly MailBean[]>([]);
  private readonly unreadCount = signal(0);
  private openid: number = MailTab.ALL;
  private isopen = true;

  init() {
    onOtherPlayer(this, () => {
      this.allMail.value = [];
      this.unreadCount.value = 0;
    });
    gameNet.on(NetConst.MailCountUpdate, ({ newMailCount }) => (this.unreadCount.value = newMailCount), this);
    const onPage = replyHandler<MailPageResponse>(
      (reply) => this.takePage(reply),
      ({ errorMsg }) => DialogCtrl.instance.showMsg(errorMsg || t('mail_main.获取失败')),
    );
    gameNet.on(NetConst.Mail_getMailPage_Reader, onPage, this);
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
    const at = new Date(serverTime);
    const day = [at.getFullYear(), at.getMonth() + 1, at.getDate()].join('-');
    return `${day}  ${at.getHours()}:${NumUtils.getNum(at.getMinutes())}`;
  }

  private takePage({ mails }: MailPageResponse) {
    this.allMail.value = inMailboxOrder(present(mails));
    if (this.isopen) openView(PanelConst.MailView, this.openid);
    this.isopen = true;
  }
}
