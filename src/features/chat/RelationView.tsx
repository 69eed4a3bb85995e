/*
 * Runs the relations screen, with foldable contact lists beside a private talk. `ContactBook`
 * holds the lists and `Conversation` the talk, and the view ties the two together. List replies
 * and private messages come in through the handlers set in `init` and update the book. Changing
 * the tab or unfolding a section ends in `showTalk`, which decides whom the talk is with. The
 * signals `index`, `relationType` and `folded` together tell which section is open, and there is
 * at most one.
 */
import { signal } from '@preact/signals';
import { Fragment } from 'preact';
import { ChatManager } from '@/game/chat/ChatManager';
import { Player } from '@/game/player/Player';
import { RelationManager } from '@/game/relations/RelationManager';
import { request } from '@/net';
import { ChatConstant, type ChatMsgEvent, eventType, NetConst, PlayerConstants } from '@/protocol';
import {
  ask,
  BaseView,
  Button,
  Column,
  Heading,
  indexed,
  Label,
  List,
  Mark,
  openView,
  PanelConst,
  Plate,
  Pressable,
  Spacer,
  Tabs,
  Window,
} from '@/ui';
import { Bubble } from './Bubble';
import { Composer } from './Composer';
import { ContactBook } from './ContactBook';
import { ContactRow } from './ContactRow';
import { Conversation } from './Conversation';
import css from './chat.module.css';
import { FRIEND_TAB, partnerOf, type RelationOpenArgs, STRANGER_TAB } from './contacts';
import { privateSpeech } from './messages';
import { openCard } from './openCard';

const { RELATION_FRIENDS, RELATION_BLACKLIST, RELATION_STRANGER } = PlayerConstants;

/**
 * Only the figure after the slash in the friends' counter, as in 12/300.
 */
const MAX_FRIENDS = 300;
/**
 * Two sections share the friends tab. The name `relation1` occurs twice, but on different tabs,
 * and only one tab's sections are drawn at a time.
 */
const SECTIONS = [
  { tab: FRIEND_TAB, name: 'relation1', kind: RELATION_FRIENDS, title: '我的好友', empty: '没有好友' },
  { tab: FRIEND_TAB, name: 'relation2', kind: RELATION_BLACKLIST, title: '黑名单', empty: '黑名单是空的' },
  { tab: STRANGER_TAB, name: 'relation1', kind: RELATION_STRANGER, title: '最近消息', empty: '没有最近联系人' },
];
/**
 * These replies all carry a relation list, so `ContactBook.take` can serve them all and sort them
 * by their relation type.
 */
const LIST_REPLIES = [
  NetConst.Friend_getRelationList_Reader,
  NetConst.Friend_addOrUpdatePlayerRelation_Reader,
  NetConst.Friend_deletePlayerRelation_Reader,
] as const;

/** Friends, the blacklist and recent contacts, beside the private talk with one of them. */
export class RelationView extends BaseView<RelationOpenArgs> {
  private readonly book = new ContactBook();
  private readonly talk = new Conversation();
  private readonly index = signal(FRIEND_TAB);
  /** The kind of the section that was opened last. */
  private readonly relationType = signal<number>(RELATION_FRIENDS);
  private readonly folded = signal(false);

  override init() {
    for (const event of LIST_REPLIES) this.follow(event, (reply) => this.book.take(reply));
    this.on(NetConst.ChatMsgEvent, (message) => this.hear(message));
    this.on(eventType.RelationView_SetIndex, (args) => this.turnTo(args));
  }

  override open(args: RelationOpenArgs) {
    // Opening the screen clears the marks of all senders, whereas `Conversation.show` clears only
    // the partner's.
    ChatManager.instance.unread.value = [];
    ask(request.friends_getRelationList(RELATION_FRIENDS));
    // While the friends are still unknown, `showTalk` finds no list and hides the talk. It runs
    // again after this second request, when there can be a first contact to show.
    ask(request.friends_getRelationList(RELATION_BLACKLIST), () => this.showTalk());
    this.turnTo(args);
    request.chat_getPrivateMsg();
  }

