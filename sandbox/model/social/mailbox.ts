import { type DropResult, type FiefInfoBean, MailBean, MailConstants } from '@/protocol';
import { type Lord, lordState } from '../../core';
import { type Reward, rewardFields } from '../economy/rewards';

export interface Letter {
  title: string;
  text: string;
  /** An attachment, still to be claimed. */
  reward?: Reward;
  /** The key of a stored battle report, which makes it a battle mail. */
  report?: string;
  /** What that battle has already yielded. */
  spoils?: DropResult;
  /** Offers revenge on this fief. */
  enemyFief?: FiefInfoBean;
  /** The player who wrote it. */
  from?: string;
  /** A type of `MailConstants`, where the fields above do not tell it. */
  type?: number;
}

export interface Mail extends Letter {
  id: string;
  sentAt: number;
  read: boolean;
  claimed: boolean;
}

/** Newest first. */
export const mailsOf = lordState('mails', (): Mail[] => []);

export const unreadMails = (lord: Lord) => mailsOf(lord).filter(({ read }) => !read).length;

function typeOf({ report, from }: Letter): number {
  if (report) return MailConstants.TYPE_BATTLE;
  return from ? MailConstants.TYPE_PLAYER : MailConstants.TYPE_SYSTEM;
}

export function mailRecord(mail: Mail): MailBean {
  return MailBean.create({
    ...rewardFields(mail.reward ?? {}),
    mailId: mail.id,
    mailType: mail.type ?? typeOf(mail),
    senderType: mail.from ? MailConstants.SENDER_TYPE_PLAYER : MailConstants.SENDER_TYPE_SYSTEM,
    playerName: mail.from,
    title: mail.title,
    content: mail.text,
    battleReport: mail.report,
    battleResult: mail.spoils,
    enemyFief: mail.enemyFief,
    serverTime: mail.sentAt,
    readed: mail.read,
    geted: mail.claimed,
  });
}

export function pushMailCount(lord: Lord): void {
  lord.push('MailCountUpdate', { newMailCount: unreadMails(lord) });
}

/** A computer lord reads no mail, so none is kept for him. */
export function sendMail(lord: Lord, letter: Letter): void {
  if (lord.account === undefined) return;
  const { realm } = lord;
  // The client sorts ids that are numbers oldest first, and leaves others in the order sent.
  mailsOf(lord).unshift({ ...letter, id: `m${realm.nextId()}`, sentAt: realm.now, read: false, claimed: false });
  pushMailCount(lord);
}
