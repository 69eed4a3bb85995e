/*
 * Shows the public channels as tabs over one message list, with an input box that can unfold a
 * channel picker or an emote picker. The chosen tab and the sending channel live in `ChatManager`
 * rather than in the view, so `open` has to decide whether to keep them. Tabs and picker both go
 * through `toggleChoose`, which sets the two together, and typed text and emotes both leave
 * through `send`.
 */
import { signal } from '@preact/signals';
import type { ChatEntry } from '@/game/chat/ChatLog';
import { CHAT_MAIN_TAB, ChatManager, WORLD_CHANNEL_LEVEL } from '@/game/chat/ChatManager';
import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { ChatConstant, eventType } from '@/protocol';
import { texts } from '@/rules/text';
import {
  askQuietly,
  BaseView,
  Button,
  IconButton,
  ListHandle,
  Picture,
  Plate,
  Pressable,
  Tabs,
  VirtualList,
  Window,
} from '@/ui';
import { Bubble } from './Bubble';
import { Composer } from './Composer';
import css from './chat.module.css';
import { Draft } from './Draft';
import { channelSpeech } from './messages';
import { openCard } from './openCard';

const t = texts('ui_chat');
const chat = ChatManager.instance;
const { CHAT_WORLD, CHAT_NATION, CHAT_LEGION, CHAT_SYSTEM } = ChatConstant;

/**
 * In milliseconds, as `Draft` takes it: a message that comes 200 ms or less after the last one is
 * held back.
 */
const MIN_TIME_MARK = 200;
const SEND_CHANNELS: readonly number[] = [CHAT_WORLD, CHAT_NATION, CHAT_LEGION];
const TABS = [
  { value: CHAT_MAIN_TAB, label: '全部' },
  { value: CHAT_WORLD, label: '世界' },
  { value: CHAT_NATION, label: '国家' },
  { value: CHAT_LEGION, label: '军团' },
  { value: CHAT_SYSTEM, label: '系统' },
].map((tab) => ({ ...tab, name: `toggle${tab.value}` }));
/**
 * The order counts, because the picture follows from the index: the first code is drawn with
 * `emote/emoji1`, the second with `emote/emoji2`.
 */
const EMOTES = ['/::)', '/::L', '/::'];

const channelName = (channel: number) => t(`聊天消息.${channel}.类型`);

/** The public channels. */
export class ChatMainView extends BaseView {
  override readonly isclose = false;

  private readonly draft = new Draft(MIN_TIME_MARK);
  private readonly list = new ListHandle();
  /** What is unfolded above the input box. */
  private readonly tray = signal<'channels' | 'emotes' | undefined>(undefined);

  override init() {
    this.on(eventType.ADD_MSG, () => this.list.scrollToEnd());
  }

  override open() {
    // What was written for one channel must not go to another.
    this.toggleChoose(this.draft.isEmpty ? CHAT_MAIN_TAB : chat.viewType.value);
  }

  override render() {
    const tab = chat.viewType.value;
    const tabs = (
      <Tabs name="toggle_list" options={TABS} value={tab} onChange={(chosen) => this.toggleChoose(chosen)} />
    );
    return (
      <Window title="聊天" size="large" tabs={tabs} onClose={() => this.onClose()}>
        <Plate grow padding={8}>
          <VirtualList
            key={tab}
            name="list"
            label="消息"
            bare
            rowHeight={104}
            handle={this.list}
            items={tab === CHAT_MAIN_TAB ? chat.getAllMsg() : chat.getMsg(tab)}
            empty="还没有人发言"
            render={(entry) => this.renderEntry(entry)}
          />
        </Plate>
        <Composer draft={this.draft} onSend={() => this.send()}>
          <Button name="btn_channel" kind="dark" icon="up" onClick={() => this.toggleTray('channels')}>
            {channelName(chat.sendType.value)}
          </Button>
          <IconButton name="btn_eif" label="表情" size={72} onClick={() => this.toggleTray('emotes')}>
            <Picture path="emote/emoji1" size={52} />
          </IconButton>
          {this.tray.value && (
            <div class={css.outside} aria-hidden="true" onClick={() => (this.tray.value = undefined)} />
          )}
          {this.tray.value === 'channels' && this.renderChannels()}
          {this.tray.value === 'emotes' && this.renderEmotes()}
        </Composer>
      </Window>
    );
  }

  private renderEntry(entry: ChatEntry) {
    const speech = channelSpeech(entry);
    // Without a sender there is no click handler, so neither the player's own portrait nor that of
    // a system message opens a card.
    const sender = speech.own || speech.system ? undefined : entry.fromPlayer;
    return <Bubble speech={speech} onPortrait={sender ? () => openCard(sender) : undefined} />;
  }

  private renderChannels() {
    return (
      <Plate name="srcLayout" class={css.tray}>
        {SEND_CHANNELS.map((channel) => (
          <Button
            key={channel}
            kind="dark"
            selected={channel === chat.sendType.value}
            onClick={() => this.toggleChoose(channel)}
          >
            {channelName(channel)}
          </Button>
        ))}
      </Plate>
    );
  }

  private renderEmotes() {
    return (
      <Plate name="eif" row class={css.tray}>
        {EMOTES.map((code, index) => (
          <Pressable key={code} label={`表情${index + 1}`} onClick={() => this.chateif(code)}>
            <Picture path={`emote/emoji${index + 1}`} size={96} />
          </Pressable>
        ))}
      </Plate>
    );
  }

  /**
   * One signal stands for both trays, so they cannot be open together: a second tap on the same
   * button folds its tray, a tap on the other swaps them.
   */
  private toggleTray(tray: 'channels' | 'emotes') {
    this.tray.value = this.tray.value === tray ? undefined : tray;
  }

  /**
   * Picking a channel in the tray also turns the list to that channel's tab.
   */
  private toggleChoose(tab: number) {
    this.tray.value = undefined;
    chat.viewType.value = tab;
    // The nation tab sends to the nation, but the tabs for all and for system messages are no
    // sending channels and fall back to the world. As the channel follows from the tab, `open` can
    // restore both from `viewType` alone.
    chat.sendType.value = SEND_CHANNELS.includes(tab) ? tab : CHAT_WORLD;
    this.list.scrollToEnd();
  }

  private chateif(code: string) {
    // This replaces the held text without putting the code in the box. If the emote comes too soon
    // after the last message, it stays held, and a tap on the send button tries it again.
    this.draft.hold(code);
    this.send();
  }

  private send() {
    const channel = chat.sendType.value;
    this.tray.value = undefined;
    if (!this.draft.requireText()) return;
    // The limit holds for the world channel only, which includes writing from the tab for all
    // messages. Returning here leaves the draft as it is, since only `Draft.send` empties it.
    if (channel === CHAT_WORLD && Player.instance.getBean().level < WORLD_CHANNEL_LEVEL) {
      return this.showMsg(t('chat_main.世界聊天等级限制'));
    }
    if (this.draft.requireClean()) this.draft.send((text) => askQuietly(request.chat_sendMsg(channel, text)));
  }
}
