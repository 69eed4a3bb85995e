/*
 * Drives the chat and relation screens from both ends: server messages are emitted on gameNet, the
 * player's part is played by taps and typing, and the outcome is read from spied requests, toasts
 * and the text on screen. ChatManager is set up once for all the tests, while storage, login and
 * the clock are prepared anew before each one. A few tests skip the screens and call Draft,
 * channelSpeech or recentContacts directly.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { ChatManager } from '@/game/chat/ChatManager';
import { RelationManager } from '@/game/relations/RelationManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap, typeIn } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { ChatMsgEvent, FriendRelationBean, FriendRelationResponse, NetConst, PlayerInfoBean } from '@/protocol';
import { closeView, DialogCtrl, openView } from '@/ui';
import { recentContacts, startPrivateChat } from './contacts';
import { Draft } from './Draft';
import { channelSpeech } from './messages';
import * as screens from './screens';

/**
 * The replies are known by the names of their readers, and each is emitted by hand, so a test
 * decides when the server answers and in what order.
 */
const {
  Friend_getRelationList_Reader: LISTED,
  Friend_addOrUpdatePlayerRelation_Reader: ADDED,
  Friend_deletePlayerRelation_Reader: DELETED,
} = NetConst;
const REFUSED = { ok: 0, errorMsg: '不行' };
/**
 * A private message from somebody else. Without selfWords, partnerOf takes the sender as the
 * partner.
 */
const from = (fromPlayer: string, msg = '') => ChatMsgEvent.create({ channel: 4, fromPlayer, msg });
/**
 * The echo of the player's own message. Here selfWords makes partnerOf take toPlayer, so the
 * conversation belongs to the receiver.
 */
const to = (toPlayer: string, msg = '') =>
  ChatMsgEvent.create({ channel: 4, fromPlayer: '云中子', toPlayer, msg, selfWords: true });
const hear = (message: ChatMsgEvent) => act(() => gameNet.emit(NetConst.ChatMsgEvent, message));

/**
 * Answers with the whole list as it stands after the event: for a deletion the names are those
 * that remain, not the one removed.
 */
function listFriends(event: typeof LISTED | typeof ADDED | typeof DELETED, ...names: string[]) {
  // The id comes from the first character of the name, so the same name keeps its id from one list
  // to the next, wherever it stands.
  const beans = names.map((playerName) =>
    FriendRelationBean.create({ playerId: playerName.charCodeAt(0), playerName }),
  );
  act(() => gameNet.emit(event, FriendRelationResponse.create({ relationType: 1, beans })));
}

stageScreens(screens);
beforeAll(() => ChatManager.instance.init());
beforeEach(() => {
  // Storage outlives a single test, so what one test leaves there would otherwise reach the next.
  localStorage.clear();
  logIn();
  // The game clock follows Date.now, which the fake timers move, so advancing the timers also lets
  // game time pass.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(() => Date.now());
});

it('holds back a message that comes too soon, and sends it at the next try', () => {
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  const draft = new Draft(200);
  const deliver = vi.fn();
  // Without a text nothing is typed, so the draft has to send what it kept from the refused try.
  const sendAfter = (ms: number, text?: string) => {
    vi.advanceTimersByTime(ms);
    if (text) draft.type(text);
    draft.commit();
    draft.send(deliver);
  };
  // The clock runs 0, 200, 201, 2200. The first text goes out at 0, and the second is refused at
  // 200 because the wait must be longer than 200. At 201 it goes out without being typed again. At
  // 2200 the wait is long over, but the text equals the last one sent, so it is refused as a
  // repetition.
  sendAfter(0, '甲');
  sendAfter(200, '乙');
  sendAfter(1);
  sendAfter(1999, '乙');
  expect(deliver.mock.calls).toEqual([['甲'], ['乙']]);
  expect(toast.mock.calls.flat()).toEqual([expect.stringContaining('太快'), expect.stringContaining('重复')]);
});

it('keeps a young lord and blocked words out of the world channel, and sends what the box shows', async () => {
  const send = vi.spyOn(request, 'chat_sendMsg');
  await act(() => openView('ChatMainView'));
  typeIn('诸位好');
  tap('发 送');
  tap('表情');
  tap('表情1');
  // Neither the typed text nor the picked emote may leave while the world channel is open to a
  // lord of this standing.
  expect(send).not.toHaveBeenCalled();
  // The box keeps its text across the change of tab, so the next tap sends the greeting typed
  // earlier, now to channel 2.
  fireEvent.click(screen.getByRole('tab', { name: '国家' }));
  tap('发 送');
  typeIn('有外挂');
  tap('发 送');
  // The blocked words are masked in the box and not sent; the greeting stays the single request.
  expect(screen.getByRole('textbox')).toHaveProperty('value', '***');
  expect(send.mock.calls).toEqual([[2, '诸位好']]);
});

it("turns emotes into pictures in others' messages only, and lets no markup through", () => {
  // The blanks around the message show the trimming, the tag shows the escaping and the last four
  // characters are an emote code.
  const entry = { channel: 1, fromPlayer: '甲', msg: ' <b>/::) ' };
  expect(channelSpeech(entry).text).toHaveProperty('source', "&lt;b&gt;<img src='emoji1' />");
  // The player's own words stay a plain string, so nothing in them is escaped or turned into a
  // picture.
  expect(channelSpeech({ ...entry, selfWords: true }).text).toBe('<b>/::)');
});

