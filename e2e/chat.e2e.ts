/*
 * Plays two lords in separate game pages against one sandbox and checks that what one sends
 * reaches the other, in the world channel and in private. The first test is one long story whose
 * steps depend on each other: the message in the channel leads to the friendship, that to the
 * private talk, and the blocking at the end hides later messages. The second test composes text
 * through the browser's debugging protocol to see when the chat box sends it.
 */
import { ChatConstant } from '@/protocol';
import { expect, type Game, test } from './harness';

/**
 * Looks like rich-text and HTML markup, but has to appear letter for letter.
 */
const MARKED_UP = '<color=#f00>[粗体开始]同去</color><img src="x"/>';
/**
 * Position of the tab, and also the channel number that the sent message carries, as the last
 * check of the IME test shows.
 */
const NATION_TAB = 2;

async function say(game: Game, screen: 'ChatMainView' | 'RelationView', text: string) {
  await game.fill(`${screen}/shuru`, text);
  await game.tap(`${screen}/btn_send`);
}

test('two lords meet in the world channel, become friends, talk in private and fall out', async ({ game }) => {
  await game.enter({ name: '刘玄德' });
  const other = await game.another({ name: '曹孟德' });
  // Both lords have the channel open before anything is said, so the messages must arrive in a
  // view that is already on screen.
  for (const player of [game, other]) await player.tap('MainView/btn_liaotian');
  await say(other, 'ChatMainView', MARKED_UP);
  await expect(game.screen('ChatMainView').getByText(MARKED_UP)).toBeVisible();
  // Thirty line breaks in one message would make a very tall entry. The height check below demands
  // that the entry stays under 100 pixels.
  game.sandbox.play('糜竺').ask('chat_sendMsg', ChatConstant.CHAT_WORLD, '来\n'.repeat(30));
  const { height = 0 } =
    (await game
      .screen('ChatMainView')
      .getByText(/来\s来/)
      .boundingBox()) ?? {};
  expect(height).toBeLessThan(100);
  await say(game, 'ChatMainView', '愿与将军共图大业。');
  await expect(other.screen('ChatMainView')).toContainText('愿与将军共图大业。');
  await game.tap('ChatMainView/btn_eif');
  await game.shot('ChatMainView');
  await game.advance(1000);
  await game.tapButton('ChatMainView', '表情2');
  // The emoji button sends its message at once, with no tap on send, and the other lord gets it as
  // a picture.
  await expect(other.anchor('ChatMainView/list').locator('img[src*="emoji2"]')).toBeVisible();

  await game.enter();
  await game.tap('MainView/btn_liaotian');
  // The markup message serves to find the other lord's entry, and the button in that entry opens
  // his player panel.
  await game.tap(game.screen('ChatMainView').getByRole('listitem').filter({ hasText: MARKED_UP }).getByRole('button'));
  await game.tap('PlayerInfoView/btn_add');
  await game.toast('添加好友成功。');
  await game.shot('PlayerInfoView');
  await game.tap('PlayerInfoView/btn_chat');
  await say(game, 'RelationView', '今夜三更，青梅煮酒。');

  // The private message was sent while the other lord still had the world channel open, so he must
  // find it waiting when he opens the relations view.
  await other.tap('ChatMainView/btn_close');
  await other.tap('MainView/btn_relation');
  await other.tap('RelationView/toggle_list', 1);
  await expect(other.anchor('RelationView/messages')).toContainText('今夜三更，青梅煮酒。');
  await say(other, 'RelationView', '天下英雄，唯使君与操耳。');
  // Here the view is already open, so the reply has to appear without any action by this lord.
  await expect(game.anchor('RelationView/messages')).toContainText('唯使君与操耳');
  await game.tap('RelationView/toggle_list', 0);
  await game.tap(game.screen('RelationView').getByRole('row', { name: /曹孟德/ }));
  await game.shot('RelationView');

  await game.tap('RelationView/btn_find');
  await game.fill('PlayerSearchView/shuru', '刘');
  await game.tap('PlayerSearchView/btn_search');
  await game.shot('PlayerSearchView');
  await game.tap('PlayerSearchView/btn_add');
  // The found player is added on top of the new friend, which makes 8. Blocking 曹孟德 below also
  // ends the friendship and brings the count to 7.
  await expect(game.anchor('RelationView/txt_num')).toHaveText('8/300');
  await game.tap('PlayerSearchView/btn_close');

  await game.tap(
    game
      .screen('RelationView')
      .getByRole('row', { name: /曹孟德/ })
      .getByRole('button'),
  );
  await game.tap('PlayerInfoView/btn_black');
  await game.tap('PlayerInfoView/btn_close');
  await expect(game.anchor('RelationView/txt_num')).toHaveText('7/300');
  await game.tap('RelationView/btn_close');
  await other.tap('RelationView/btn_close');
  await other.tap('MainView/btn_liaotian');
  await say(other, 'ChatMainView', '使君何故不理我');
  // The blocked lord still sees his own message in the channel and gets no sign of the block.
  await expect(other.anchor('ChatMainView/list')).toContainText('使君何故不理我');
  // Sent after the blocked message and awaited first. Once it is in the list, the earlier message
  // would have been there too, so its absence means something.
  await say(game, 'ChatMainView', '告辞');
  await expect(game.anchor('ChatMainView/list')).toContainText('告辞');
  await expect(game.anchor('ChatMainView/list')).not.toContainText('使君何故不理我');
});

test('what an IME is still composing is neither masked nor sent', async ({ game }) => {
  await game.enter();
  await game.tap('MainView/btn_liaotian');
  await game.tap('ChatMainView/toggle_list', NATION_TAB);
  await game.tap('ChatMainView/shuru');
  // The keyboard helpers cannot hold a composition open, so the protocol session does it.
  const ime = await game.page.context().newCDPSession(game.page);
  await ime.send('Input.imeSetComposition', { text: 'shitou', selectionStart: 6, selectionEnd: 6 });
  // 229 is the key code that browsers report for a key the IME is handling. An Enter with this
  // code picks a candidate and must not send the message.
  await ime.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode: 229 });
  await expect(game.anchor('ChatMainView/shuru')).toHaveValue('shitou');
  // Inserting text ends the composition and replaces the composed letters, so the Enter after it
  // is an ordinary one and sends.
  await ime.send('Input.insertText', { text: '石头' });
  await game.page.keyboard.press('Enter');
  await expect(game.anchor('ChatMainView/list')).toContainText('石头');
  // Exactly one message, with the final text. A message sent by the first Enter would show up here
  // as an extra entry.
  expect(game.sandbox.argsOf('chat_sendMsg')).toEqual([[NATION_TAB, '石头']]);
});
