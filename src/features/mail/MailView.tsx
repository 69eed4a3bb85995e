/*
 * Shows the mailbox as a list beside the mail that is being read, with tabs that narrow the list.
 * MailManager owns the mails; the view keeps only ids, for the order of the rows and for the
 * ticks, and looks the beans up at each use. A page from the server or a change of tab leads to
 * rebuild, which fixes the order anew, drops outdated ticks and marks the chosen mail as read.
 * Claims, deletions and read marks go to MailManager.
 */
import { batch, signal } from '@preact/signals';
import { type MailIds, MailManager, MailTab } from '@/game/mail/MailManager';
import { request } from '@/net';
import { type MailBean, NetConst } from '@/protocol';
import { texts } from '@/rules/text';
import {
  BaseView,
  Button,
  Choice,
  Column,
  Empty,
  indexed,
  ListHandle,
  Plate,
  Row,
  Tabs,
  VirtualList,
  Window,
} from '@/ui';
import { BattleReport } from './BattleReport';
import { Letter } from './Letter';
import { MailRow } from './MailRow';
import { battleOf } from './mailContent';
import { replay, revenge } from './reportActions';

const t = texts('ui_mail');
const mailbox = MailManager.instance;

/**
 * No tab has this index, so the first toggleChoose after opening gets past its comparison and
 * builds the list.
 */
const NO_TAB = -1;
/**
 * The position of each label is passed to getMails as the tab, so the order must agree with
 * MailTab.
 */
const TABS = indexed(['全 部', '系 统', '战 报']);

/** The mailbox. It is opened with a `MailTab`. */
export class MailView extends BaseView<number> {
  private readonly tabIndex = signal(NO_TAB);
  /** Fixed at each rebuild, so that a mail does not leave its place on being read. */
  private readonly order = signal<MailIds>([]);
  /**
   * The choice goes by mailId rather than by row, so it stays with its mail when rows above it are
   * deleted.
   */
  private readonly choice = new Choice(
    () => this.mailBeans,
    ({ mailId }) => mailId,
  );
  private readonly checkMails = signal<MailIds>([]);
  private readonly list = new ListHandle();

  override init() {
    this.follow(NetConst.Mail_getMailPage_Reader, () => this.rebuild());
    // After a refused claim or deletion the mails are requested again, and the reply rebuilds the
    // list from what the server holds.
    this.onRefusal([NetConst.Mail_markAsGeted_Reader, NetConst.Mail_deleteMail_Reader], () =>
      request.mail_getMailPage(0, 0),
    );
  }

  override open(tab: number) {
    this.toggleChoose(tab);
  }

  override render() {
    const mails = this.mailBeans;
    const mail = this.choice.item;
    const tabs = (
      <Tabs name="tabs" options={TABS} value={this.tabIndex.value} onChange={(tab) => this.toggleChoose(tab)} />
    );
    return (
      <Window title="邮件" size="full" row tabs={tabs} onClose={() => this.onClose()}>
        {mail ? (
          <>
            {this.renderList(mails)}
            {this.renderMail(mail)}
          </>
        ) : (
          <Plate name="no" grow>
            <Empty>还没有邮件</Empty>
          </Plate>
        )}
      </Window>
    );
  }

  private renderList(mails: readonly MailBean[]) {
    const checked = this.checkMails.value;
    // It would be true for an empty list, but the list is drawn only when there is a mail to show.
    const isAllChecked = mails.every(({ mailId }) => checked.includes(mailId));
    const checkAll = () => (this.checkMails.value = isAllChecked ? [] : this.order.value);
    return (
      <Column width={700}>
        <Plate grow padding={14}>
          <VirtualList
            name="list"
            label="邮件"
            gap={8}
            handle={this.list}
            items={mails}
            selected={this.choice.row.value}
            onSelect={(_, row) => this.select(row)}
            render={(mail) => (
              <MailRow
                mail={mail}
                checked={checked.includes(mail.mailId)}
                onCheck={(isChecked) => this.check(mail, isChecked)}
              />
            )}
          />
        </Plate>
        <Row name="have" justify="between">
          <Button name="btn_allSeleted" kind="dark" onClick={checkAll}>
            {t(isAllChecked ? 'mail_main.取消全选' : 'mail_main.全选')}
          </Button>
          <Button name="btn_deldseleted" kind="dark" onClick={() => this.deleteChecked()}>
            删 除
          </Button>
          <Button name="btn_read" kind="dark" onClick={() => mailbox.markAllRead(mails)}>
            一键已读
          </Button>
        </Row>
      </Column>
    );
  }

