/*
 * Drives the mailbox through the real MailManager and the drawn screen, with the server's replies
 * emitted by hand on gameNet. A test opens the mailbox, delivers a page, taps as a player would,
 * and then looks at the requests sent, the state of the mails or the selected row. The mailbox is
 * a single instance shared by the tests, so each one begins with a fresh login and its own page.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { MailManager, MailTab } from '@/game/mail/MailManager';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { CommonResponse, MailBean, MailPageResponse, NetConst } from '@/protocol';
import { battleOf } from './mailContent';
import * as screens from './screens';

const mailbox = MailManager.instance;
/**
 * mailType 1 makes an ordinary mail, listed under the system tab; the battle mails below pass 2.
 */
const mail = (mailId: string, values: Partial<MailBean> = {}) =>
  MailBean.create({ mailId, title: `信${mailId}`, mailType: 1, ...values });
const page = (...mails: MailBean[]) =>
  act(() => gameNet.emit(NetConst.Mail_getMailPage_Reader, MailPageResponse.create({ mails })));
const openMailbox = (...mails: MailBean[]) => {
  mailbox.openMailbox(MailTab.ALL);
  return page(...mails);
};
const readIds = () => mailbox.getMails(MailTab.ALL).flatMap(({ mailId, readed }) => (readed ? mailId : []));

stageScreens(screens);
beforeAll(() => mailbox.init());
beforeEach(() => {
  logIn();
  vi.spyOn(request, 'mail_markAsReaded');
});

// The same "120/80" gives the raider 120 own troops and the defender 80, as the summary is told
// from the player's side. In the hero's entry, 5 is the experience gained, 7 the level and 301 the
// icon.
it.each([
  ['掠夺', 'x$120/80$true$0@Foe', { kind: 'harry', won: false, ownTroops: '120', enemyTroops: '80', enemyName: 'Foe' }],
  ['掠夺', 'x$120/80$false$0@Foe$more', { kind: 'defend', won: true, ownTroops: '80', enemyName: 'Foe' }],
  [
    '',
    '赵云-5-30-90-7-301#$1/2$true$2@Foe',
    { kind: 'attack', won: true, heroes: [{ name: '赵云', gainedExp: 5, level: 7, iconId: 301 }] },
  ],
])('reads the battle mail %s %s', (title, content, summary) => {
  expect(battleOf(mail('1', { mailType: 2, title, content }))).toMatchObject(summary);
});

it('shows a battle mail that cannot be read as a letter', async () => {
  // The content has only one troop figure and no enemy name, so the view falls back to a letter,
  // which shows the raw text.
  await openMailbox(mail('1', { mailType: 2, content: 'x$120$true$0' }));
  expect(shown('MailView')).toContain('x$120$true$0');
});

it('applies each reply to the mail that was sent, whatever is shown by then', async () => {
  const {
    Mail_markAsReaded_Reader: READ,
    Mail_markMailsAsReaded_Reader: ALL_READ,
    Mail_markAsGeted_Reader: CLAIMED,
  } = NetConst;
  // An ok of 0 stands for a refusal in this test.
  const replied = (event: typeof READ | typeof ALL_READ | typeof CLAIMED, ok = 1) =>
    act(() => gameNet.emit(event, CommonResponse.create({ ok })));
  await openMailbox(mail('1', { gold: 5 }), mail('2', { gold: 7 }), mail('3', { mailType: 2 }));
  tap('领 取');
  endWait();
  fireEvent.click(screen.getByRole('row', { name: /信2/ }));
  // Mail 1 was read on opening and mail 2 on being tapped, so two replies are now awaited. The
  // first succeeds and marks mail 1; the second is refused and leaves mail 2 unread. The claim
  // belongs to mail 1, though mail 2 is on show.
  expect(vi.mocked(request.mail_markAsReaded).mock.calls).toEqual([['1'], ['2']]);
  await replied(READ);
  await replied(READ, 0);
  await replied(CLAIMED);
  expect(readIds()).toEqual(['1']);
  expect(mailbox.getMails(MailTab.ALL).map(({ geted }) => geted)).toEqual([true, false, false]);

  fireEvent.click(screen.getByRole('tab', { name: '系 统' }));
  // Covers mails 1 and 2, the ones on the system tab. Mail 3 must stay unread, although its tab is
  // open when the reply comes.
  tap('一键已读');
  fireEvent.click(screen.getByRole('tab', { name: '战 报' }));
  await replied(ALL_READ);
  expect(readIds()).toEqual(['1', '2']);
});

// Mail 2 is on show when the player returns to the full list, where it stands second; the
// selection must still go to mail 1. Both are read already, so sorting does not move them.
it('begins each tab with its first mail, though the one shown is listed there, too', async () => {
  await openMailbox(mail('1', { mailType: 2, readed: true }), mail('2', { readed: true }));
  for (const [tab, first] of [
    ['系 统', '信2'],
    ['全 部', '信1'],
  ] as const) {
    fireEvent.click(screen.getByRole('tab', { name: tab }));
    expect(screen.getByRole('row', { selected: true }).textContent).toContain(first);
  }
});

it('deletes the mail that is being read, after others were ticked and deleted', async () => {
  const remove = vi.spyOn(request, 'mail_deleteMail');
  const mails = [...'12345'].map((id) => mail(id, { readed: true }));
  // Button 0 deletes the ticked mails below the list, button 1 the mail being read.
  const deleteNow = (button: number) => {
    tap('删 除', button);
    tap('确 定');
    act(() => gameNet.emit(NetConst.Mail_deleteMail_Reader, CommonResponse.create()));
  };
  await openMailbox(...mails);
  fireEvent.click(screen.getByRole('row', { name: /信3/ }));
  for (const box of screen.getAllByRole('checkbox').slice(0, 2)) fireEvent.click(box);
  deleteNow(0);
  // Mail 3 moves from the third row to the first and must stay selected, so that the next deletion
  // sends 3. Once it is gone, mail 4 takes over its row.
  await page(...mails.slice(2));
  deleteNow(1);
  await page(...mails.slice(3));
  expect(remove.mock.calls).toEqual([['1,2'], ['3']]);
  expect(screen.getByRole('row', { selected: true }).textContent).toContain('信4');
});