  override render() {
    const { talk } = this;
    const tabs = (
      <>
        <Tabs
          name="toggle_list"
          grow
          options={indexed(['好友', '最近'])}
          value={this.index.value}
          onChange={(tab) => this.toggleChoose(tab)}
        />
        <Button
          name="btn_find"
          size="small"
          icon="search"
          onClick={() => openView(PanelConst.PlayerSearchView, { friend: this.book.friendBeans.value ?? [] })}
        >
          查找
        </Button>
      </>
    );
    return (
      <Window title="好友" size="large" row tabs={tabs} onClose={() => this.onClose()}>
        <Column width={470} gap={8}>
          {SECTIONS.filter(({ tab }) => tab === this.index.value).map((section) => this.renderSection(section))}
        </Column>
        <Column grow>
          <Plate grow padding={12} gap={8}>
            {talk.toPlayer.value && <Heading center>{talk.toPlayer.value}</Heading>}
            <List
              name="messages"
              label="消息"
              bare
              handle={talk.list}
              items={talk.messages}
              empty="没有消息"
              render={(message) => <Bubble speech={privateSpeech(message)} />}
            />
          </Plate>
          <Composer draft={talk.draft} onSend={() => talk.send()} />
        </Column>
      </Window>
    );
  }

  private renderSection({ name, kind, title, empty }: (typeof SECTIONS)[number]) {
    // `relationType` holds a single kind, so unfolding one section closes the other.
    const isOpen = kind === this.relationType.value && !this.folded.value;
    // Undefined until the list has arrived. The counter is left out for that time, so it does not
    // show 0 friends by mistake.
    const contacts = this.book.list(kind);
    return (
      <Fragment key={kind}>
        <Pressable name={name} class={css.section} onClick={() => (isOpen ? this.fold() : this.unfold(kind))}>
          <Mark icon={isOpen ? 'up' : 'down'} />
          <Label tone="gold" bold>
            {title}
          </Label>
          <Spacer />
          {kind === RELATION_FRIENDS && contacts && (
            <Label name="txt_num" tone="dim">{`${contacts.length}/${MAX_FRIENDS}`}</Label>
          )}
        </Pressable>
        {isOpen && (
          <List
            name="list"
            label={title}
            gap={8}
            items={contacts}
            empty={empty}
            selected={({ playerName }) => playerName === this.talk.toPlayer.value}
            onSelect={({ playerName }) => kind !== RELATION_BLACKLIST && this.talk.show(playerName)}
            render={(contact) => (
              <ContactRow
                contact={contact}
                onInfo={() => openCard(contact.playerName, (id) => this.book.isFriend(id))}
              />
            )}
          />
        )}
      </Fragment>
    );
  }

  private turnTo({ index, paramPlayer }: RelationOpenArgs) {
    // A request to talk with oneself still turns the tab, but names no partner.
    const partner = paramPlayer?.playerName === Player.instance.getBean().playerName ? undefined : paramPlayer;
    // The recent contacts are rebuilt only here. In between, `hear` just appends newcomers, which
    // keeps the order of the rows steady.
    this.book.rebuildRecent(partner);
    if (partner) this.talk.show(partner.playerName);
    this.toggleChoose(index);
  }

  private toggleChoose(tab: number) {
    // Tapping the current tab keeps the partner. On a real change this has to come before
    // `unfold`, because `showTalk` holds on to any partner that is still set.
    if (tab !== this.index.value) this.talk.leave();
    this.index.value = tab;
    this.unfold(tab === FRIEND_TAB ? RELATION_FRIENDS : RELATION_STRANGER);
  }

  /**
   * The talk is left alone, so folding a list does not take the messages away.
   */
  private fold() {
    this.folded.value = true;
  }

  private unfold(kind: number) {
    // Has to be set before `showTalk`, which picks its list by this kind.
    this.relationType.value = kind;
    this.folded.value = false;
    this.showTalk();
  }

  /** The partner stays, whatever becomes of the lists. Without one, it is the first who is listed. */
  private showTalk() {
    const kind = this.relationType.value;
    // The blacklist offers nobody to talk to, so it is treated like a list that has not arrived:
    // the talk is hidden.
    const contacts = kind === RELATION_BLACKLIST ? undefined : this.book.list(kind);
    // With no partner and an empty list, `show` receives undefined and falls back to its default,
    // the current empty name. The talk is then shown without a heading or messages from a chosen
    // contact.
    if (contacts) this.talk.show(this.talk.toPlayer.value || contacts[0]?.playerName);
    else this.talk.hide();
  }

  private hear(message: ChatMsgEvent) {
    if (message.channel !== ChatConstant.CHAT_PRIVATE || RelationManager.instance.isInBlackList(message.fromPlayer))
      return;
    // Noted even when the talk is with someone else, so that the sender can be found among the
    // recent contacts.
    this.book.noteRecent(partnerOf(message));
    // Called without an argument, `show` keeps the partner, clears their unread mark and scrolls
    // to the end. A message from another talk does not replace a partner; only when there is none
    // does `showTalk` choose one.
    if (this.talk.includes(message)) this.talk.show();
    else if (!this.talk.toPlayer.value) this.showTalk();
  }
}
