/*
 * Lists a lord's mail, marks it read, hands out attachments and deletes letters. Requests name
 * mails by id, and those that alter the read or kept mails push a fresh count to the client
 * afterwards.
 */
import { area, type Lord, refuse } from '../core';
import { grant, type Mail, mailRecord, mailsOf, pushMailCount, unreadMails } from '../model';
import { seedLetters } from '../seed/letters';

const mailOf = (lord: Lord, id: string) => mailsOf(lord).find((mail) => mail.id === id) ?? refuse('邮件不存在');
/**
 * Empty parts are dropped, so '3,,5,' names two mails. One unknown id refuses the whole batch,
 * before any mail in it is touched.
 */
const mailsNamed = (lord: Lord, ids: string) =>
  ids
    .split(',')
    .filter(Boolean)
    .map((id) => mailOf(lord, id));

function markRead(lord: Lord, mails: Mail[]): void {
  for (const mail of mails) mail.read = true;
  pushMailCount(lord);
}

export default area({
  newLord(lord) {
    if (lord.account !== undefined) seedLetters(lord);
  },

  requests: {
    mail_getMailPage: ({ lord, now }) => ({
      mails: mailsOf(lord).map(mailRecord),
      totalPage: 1,
      totalCount: mailsOf(lord).length,
      unReadCount: unreadMails(lord),
      serverTime: now,
    }),

    mail_markAsReaded({ lord }, id) {
      markRead(lord, [mailOf(lord, id)]);
    },

    mail_markMailsAsReaded({ lord }, ids) {
      markRead(lord, mailsNamed(lord, ids));
    },

    mail_markAsGeted({ lord }, id) {
      const mail = mailOf(lord, id);
      if (!mail.reward || mail.claimed) refuse('没有可领取的附件');
      // The mail is marked only after the grant, so a grant that throws leaves the attachment
      // claimable.
      grant(lord, mail.reward);
      mail.claimed = true;
    },

    mail_deleteMail({ lord }, ids) {
      const doomed = mailsNamed(lord, ids);
      // A single unclaimed attachment stops the whole deletion, including the mails that could
      // have gone.
      if (doomed.some(({ reward, claimed }) => reward && !claimed)) refuse('请先领取邮件的附件');
      mailsOf.set(
        lord,
        mailsOf(lord).filter((mail) => !doomed.includes(mail)),
      );
      pushMailCount(lord);
    },
  },
});
