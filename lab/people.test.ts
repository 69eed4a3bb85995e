/*
 * Plays what lords share with others: legion, nation, mail, friends, chat and battle rooms, where
 * the client knows less than the server or something older. The tests bring this about by holding
 * or losing a reply, cutting the line, letting a day go by or answering a list with things that
 * are gone. Then they expect the page to catch up. Longer ways through the screens are written as
 * steps, which are spread into the arguments of a tap.
 */
import { expect, it } from 'vitest';
import {
  ActivityBean,
  ActivityInfoBean,
  DonationBean,
  FiefInfoBean,
  FiefPurInfoBean,
  MailBean,
  MailConstants,
  PlayerInfoBean,
  PvpRoomBean,
  type ReplyOf,
  type RequestName,
} from '@/protocol';
import { DAY_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui/anchors';
import { sendMail } from '../sandbox/model';
import { purchasesOf } from '../sandbox/model/nations/legionRecords';
import { line } from './line';
import { advance, anchor, changeAccount, closeWindows, enter, giveUp, isOpen, tap, text, toast, until } from './player';
import { sandbox } from './world';

type Step = [AnchorPath, number?];

const GOSSIP = '诸葛村夫';

it.each<[string, RequestName, ...Step[]]>([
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
  // Not every order need put up the overlay, and giveUp would fail after a minute without one.
  if (isOpen('LoadingPred')) await giveUp();
  await closeWindows();
  line.letGo();
  await toast(words);
});

it("offers today's goods in the legion's shop, though its home has been open since yesterday", async () => {
  const soldOut = () => text('LegionShopView').includes('库存0');
  await enter({
    seed(lord) {
      // One purchase is noted beforehand, so that the shop has something sold out when it first
      // opens.
      purchasesOf(lord)[4] = 1;
    },
  });
  await tap('MainView/btn_legion');
  await tap('SelfLegionInfoView/btn_legionShop');
  expect(soldOut()).toBe(true);
  // Only the shop is closed. The legion's home stays open through the day, so the new stock cannot
  // come from opening that again.
  await tap('LegionShopView/btn_close');
  await advance(DAY_MS);
  await tap('SelfLegionInfoView/btn_legionShop');
  await until('new stock', () => !soldOut());
});

it("pays today's salary, though the nation's hall has been open since yesterday", async () => {
  await enter();
  await tap('MainView/btn_nation');
  for (const days of [1, 2]) {
    await tap('NationView/btn_civil');
    await tap('NationCivilView/btn_get');
    await tap('TreasureBoxDialog/bg_canvas');
    await tap('NationCivilView/btn_close');
    // The count runs on through both rounds: 1 after the first, 2 after the second. A second day
    // without a new order would fail here.
    expect(sandbox.argsOf('title_getSalary')).toHaveLength(days);
    await advance(DAY_MS);
  }
});

/**
 * What bears this name is told of only by the prepared replies. The sandbox must not know it, or
 * the order at the end of the steps would not be refused.
 */
const GONE = '离人';
const goneLord = PlayerInfoBean.create({ playerId: 999, playerName: GONE, legionTitle: 1 });
const goneFief = FiefInfoBean.create({ fiefId: 999, ownerName: GONE });
const goneGoal = ActivityInfoBean.create({ progress: 1 });

/** A list that names what has gone by now, and the way to the order that is refused for that. */
function stale<Name extends RequestName>(list: Name, reply: Partial<ReplyOf<Name>>, ...steps: Step[]) {
  // The reply is prepared only when tellOld is called, because the table is built while the tests
  // are being collected, before any of them has entered.
  return { list, steps, tellOld: () => sandbox.answerNext(list, reply) };
}

it.each([
  stale(
    'legion_applyList',
    { applyers: [goneLord] },
    ['MainView/btn_legion'],
    ['SelfLegionInfoView/btn_Verify'],
    ['LegionVerifyView/btn_agree', 0],
    ['ConfirmDialog/btn_sure'],
  ),
  stale(
    'legion_members',
    { currPage: 1, maxPage: 1, members: [goneLord] },
    ['MainView/btn_legion'],
    ['SelfLegionInfoView/btn_Member'],
    ['LegionMemberView/list', 0],
    ['LegionMemberInfoDialog/btn_kick'],
    ['ConfirmDialog/btn_sure'],
  ),
  stale(
    'nation_createPage',
    { donationList: [DonationBean.create({ itemId: 'muniuliuma', max: 1 })] },
    ['MainView/btn_legion'],
    ['SelfLegionInfoView/btn_createNation'],
    ['NationCreateView/btn_donta', 0],
  ),
  stale(
    'map_getEnemyNationsGetFiefs',
    { fiefs: [FiefPurInfoBean.create({ info: goneFief })] },
    ['MainView/btn_chuzheng'],
    ['BattleTargetView/list', 5],
    ['EnemyFiefListView/list', 0],
    ['HeroSelectListView/btn_formation1'],
    ['HeroSelectListView/btn_attack'],
  ),
  stale(
    'pvpBattle_getPvpRoomInfoList',
    { rooms: [PvpRoomBean.create({ id: 999, roomName: GONE })] },
    ['MainView/btn_chuzheng'],
    ['BattleTargetView/list', 6],
    ['PVPRoomListView/btn_join', 0],
  ),
  stale(
    'quest_activityList',
    { activities: [ActivityBean.create({ id: 999, icon: 2, name: GONE, awardList: [goneGoal] })] },
    ['MainView/btn_activity'],
    ['ActivityView/tabs', 1],
    ['ActivityView/btn_get', 0],
  ),
  stale(
    'mail_getMailPage',
    { mails: [MailBean.create({ mailId: '999', title: GONE, gold: 1 })] },
    ['MainView/btn_mail'],
    ['MailView/btn_get'],
  ),
])('offers nothing any more of $list that has gone, once an order for it was refused', async ({ steps, tellOld }) => {
  await enter();
  tellOld();
  // The whole page is searched, so a name left in another window counts too. The second word is
  // for the donation, whose prepared reply holds an item and no 离人.
  const isOffered = () => /离人|木牛流马/.test(text());
  for (const step of steps.slice(0, -1)) await tap(...step);
  // Without this check, a page that had never shown the old entry would pass at the end. The last
  // step, which gives the order, is kept back until here.
  expect(isOffered()).toBe(true);
  await tap(...(steps.at(-1) as Step));
  await until('fresh look', () => !isOffered());
});

it('claims the mail that was tapped, though an earlier claim was never answered', async () => {
  await enter({
    seed(lord) {
      // 乙 is sent first, and the test finds it in row 1 of the list, below the newer 甲.
      for (const title of ['乙', '甲']) sendMail(lord, { title, text: '', reward: { gold: 5 } });
    },
  });
  await tap('MainView/btn_mail');
  // Only the first claim is swallowed, so the server still counts that mail as unclaimed. The
  // second claim gets through, and must be for 乙, which was tapped last.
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
  // The mail has to be closed and not merely covered, since isOpen also finds a screen that lies
  // beneath another.
  expect(isOpen('MailView')).toBe(false);
});

it('leads from the dot on his friends to what was written to him while he was cut off', async () => {
  const lord = await enter();
  line.cut();
  // This is sent after the cut and before any time goes by, so no connection was there to carry
  // it. The client can learn of it only once it is connected again.
  sandbox.play('关羽').ask('chat_sendPrivateMsg', lord.name, GOSSIP);
  await tap('CloseDialog/btn_sure');
  await until('dot', () => anchor('MainView/btn_relation')?.querySelector('[data-badge]'));
  await tap('MainView/btn_relation');
  await until('message', () => text('RelationView').includes(GOSSIP));
});

it('shows nothing on one server of what was said on another', async () => {
  const lord = await enter();
  lord.push('ChatMsgEvent', { channel: 1, fromPlayer: '司马懿', msg: GOSSIP });
  // The message has to be seen here first, or its absence later would prove nothing.
  await until('message', () => text('MainView').includes(GOSSIP));
  // The page stays the same, so what its scripts remember survives the change. Entering anew would
  // load them afresh and hide a leftover message.
  await changeAccount({ realm: 'novice' });
  await tap('MainView/btn_liaotian');
  // The chat must show something of its own, so that an empty window does not pass the next check.
  expect(text('ChatMainView')).toContain('系统');
  expect(text()).not.toContain(GOSSIP);
});
