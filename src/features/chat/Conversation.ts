/*
 * Keeps one private talk: its partner, the draft and whether the messages are shown. `show` sets
 * the partner and turns the messages on, `hide` turns them off, and `leave` drops the partner if
 * nothing is being written. `messages` is worked out from these signals on each read.
 */
import { signal } from '@preact/signals';
import type { ChatEntry } from '@/game/chat/ChatLog';
import { ChatManager } from '@/game/chat/ChatManager';
import { request } from '@/net';
import { ChatConstant } from '@/protocol';
import { texts } from '@/rules/text';
import { askQuietly, DialogCtrl, ListHandle } from '@/ui';
import { partnerOf } from './contacts';
import { Draft } from './Draft';

const t = texts('ui_chat');
const chat = ChatManager.instance;

const MIN_TIME_MARK = 500;

/** The private talk with one partner. */
export class Conversation {
  readonly toPlayer = signal('');
  readonly draft = new Draft(MIN_TIME_MARK);
  readonly list = new ListHandle();
  private readonly visible = signal(false);

  get messages(): readonly ChatEntry[] | undefined {
    // Undefined means that no talk is shown, while an empty array is a talk without messages.
    if (!this.visible.value) return undefined;
    return chat.getMsg(ChatConstant.CHAT_PRIVATE).filter((message) => this.includes(message));
  }

  includes(message: ChatEntry): boolean {
    return partnerOf(message).playerName === this.toPlayer.value;
  }

  show(partner = this.toPlayer.value) {
    this.toPlayer.value = partner;
    this.visible.value = true;
    // Showing a talk counts as reading it, so the partner's name leaves the unread senders.
    chat.unread.value = chat.unread.value.filter((sender) => sender !== partner);
    this.list.scrollToEnd();
  }

  /** The tab's first contact is next, unless there is a message for this partner. */
  leave() {
    if (this.draft.isEmpty) this.toPlayer.value = '';
  }

  /** The partner stays. */
  hide() {
    this.visible.value = false;
  }

  send() {
    const partner = this.toPlayer.value;
    if (!this.draft.requireClean()) return;
    if (!partner) return DialogCtrl.instance.showMsg(t('选择好友'));
    if (this.draft.requireText()) this.draft.send((text) => askQuietly(request.chat_sendPrivateMsg(partner, text)));
  }
}
