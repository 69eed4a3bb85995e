import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { DropResult, KeyValueBean, PlayerItem, PlayerTroop } from './common';
import { FiefInfoBean } from './places';

/** A letter or a battle report, with its attachments. */
export const MailBean = record('MailBean', {
  /** The key of the stored report, not its text. */
  battleReport: string,
  battleResult: DropResult,
  /** Of a battle: a part for each hero and a last one that sums up, joined by "#". */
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
  /** Ids such as "12,null,7", where "null" is nobody. */
  heroBeanList: string,
  silver: int,
  tech: int,
  /** The player already has the attachments. */
  geted: bool,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  troop: list(PlayerTroop),
});
export type MailBean = Infer<typeof MailBean>;

export const MailPageResponse = reply('MailPageResponse', {
  pageNo: int,
  serverTime: long,
  totalCount: int,
  totalPage: int,
  unReadCount: int,
  mails: list(MailBean),
});
export type MailPageResponse = Infer<typeof MailPageResponse>;

/** Counts only unread mail. */
export const MailCountUpdate = record('MailCountUpdate', { newMailCount: int, bean: MailBean });
export type MailCountUpdate = Infer<typeof MailCountUpdate>;
