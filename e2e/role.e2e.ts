/*
 * Covers what belongs to the lord himself: his mail, level, rankings, buffs and settings, and the
 * ways out of the game. Most steps go through the screens, with the sandbox asked whether they
 * took effect. The last tests part by where the game runs: in a plain browser it ends by itself,
 * while inside the phone app it calls the host and waits for the host's event.
 */
import { BuffConstants } from '@/protocol';
import type { Lord } from '../sandbox/core';
import { prepareLord } from '../sandbox/entry';
import { addExp, hasBuff, lordExpFor, mailsOf, profileOf, resourcesOf, sendMail } from '../sandbox/model';
import { expect, type Game, PASSWORD, test } from './harness';

/**
 * In the order of the tabs: the index picks the tab, and the name only goes into the name of the
 * picture.
 */
const BOARDS = ['lords', 'heroes', 'nations', 'merit', 'honor', 'legions'];

/**
 * Works from the main view only, with no other screen in the way.
 */
async function openSettings(game: Game) {
  await game.tap('MainView/btn_role');
  await game.tap('RoleView/toggle2');
}

/** With a long letter, and with ten that are older than those that he has. */
function fillMailbox(lord: Lord) {
  const letters = mailsOf(lord);
  // Empties the list in place and keeps the letters aside. The ten old ones are sent into the
  // empty list, then the others go back in front: two letters a and b end up as a, b and ten old
  // ones.
  const newer = letters.splice(0);
  for (let count = 0; count < 10; count++) sendMail(lord, { title: '旧信', text: '见字如面。' });
  letters.unshift(...newer);
  // Sent last, so that it is the newest. The line break in the title and the sixteen lines of text
  // test the layout, and the food gives it something to claim.
  sendMail(lord, { title: '长信\n一封', text: '久闻将军治军有方。\n'.repeat(16), reward: { food: 1 } });
}

test('a lord reads, claims, replays and deletes his mail', async ({ game }) => {
  await game.enter({ seed: fillMailbox });
  const { gold } = resourcesOf(game.lord);
  const open = (title: RegExp) => game.tap(game.screen('MailView').getByRole('row', { name: title }));
  await game.tap('MainView/btn_mail');
  await open(/长信/);
  // The two-line title pushes the sender down, and the letter must make room. With a sender at 100
  // and 20 high, the text may start at 120 but no higher.
  const { y: senderTop = 0, height = 0 } = (await game.anchor('MailView/txt_sender').boundingBox()) ?? {};
  const { y: letterTop = 0 } = (await game.anchor('MailView/txt_content').boundingBox()) ?? {};
  expect(letterTop).toBeGreaterThanOrEqual(senderTop + height);
  await game.shot('MailView-long');
  await game.tap('MailView/btn_get');
  await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
  await open(/恭迎主公/);
  await game.shot('MailView');
  await game.tap('MailView/btn_get');
  await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
  await expect(game.anchor('MailView/right_view')).toContainText('已领取');
  // The long letter held only food, so the 50 gold come from this one alone.
  expect(resourcesOf(game.lord).gold).toBe(gold + 50);
  await game.tap('MailView/btn_delete');
  await game.confirm('删除该邮件');
  await expect(game.screen('MailView')).not.toContainText('恭迎主公');

  await open(/掠夺张燕/);
  await game.shot('MailView-report');
  const list = game.anchor('MailView/list');
  // Scrolled by hand to a position that can be recognised once the replay is over.
  await list.evaluate((element) => element.scrollTo(0, 150));
  await game.tap('MailView/btn_record');
  await game.tap('Fight/fightB1');
  // The opacity is read from the heading's parent, which is what `..` steps up to.
  const title = game.screen('BattleResult').getByRole('heading', { name: '结果' });
  await expect(title.locator('..'), 'the mail beneath does not take its title away').toHaveCSS('opacity', '1');
  await game.tap('BattleResult/btn_destroy');
  expect(await list.evaluate((element) => element.scrollTop), 'the list stays where the player left it').toBe(150);
  await open(/防守/);
  await game.tap('MailView/btn_revenge');
  await game.tap('HeroSelectListView/btn_close');

  await game.tap('MailView/btn_read');
  await expect.poll(() => mailsOf(game.lord).every(({ read }) => read)).toBe(true);
  await game.tap('MailView/btn_allSeleted');
  await game.tap('MailView/btn_deldseleted');
  await game.confirm('删除这些邮件');
  await expect(game.screen('MailView')).toContainText('还没有邮件');
});

