/*
 * Draws a one-line preview of the latest chat entry, redrawn when the `latest` signal changes;
 * both the icon and the line open the chat.
 */
import type { ChatEntry } from '@/game/chat/ChatLog';
import { ChatManager } from '@/game/chat/ChatManager';
import { ChatConstant } from '@/protocol';
import { colored, type Markup, markup } from '@/rules/text';
import { IconButton, openView, PanelConst, Pressable, RichText } from '@/ui';
import css from './ChatLine.module.css';

const SENDER_COLOR = '#b7a574';

function chatLineText({ channel, nationFlag, fromPlayer, msg }: ChatEntry): Markup {
  // System messages show their text alone, without flag or sender.
  if (channel === ChatConstant.CHAT_SYSTEM) return markup`${msg}`;
  // Flag 魏, sender 甲 and message 你好 give 【魏】甲:你好, with only 甲: coloured. A missing flag or sender
  // takes its brackets or colon with it.
  return markup`${nationFlag && `【${nationFlag}】`}${colored(SENDER_COLOR, fromPlayer && `${fromPlayer}:`)}${msg}`;
}

/** The newest message of all channels, with the way into the chat. */
export function ChatLine() {
  const message = ChatManager.instance.latest.value;
  const openChat = () => openView(PanelConst.ChatMainView);
  return (
    <div class={css.chat}>
      <IconButton name="btn_liaotian" label="聊天" icon="chat" size={60} class={css.button} onClick={openChat} />
      <Pressable name="txt_content" label="最新消息" class={css.line} onClick={openChat}>
        {message && <RichText text={chatLineText(message)} size="small" class={css.text} />}
      </Pressable>
    </div>
  );
}
