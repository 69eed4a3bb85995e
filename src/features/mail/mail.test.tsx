import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { MailManager, MailTab } from '@/game/mail/MailManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { CommonResponse, MailBean, MailPageResponse, NetConst } from '@/protocol';
import { battleOf } from './mailContent';
import { screens } from './screens';

const mailbox = MailManager.instance;
const mail = (mailId: string, values: Partial<MailBean> = {}) =>
  MailBean.create({ mailId, title: `信${mailId}`, mailType: 1, ...values });
const page = (values: Partial<MailPageResponse>) =>
  act(() => gameNet.emit(NetConst.Mail_getMailPage_Reader, MailPageResponse.create(values)));
const readIds = () => mailbox.getMails(MailTab.ALL).flatMap(({ mailId, readed }) => (readed ? mailId : []));

stageScreens(screens);
beforeAll(() => mailbox.init());
beforeEach(() => {
  logIn();
  for (const name of ['mail_markAsReaded', 'mail_markMailsAsReaded'] as const)
    vi.spyOn(request, name).mockImplementation(() => {});
});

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
  await page({ mails: [mail('1', { mailType: 2, content: 'x$120$true$0' })] });
  expect(shown('MailView')).toContain('x$120$true$0');
});

it('applies each reply to the mail that was sent, whatever is shown by then', async () => {
  const replied = (
    event: typeof NetConst.Mail_markAsReaded_Reader | typeof NetConst.Mail_markMailsAsReaded_Reader,
    ok = 1,
  ) => act(() => gameNet.emit(event, CommonResponse.create({ ok })));
  await page({ mails: [mail('1'), mail('2'), mail('3', { mailType: 2 })] });
  fireEvent.click(screen.getByRole('row', { name: /信2/ }));
  expect(vi.mocked(request.mail_markAsReaded).mock.calls).toEqual([['1'], ['2']]);
  await replied(NetConst.Mail_markAsReaded_Reader);
  await replied(NetConst.Mail_markAsReaded_Reader, 0);
  expect(readIds()).toEqual(['1']);

  fireEvent.click(screen.getByRole('tab', { name: '系 统' }));
  tap('一键已读');
  fireEvent.click(screen.getByRole('tab', { name: '战 报' }));
  await replied(NetConst.Mail_markMailsAsReaded_Reader);
  expect(readIds()).toEqual(['1', '2']);
});

it('opens on the next page after a silent reload has failed', async () => {
  mailbox.setIsOpen(false);
  await page({ ok: 0 });
  await page({});
  expect(shown('MailView')).toContain('还没有邮件');
});
