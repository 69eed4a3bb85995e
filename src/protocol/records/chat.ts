import { bool, type Infer, int, long, record, string } from '../wire';

/** The player's own messages come back this way too. */
export const ChatMsgEvent = record('ChatMsgEvent', {
  /** One of `ChatConstant`. */
  channel: int,
  fromPlayer: string,
  msg: string,
  toPlayer: string,
  gm: bool,
  selfWords: bool,
  fromPlayerTitle: string,
  fromPlayerVipLv: int,
  nationFlag: string,
  leader: bool,
  /** A player type of `PlayerConstants`. */
  fromPlayerType: int,
  specialTitle: string,
  icon: int,
  currentTime: long,
  toPlayerIcon: int,
});
export type ChatMsgEvent = Infer<typeof ChatMsgEvent>;

export const SystemMsgEvent = record('SystemMsgEvent', {
  channel: int,
  msg: string,
  /** Also shown as a scrolling notice. */
  scroll: bool,
});
export type SystemMsgEvent = Infer<typeof SystemMsgEvent>;

export const NewAnnounce = record('NewAnnounce', { announceStr: string });
export type NewAnnounce = Infer<typeof NewAnnounce>;