  private renderMail(mail: MailBean) {
    const battle = battleOf(mail);
    const deleteMail = () => this.confirm(t('mail_main.删除单条邮件提示'), () => mailbox.delete([mail.mailId]));
    return (
      <Column key={mail.mailId} name="right_view" grow>
        {battle ? <BattleReport mail={mail} battle={battle} /> : <Letter mail={mail} />}
        <Row justify="center" gap={32}>
          <Button name="btn_delete" kind="lacquer" icon="trash" onClick={deleteMail}>
            删 除
          </Button>
          {battle && (
            <Button name="btn_record" icon="play" disabled={!mail.battleReport} onClick={() => replay(mail)}>
              回 放
            </Button>
          )}
          {battle && mail.enemyFief && (
            <Button name="btn_revenge" icon="battle" onClick={() => revenge(mail)}>
              复 仇
            </Button>
          )}
        </Row>
      </Column>
    );
  }

  /**
   * Looks among all mails, not just those of the tab, because the order already holds the tab's
   * ids. An id whose mail is gone yields nothing: the order 3, 1, 2 without mail 1 gives 3, 2.
   */
  private get mailBeans(): MailBean[] {
    const byId = new Map(mailbox.getMails(MailTab.ALL).map((mail) => [mail.mailId, mail]));
    return this.order.value.flatMap((id) => byId.get(id) ?? []);
  }

  private toggleChoose(tab: number) {
    // A tap on the current tab must not throw away the ticks and the chosen row.
    if (tab === this.tabIndex.value) return;
    // The first row is that of the new list.
    batch(() => {
      this.tabIndex.value = tab;
      this.choice.select(0);
      this.checkMails.value = [];
      this.rebuild();
    });
  }

  private rebuild() {
    // Unread mails come first, as false counts as 0 and true as 1. The sort is stable and works on
    // a copy: if 1 and 3 are read and 2 and 4 are not, the result is 2, 4, 1, 3.
    const mails = mailbox.getMails(this.tabIndex.value).toSorted((a, b) => Number(a.readed) - Number(b.readed));
    this.order.value = mails.map(({ mailId }) => mailId);
    // Needs the new order already in place. Ticks on mails that are no longer listed would
    // otherwise be sent along with the next deletion.
    this.checkMails.value = this.checkMails.value.filter((id) => this.order.value.includes(id));
    this.list.scrollTo(this.choice.row.value, 'auto');
    // Comes after the order is fixed, so the mail that is now marked as read keeps its place among
    // the unread ones until the next rebuild.
    this.read();
  }

  private select(row: number) {
    this.choice.select(row);
    this.read();
  }

  private read() {
    const mail = this.choice.item;
    if (mail) mailbox.markRead(mail);
  }

  private check({ mailId }: MailBean, isChecked: boolean) {
    // The id is taken out first in either case, so ticking a mail twice cannot list it twice.
    const others = this.checkMails.value.filter((id) => id !== mailId);
    this.checkMails.value = isChecked ? [...others, mailId] : others;
  }

  private deleteChecked() {
    if (this.checkMails.value.length === 0) return this.showMsg(t('mail_main.没选择邮件'));
    this.confirm(t('mail_main.删除多选邮件提示'), () => {
      // The ticks are read when the player confirms, not when the question appears, and must be
      // handed over before they are cleared.
      mailbox.delete(this.checkMails.value);
      this.checkMails.value = [];
    });
  }
}
