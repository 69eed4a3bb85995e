import { expect, it } from 'vitest';
import { FiefInfoBean, MailConstants, type RequestName } from '@/protocol';
import { DAY_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui/anchors';
import { sendMail } from '../sandbox/model';
import { purchasesOf } from '../sandbox/model/nations/legionRecords';
import { line } from './line';
import { advance, changeAccount, closeWindows, enter, giveUp, isOpen, tap, text, toast, until } from './player';

const GOSSIP = '诸葛村夫';

it.each<[string, RequestName, ...[AnchorPath, number?][]]>([
  [
    '你已经成功退出',
    'legion_quit',
    ['MainView/btn_legion'],
    ['SelfLegionInfoView/btn_Member'],
    ['LegionMemberView/btn_exitlegin'],
    ['ConfirmDialog/btn_sure'],
  ],
  [
    '添加黑名单成功',
    'friends_addOrUpdatePlayerRelation',
    ['MainView/btn_relation'],
    ['RelationView/btn_info', 0],
    ['PlayerInfoView/btn_black'],
  ],
])('says "%s", though the screen that asked has closed', async (words, name, ...steps) => {
  await enter();
  line.hold(name);
  for (const step of steps) await tap(...step);
  if (isOpen('LoadingPred')) await giveUp();
  await closeWindows();
  line.letGo();
  await toast(words);
});

it("offers today's goods in the legion's shop, though its home has been open since yesterday", async () => {
  const soldOut = () => text('LegionShopView').includes('库存0');
  await enter({
    seed(lord) {
      purchasesOf(lord)[4] = 1;
    },
  });
  await tap('MainView/btn_legion');
  await tap('SelfLegionInfoView/btn_legionShop');
  expect(soldOut()).toBe(true);
  await tap('LegionShopView/btn_close');
  await advance(DAY_MS);
  await tap('SelfLegionInfoView/btn_legionShop');
  await until('new stock', () => !soldOut());
});

it('claims the mail that was tapped, though an earlier claim was never answered', async () => {
  await enter({
    seed(lord) {
      for (const title of ['乙', '甲']) sendMail(lord, { title, text: '', reward: { gold: 5 } });
    },
  });
  await tap('MainView/btn_mail');
  line.loseRequest('mail_markAsGeted');
  await tap('MailView/btn_get');
  await giveUp();
  await tap('MailView/list', 1);
  await tap('MailView/btn_get');
  await until('reward', () => isOpen('TreasureBoxDialog'));
  expect(text('MailView')).toMatch(/乙发件人.*已领取/);
});

it('leads out of the mail to what unlocks his revenge', async () => {
  const enemyFief = FiefInfoBean.create({ fiefId: 9 });
  const raid = { type: MailConstants.TYPE_BATTLE, title: '掠夺', text: 'x$1/2$false$1@Foe', enemyFief };
  await enter({ realm: 'novice', seed: (lord) => sendMail(lord, raid) });
  for (const step of ['MainView/btn_mail', 'MailView/btn_revenge', 'GoDialog/btn_go'] as const) await tap(step);
  await until('ladder', () => isOpen('PractiseDefenceView'));
  expect(isOpen('MailView')).toBe(false);
});

it('shows nothing on one server of what was said on another', async () => {
  const lord = await enter();
  lord.push('ChatMsgEvent', { channel: 1, fromPlayer: '司马懿', msg: GOSSIP });
  await until('message', () => text('MainView').includes(GOSSIP));
  await changeAccount({ realm: 'novice' });
  await tap('MainView/btn_liaotian');
  expect(text('ChatMainView')).toContain('系统');
  expect(text()).not.toContain(GOSSIP);
});