it('lists each recent partner once, the chosen one and then the latest first', () => {
  // The messages run from old to new. Read backwards they give 甲, 乙, 乙, 甲, and with repetitions
  // dropped 甲 and 乙 follow the chosen 丙.
  const contacts = recentContacts([from('甲'), to('乙'), to('乙'), from('甲')], { playerName: '丙' });
  expect(contacts.map(({ playerName }) => playerName)).toEqual(['丙', '甲', '乙']);
});

it('talks to the player chosen on a card, and keeps each message in its own conversation', async () => {
  const send = vi.spyOn(request, 'chat_sendPrivateMsg');
  await hear(from('甲'));
  await hear(from('乙'));
  await act(() => openView('RelationView', { index: 1 }));
  fireEvent.click(screen.getByRole('row', { name: /甲/ }));
  // The view is already open on another partner, so this goes through the RelationView_SetIndex
  // event instead of opening it anew.
  await act(() => startPrivateChat({ playerName: '丙' }));
  // An echo for the partner who was left must not pull the conversation back to him.
  await hear(to('甲', '迟到的回声'));
  await hear(from('丁', '初次问候'));
  // The echo is the player's own message and does not count as unread, while the greeting from 丁
  // does.
  expect(ChatManager.instance.unread.value).toEqual(['丁']);
  typeIn('久仰');
  endWait();
  tap('发 送');
  expect(send.mock.calls).toEqual([['丙', '久仰']]);
  expect(shown('RelationView')).toContain('丁');
  // 丁 has joined the list of contacts, but the open conversation is with 丙, so neither text may
  // show.
  expect(shown('RelationView')).not.toMatch(/迟到的回声|初次问候/);
});

it('stays with the partner when the open tab is tapped again', async () => {
  // The string is walked character by character, so each character is one sender. 乙 writes last
  // and heads the list, which makes a selection of 甲 distinguishable from a jump back to the top.
  for (const name of '甲乙') await hear(from(name));
  await act(() => openView('RelationView', { index: 1 }));
  endWait();
  fireEvent.click(screen.getByRole('row', { name: /甲/ }));
  fireEvent.click(screen.getByRole('tab', { name: '最近' }));
  expect(screen.getByRole('row', { selected: true }).textContent).toContain('甲');
});

// Each change is a function because the screen does not exist yet when the table is built. The
// last two move 乙 from index 1: after the deletion 丙 stands there, after the addition 甲. A choice
// remembered by position would therefore send the secret to the wrong friend.
it.each([
  ['a look at the recent contacts', () => fireEvent.click(screen.getByRole('tab', { name: '最近' }))],
  ['a friend before him was deleted', () => listFriends(DELETED, '乙', '丙')],
  ['a friend joined before him', () => listFriends(ADDED, ...'丁甲乙')],
])('writes to the friend who was chosen, though %s', async (_, change) => {
  const send = vi.spyOn(request, 'chat_sendPrivateMsg');
  await hear(from('戊'));
  await hear(from('己'));
  await act(() => openView('RelationView', { index: 0 }));
  // The list has not been answered yet, so the view must not claim that there are no friends.
  expect(shown('RelationView')).not.toMatch(/没有|300/);
  listFriends(LISTED, '甲', '乙', '丙');
  endWait();
  fireEvent.click(screen.getByRole('row', { name: /乙/ }));
  typeIn('密信');
  change();
  tap('发 送');
  expect(send.mock.calls).toEqual([['乙', '密信']]);
});

it('acts on the relation that was sent, also when the card has closed', async () => {
  const toast = vi.spyOn(DialogCtrl.instance, 'showMsg');
  const playerInfo = PlayerInfoBean.create({ playerId: 7, playerName: '甲' });
  // The successful replies name no relation, so the outcome has to come from what was requested.
  const added = (values = {}) => act(() => gameNet.emit(ADDED, FriendRelationResponse.create(values)));
  await act(() => openView('RelationView', { index: 0 }));
  await act(() => openView('PlayerInfoView', { playerInfo, isMyFriend: false, relation: 1 }));
  endWait();
  tap('加入黑名单');
  endWait();
  tap('添加好友');
  // Two requests are under way. The refusal answers the first, the blacklist, and the success
  // answers the second, the friendship.
  await added(REFUSED);
  await added();
  expect(RelationManager.instance.isInBlackList('甲')).toBe(false);
  // The card now offers to delete the friend and still offers the blacklist, as that request was
  // refused.
  expect(shown('PlayerInfoView')).toContain('加入黑名单删除好友');

  tap('加入黑名单');
  await act(() => closeView('PlayerInfoView'));
  // The reply comes after the card is gone, and must still change the blacklist and show its
  // toast.
  await added();
  expect(RelationManager.instance.isInBlackList('甲')).toBe(true);
  expect(toast.mock.calls.map(([text]) => text)).toEqual([
    '不行',
    '添加好友成功。',
    expect.stringContaining('添加黑名单成功'),
  ]);
});
