/*
 * Plays server pushes and logins against the one shared chat manager and reads back what each
 * channel holds. Logging in reloads the logs from storage, so a second login stands for a later
 * session. The cases cover privacy, age, accounts, damaged storage and the blacklist.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { UserData } from '@/game/player/UserData';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { ChatConstant, ChatMsgEvent, FriendRelationBean, LocalStorageName, NetConst } from '@/protocol';
import { HOUR_MS } from '@/rules/time';
import { ChatManager } from './ChatManager';

const { CHAT_WORLD, CHAT_PRIVATE } = ChatConstant;
const chat = ChatManager.instance;

/**
 * The given values are spread last, so a test can override the channel or backdate the message.
 */
function say(msg: string, values: Partial<ChatMsgEvent> = {}) {
  gameNet.emit(
    NetConst.ChatMsgEvent,
    ChatMsgEvent.create({ channel: CHAT_WORLD, msg, currentTime: Date.now(), ...values }),
  );
}
const heard = (channel: number) => chat.getMsg(channel).map(({ msg }) => msg);

beforeAll(() => startTestGame(chat));
beforeEach(() => {
  // Storage is emptied before the login, because the login reloads the logs from it.
  localStorage.clear();
  logIn({ accountName: 'a' });
});

it('keeps private words off the public line', () => {
  say('众');
  say('密', { channel: CHAT_PRIVATE });
  expect(heard(CHAT_PRIVATE)).toEqual(['密']);
  expect([chat.latest.value?.msg, chat.getAllMsg().at(-1)?.msg]).toEqual(['众', '众']);
});

it("brings back the last week's messages, and only to their own account on their own server", () => {
  // A week is 168 hours, so at the next reload the message of 200 hours ago is dropped and the one
  // of 10 hours ago stays.
  say('旧', { currentTime: Date.now() - 200 * HOUR_MS });
  say('新', { currentTime: Date.now() - 10 * HOUR_MS });
  logIn({ accountName: 'b' });
  expect(heard(CHAT_WORLD)).toEqual([]);
  logIn({ accountName: 'a' });
  expect(heard(CHAT_WORLD)).toEqual(['新']);
  UserData.serverId++;
  logIn({ accountName: 'a' });
  expect(heard(CHAT_WORLD)).toEqual([]);
});

it('keeps for the new account alone what it is told ahead of the login reply', () => {
  say('旧');
  // The account name must change before the player is forgotten, since the chat manager reads it
  // at that moment to choose whose logs to load.
  UserData.accout = 'b';
  forgetPlayer();
  say('新');
  logIn({ accountName: 'b' });
  expect(heard(CHAT_WORLD)).toEqual(['新']);
  logIn({ accountName: 'a' });
  expect(heard(CHAT_WORLD)).toEqual(['旧']);
});

// In turn: broken JSON, no array, an entry that is null, and a text that is a number.
it.each(['[{', '{}', '[null]', '[{"channel":1,"msg":7}]'])('counts the stored chat %s as none', (stored) => {
  CustomLocalStorage.instance.SaveAccountData(LocalStorageName.WorldMsg, stored);
  logIn({ accountName: 'a' });
  expect(heard(CHAT_WORLD)).toEqual([]);
});

it("hides a blacklisted player's words, but not from the next account", () => {
  logIn({ accountName: 'a', blackList: [FriendRelationBean.create({ playerName: '甲' })] });
  say('一', { fromPlayer: '甲' });
  expect(heard(CHAT_WORLD)).toEqual([]);
  forgetPlayer();
  // The second login brings no blacklist, so the first account's list must not linger.
  logIn({ accountName: 'b', blackList: undefined });
  say('二', { fromPlayer: '甲' });
  expect(heard(CHAT_WORLD)).toEqual(['二']);
});
