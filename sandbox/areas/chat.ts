/*
 * Carries public and private chat as ChatMsgEvent pushes. `words` checks and builds a message,
 * audienceOf decides who hears a public one, and `whisper` delivers a private one or stores it
 * until the receiver asks for it. A sender gets his own copy, marked with selfWords.
 */
import { ChatConstant, type ChatMsgEvent, PlayerConstants } from '@/protocol';
import { area, type Lord, lordState, refuse } from '../core';
import { lordNamed, profileOf, relatedIds } from '../model';
import { nationTitle } from '../model/world/world';

const { CHAT_WORLD, CHAT_NATION, CHAT_LEGION, CHAT_PRIVATE, CHAT_WORD_NUM_LIMIT } = ChatConstant;
const MAX_WAITING = 100;

/** What a seasoned lord overhears as he first arrives. */
const SMALL_TALK = [
  ['马腾', '西凉铁骑已到，哪位英雄愿同去攻城？'],
  ['孔融', '座上客常满，樽中酒不空。新来的朋友尽管加我。/::)'],
  ['刘表', '野地的粮草每日都有，莫让武将闲着。'],
] as const;
const COURTESIES = ['久仰大名，改日定当登门拜访。', '军务在身，容后再叙。', '将军所言极是。'];

/** `waiting` holds the private messages that came while he was away. */
const chatOf = lordState('chat', () => ({ greeted: false, waiting: [] as Partial<ChatMsgEvent>[] }));

function words(lord: Lord, channel: number, msg: string): Partial<ChatMsgEvent> {
  if (!msg.trim()) refuse('不能发送空消息');
  // A message of exactly the limit still passes. Length counts UTF-16 units, so many emoji count
  // as two.
  if (msg.length > CHAT_WORD_NUM_LIMIT) refuse('消息太长了');
  const { realm } = lord;
  const { iconId, nationId } = profileOf(lord);
  return {
    channel,
    msg,
    fromPlayer: lord.name,
    icon: iconId,
    nationFlag: nationTitle(realm, nationId)?.flag,
    currentTime: realm.now,
  };
}

/**
 * Returns a test for the hearers, built from the speaker's nation and legion as they are now.
 * Legion 0 means none and has to be refused, or all lords without a legion would share one
 * channel.
 */
function audienceOf(lord: Lord, channel: number): (other: Lord) => boolean {
  const { nationId, legionId } = profileOf(lord);
  if (channel === CHAT_WORLD) return () => true;
  if (channel === CHAT_NATION) return (other) => profileOf(other).nationId === nationId;
  if (channel !== CHAT_LEGION) refuse('不能在该频道发言');
  if (legionId === 0) refuse('您还没有加入军团');
  return (other) => profileOf(other).legionId === legionId;
}

/**
 * A receiver who is offline and has no account answers at once with a courtesy, by a nested call
 * with the roles swapped. That call stops at a sender who is online or has an account. For other
 * absent receivers the newest 100 messages are kept and older ones drop out.
 */
function whisper(from: Lord, to: Lord, text: string): void {
  const message = { ...words(from, CHAT_PRIVATE, text), toPlayer: to.name, toPlayerIcon: profileOf(to).iconId };
  from.push('ChatMsgEvent', { ...message, selfWords: true });
  if (to.online) to.push('ChatMsgEvent', message);
  else if (to.account === undefined) whisper(to, from, to.realm.random.pick(COURTESIES));
  else chatOf(to).waiting = [...chatOf(to).waiting, message].slice(-MAX_WAITING);
}

export default area({
  afterLogin(lord) {
    if (!lord.realm.seasoned || chatOf(lord).greeted) return;
    chatOf(lord).greeted = true;
    for (const [name, text] of SMALL_TALK) {
      const speaker = lord.realm.lordByName(name);
      if (speaker) lord.push('ChatMsgEvent', words(speaker, CHAT_WORLD, text));
    }
  },

  requests: {
    chat_sendMsg({ lord, realm }, channel, text) {
      // This and audienceOf can both refuse, so they run before anything is pushed.
      const message = words(lord, channel, text);
      const hears = audienceOf(lord, channel);
      lord.push('ChatMsgEvent', { ...message, selfWords: true });
      realm.broadcast('ChatMsgEvent', message, (other) => other !== lord && hears(other));
    },

    chat_sendPrivateMsg({ lord }, name, text) {
      const partner = lordNamed(lord, name);
      if (partner === lord) refuse('不能和自己私聊');
      if (relatedIds(partner, PlayerConstants.RELATION_BLACKLIST).includes(lord.id)) refuse('对方拒绝接收您的消息');
      whisper(lord, partner, text);
    },

    chat_getPrivateMsg({ lord }) {
      // splice(0) empties the list as it hands the messages over, so a second request does not
      // repeat them.
      for (const message of chatOf(lord).waiting.splice(0)) lord.push('ChatMsgEvent', message);
    },
  },
});
