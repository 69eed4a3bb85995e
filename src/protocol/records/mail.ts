import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { DropResult, KeyValueBean, PlayerItem, PlayerTroop } from './common';
import { FiefInfoBean } from './places';

/** A letter or a battle report, with its attachments. */
export const MailBean = record('MailBean', {
  /** The key of the stored report, not its text. */
  battleReport: string,
  battleResult: DropResult,
  /** On a battle mail: hero entries, then the summary, separated by "#". */
  content: string,
  /** Present if the player can strike back. */
  enemyFief: FiefInfoBean,
  mailId: string,
  /** One of `MailConstants`. */
  mailType: int,
  playerName: string,
  senderType: int,
  serverTime: long,
  systemMailType: int,
  title: string,
  readed: bool,
  copper: int,
  food: int,
  gold: int,
  /** Hero ids joined by commas; "null" stands for none. */
  heroBeanList: string,
  silver: int,
  tech: int,
  /** The attachments have been claimed. */
  geted: bool,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type MailBean = Infer<typeof MailBean>;

/** A page of the player's mail. */
export const MailPageResponse = reply('MailPageResponse', {
  pageNo: int,
  serverTime: long,
  totalCount: int,
  totalPage: int,
  unReadCount: int,
  mails: list(MailBean),
});
export type MailPageResponse = Infer<typeof MailPageResponse>;

/** The number of unread mails changed. */
export const MailCountUpdate = record('MailCountUpdate', { newMailCount: int, bean: MailBean });
export type MailCountUpdate = Infer<typeof MailCountUpdate>;
