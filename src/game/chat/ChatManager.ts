/*
 * Files incoming messages in a log per channel and in a combined one, and announces the public
 * ones to the rest of the client. Players' messages first pass the blacklist and are saved as they
 * arrive, while system lines are not saved at once. A change of player or a login snapshot points
 * storage at the account and reloads the logs from there.
 */
import { UserData } from '@/game/player/UserData';
import { RelationManager } from '@/game/relations/RelationManager';
import { onOtherPlayer, onSnapshot, type Snapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import {
  ChatConstant,
  type ChatMsgEvent,
  eventType,
  LocalStorageName,
  NetConst,
  type SystemMsgEvent,
} from '@/protocol';
import { texts } from '@/rules/text';
import { currentScene, DialogConst, openDialog } from '@/ui';
import { type ChatEntry, ChatLog } from './ChatLog';

declare module '@/net/events' {
  interface ClientEvents {
    ADD_MSG: ChatEntry;
  }
}

const t = texts('ui_login');
const { CHAT_WORLD, CHAT_NATION, CHAT_LEGION, CHAT_PRIVATE, CHAT_SYSTEM } = ChatConstant;

const MESSAGE_COUNT_MAX = 100;
const ALL_MESSAGE_MAX = 300;
export const CHAT_MAIN_TAB = 0;
export const WORLD_CHANNEL_LEVEL = 20;

/** Every chat and system message, by channel. */
export class ChatManager {
  static readonly instance = new ChatManager();

  /** The last message announced: what a chat line shows. */
  readonly latest = playerState<ChatEntry | undefined>(undefined);
  /** Who has written to the player since he last opened his friends or talked with them. */
  readonly unread = playerState<readonly (string | undefined)[]>([]);
  /** The chat screen's tab, and the channel that it sends to. */
  readonly viewType = playerState<number>(CHAT_MAIN_TAB);
  readonly sendType = playerState<number>(CHAT_NATION);

  private readonly all = new ChatLog(ALL_MESSAGE_MAX, LocalStorageName.AllMsg);
  /**
   * The system log has no storage name, so a reload leaves it empty and its lines last only until
   * the next login.
   */
  private readonly channels = new Map<number, ChatLog>([
    [CHAT_WORLD, new ChatLog(MESSAGE_COUNT_MAX, LocalStorageName.WorldMsg)],
    [CHAT_NATION, new ChatLog(MESSAGE_COUNT_MAX, LocalStorageName.NationMsg)],
    [CHAT_LEGION, new ChatLog(MESSAGE_COUNT_MAX, LocalStorageName.LegionMsg)],
    [CHAT_PRIVATE, new ChatLog(MESSAGE_COUNT_MAX, LocalStorageName.PrivateMsg)],
    [CHAT_SYSTEM, new ChatLog(MESSAGE_COUNT_MAX)],
  ]);

  init() {
    // This runs ahead of the login reply, so the account name comes from UserData and not from a
    // snapshot.
    onOtherPlayer(this, () => this.reload(UserData.accout));
    onSnapshot(this, (snapshot) => this.welcome(snapshot));
    gameNet.on(NetConst.SystemMsgEvent, (push) => this.takeSystemMsg(push), this);
    gameNet.on(NetConst.ChatMsgEvent, (push) => this.takeChatMsg(push), this);
  }

  getAllMsg(): readonly ChatEntry[] {
    return this.all.entries;
  }

  /** The list of one `ChatConstant` channel. */
  getMsg(channel: number): readonly ChatEntry[] {
    return this.channels.get(channel)?.entries ?? [];
  }

  addSystemMsg_message(msg: string) {
    const entry = { channel: CHAT_SYSTEM, msg };
    this.channels.get(CHAT_SYSTEM)?.add(entry);
    this.all.add(entry);
    this.announce(entry);
  }

  /** What is said ahead of the login reply is filed under the new account too, and so outlasts the reply. */
  private reload(accountName: string) {
    // Storage must know the account and server before the logs reload, or they would read another
    // account's messages.
    CustomLocalStorage.instance.setAccountName(accountName, UserData.serverId);
    for (const log of [this.all, ...this.channels.values()]) log.reload();
  }

  private welcome({ accountName = '' }: Snapshot) {
    this.reload(accountName);
    this.viewType.value = CHAT_MAIN_TAB;
    this.sendType.value = CHAT_WORLD;
    // The greeting comes after the reload, which would otherwise wipe it from the logs.
    this.addSystemMsg_message(t('登陆欢迎语', { 'server.name': UserData.serverName }));
  }

  private takeChatMsg(message: ChatMsgEvent) {
    if (RelationManager.instance.isInBlackList(message.fromPlayer)) return;
    const isPrivate = message.channel === CHAT_PRIVATE;
    // A private message goes to its own log alone, so it never shows in the combined list. A
    // player's message on the system channel is filed nowhere, though it is still announced. One
    // on an unknown channel reaches only the combined log.
    const logs =
      message.channel === CHAT_SYSTEM ? [] : [this.channels.get(message.channel), isPrivate ? undefined : this.all];
    for (const log of logs) {
      log?.add(message);
      log?.save();
    }
    // The sender is added for each message, so two from one friend leave two entries. The player's
    // own words do not count.
    if (!isPrivate) this.announce(message);
    else if (!message.selfWords) this.unread.value = [...this.unread.value, message.fromPlayer];
  }

  private takeSystemMsg(message: SystemMsgEvent) {
    // A system line marked private stays out of the private log, but it does enter the combined
    // one and is announced.
    if (message.channel !== CHAT_PRIVATE) this.channels.get(message.channel)?.add(message);
    this.all.add(message);
    if (message.scroll && currentScene.value === 'Main') openDialog(DialogConst.TopDialog, message.msg ?? '');
    this.announce(message);
  }

  private announce(entry: ChatEntry) {
    this.latest.value = entry;
    gameNet.emit(eventType.ADD_MSG, entry);
  }
}