test('a lord rises a level, asks for help, and finds himself in the rankings', async ({ game }) => {
  await game.enter({ name: '刘玄德' });
  const { level } = profileOf(game.lord);
  // Adds what the current level asks for, which lifts him by one: a lord of level 7 must be told
  // of 8级.
  addExp(game.lord, lordExpFor(level));
  await expect(game.screen('UpLevelDialog')).toContainText(`${level + 1}级`);
  await game.shot('UpLevelDialog');
  await game.tap('UpLevelDialog/btn_close');

  await game.tap('MainView/btn_help');
  await game.shot('HelpView');
  await game.tapButton('HelpView', '武将招募');
  // Choosing a topic closes the help and opens the screen it is about.
  await expect(game.screen('HelpView')).toHaveCount(0);
  await game.tap('HeroIncludingView/btn_close');

  await game.tap('MainView/btn_rank');
  await game.tap('RankView/btn_rank');
  // The list holds one pattern, so his must be the only row. It has to begin with his rank, as in
  // 12刘玄德.
  await expect(game.anchor('RankView/list').locator('tbody tr')).toHaveText([
    new RegExp(`^${profileOf(game.lord).rank}刘玄德`),
  ]);
  for (const [tab, board] of BOARDS.entries()) {
    await game.tap('RankView/tabs', tab);
    await expect(game.anchor('RankView/list').getByLabel('第2名')).toBeVisible();
    await game.shot(`RankView-${board}`);
  }
});

test('a lord starts a buff, redeems a code, silences the game and hands it to another', async ({ game }) => {
  await game.enter({ name: '刘玄德' });
  await game.tap('MainView/btn_liaotian');
  // Leaves the first lord's words in the chat, for the check after the change of accounts.
  await game.fill('ChatMainView/shuru', '玄德在此');
  await game.tap('ChatMainView/btn_send');
  await game.tap('ChatMainView/btn_close');
  await game.tap('MainView/btn_role');
  await game.shot('RoleView');
  await game.tap('RoleView/toggle1');
  await game.tap('RoleView/btn_use');
  await game.shot('UseItemBuffDialog');
  await game.tap('UseItemBuffDialog/btn_use');
  await expect(game.anchor('RoleView/list', 0)).toContainText(/\d\d:\d\d:\d\d/);
  expect(hasBuff(game.lord, BuffConstants.FIEF_INCREASE_COPPER_PRODUCE)).toBe(true);
  await game.shot('RoleView-status');

  await game.tap('RoleView/toggle2');
  await game.shot('RoleView-settings');
  await game.fill('RoleView/input', 'TAOYUAN');
  await game.tap('RoleView/btn_exchange');
  await game.tapButton('TreasureBoxDialog', '点击屏幕任意位置关闭');
  await game.tap('RoleView/btn_music');

  // Enters the game afresh: the music switched off above has to stay off.
  await game.enter();
  await openSettings(game);
  await expect(game.screen('RoleView').getByLabel('游戏音乐')).not.toBeChecked();
  // The second account must exist in the sandbox before anyone signs in with it.
  prepareLord(game.sandbox, { account: 'guest2' });
  await game.tap('RoleView/btn_switch');
  await game.confirm('退出当前帐号');
  await game.inScene('Login');
  await game.tap('LoginNotice/btn_close');
  await game.tap('Login/btn_change_accounts');
  await game.signIn('guest2', PASSWORD);
  await game.tap('Login/btn_start');
  await game.inMain();
  await game.tap('MainView/btn_liaotian');
  // Wait for the greeting first: in a chat that has not loaded yet, the check that nothing of 玄德
  // is left would pass for nothing.
  await expect(game.anchor('ChatMainView/list')).toContainText('欢迎来到');
  await expect(game.page.getByText(/玄德/)).toHaveCount(0);
  await expect(game.page.getByRole('alertdialog')).toHaveCount(0);
});

test('leaving the game in a browser ends it, with no word of a lost connection', async ({ game }) => {
  await game.enter();
  await openSettings(game);
  await game.tap('RoleView/btn_exit');
  await game.confirm('退出游戏');
  await expect(game.page.getByText('游戏已结束')).toBeVisible();
  // The sandbox learns of the end a little later than the screen shows it, hence the poll.
  await expect.poll(() => game.lord.online).toBe(false);
  await expect(game.page.getByRole('alertdialog')).toHaveCount(0);
});

test('the phone app has the first word on leaving and on switching accounts', async ({ game }) => {
  const prompt = game.screen('ConfirmDialog');
  // The host is put in place before the game starts. It answers a call of sdkLogout with Logout,
  // which the switch at the end of the test depends on.
  await game.host.install({ answers: { sdkLogout: ['Logout', ''] } });
  await game.enter();
  await openSettings(game);
  await game.tap('RoleView/btn_exit');
  // The tap only calls the host. The prompt may not appear until the host sends `exit`, and the
  // game ends with `fin` once the player has confirmed.
  await expect.poll(() => game.host.callsOf('sdkExit')).toHaveLength(1);
  await expect(prompt).toHaveCount(0);
  await game.host.emit('exit');
  await game.confirm('退出游戏');
  await expect.poll(() => game.host.callsOf('fin')).toHaveLength(1);

  await game.tap('RoleView/btn_close');
  // Here Logout comes without having been asked for. The settings can still be opened and no
  // prompt stands in the way, so the game has gone on.
  await game.host.emit('Logout');
  await openSettings(game);
  await expect(prompt).toHaveCount(0);
  await game.tap('RoleView/btn_switch');
  await game.confirm('退出当前帐号');
  await game.inScene('Login');
});
