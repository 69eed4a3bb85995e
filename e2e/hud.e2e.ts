import {
  BattleConstants,
  BattleTargetBean,
  ChatConstant,
  MainQuestBean,
  MarchBean,
  SimpleCityFieldBean,
  SimpleFieldBean,
} from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS, MINUTE_MS } from '@/rules/time';
import { ADDED, addWounded, earn, fiefCard, pay } from '../sandbox/model';
import { expect, test } from './harness';
import { centreOf, stroke } from './harness/pointer';

test('the main screen follows the news, and switches between the two maps', { tag: '@contrary' }, async ({ game }) => {
  await game.enter();
  const unreadMail = game.anchor('MainView/btn_mail').locator('[data-badge]');
  await expect(unreadMail, 'what is pushed at the login stays').toBeVisible();
  await expect(game.anchor('MainView/fastmission')).toContainText('领取');
  const { lord } = game;
  const { now } = lord.realm;
  await game.tap('FiledMap/building', Plot.hall);
  await game.tap('BuildingView/btn_up');
  const march = (id: number, values: Partial<MarchBean>) =>
    lord.push('MarchUpdate', {
      march: MarchBean.create({ id, startFief: fiefCard(lord), startTime: now - 5 * MINUTE_MS, ...values }),
      updateType: ADDED,
    });
  const field = SimpleFieldBean.create({ type: 1, x: 140, y: 140 });
  march(1, {
    type: BattleConstants.MARCH_STATUS_SEND,
    endTime: now + 9 * MINUTE_MS,
    target: BattleTargetBean.create({ field }),
  });
  march(2, { type: BattleConstants.MARCH_STATUS_BACK, endTime: now + 20 * MINUTE_MS });
  const mainBean = MainQuestBean.create({ questId: 20, questName: '官府升到16级' });
  lord.push('QuestCountUpdate', { finishCount: 1, mainBean });
  lord.push('MailCountUpdate', { newMailCount: 2 });
  lord.push('ChatMsgEvent', {
    channel: ChatConstant.CHAT_WORLD,
    nationFlag: '蜀',
    fromPlayer: '子龙',
    msg: '今夜戌时攻打洛阳，诸位速来',
  });

  await expect(game.anchor('MainView/txt_content')).toHaveText('【蜀】子龙:今夜戌时攻打洛阳，诸位速来');
  await expect(unreadMail).toBeVisible();
  await expect(game.anchor('MainView/fastmission')).toContainText('官府升到16级');
  await expect(game.anchor('MainView/list')).not.toContainText('回城中');
  await game.shot('MainView');
  await game.tap('MainView/food');
  await expect(game.anchor('MainView/des_resources')).toContainText('消耗');
  await game.shot('MainView-bubble');
  await game.advance(5000);
  await expect(game.anchor('MainView/des_resources')).toHaveCount(0);

  await game.tap('MainView/btn_notice');
  await expect(game.anchor('NoticeView/des')).toContainText('汉室倾颓');
  await game.shot('NoticeView');
  await game.tap('NoticeView/btn_close');

  await game.tap('MainView/list', 0);
  await expect(game.screen('MainMap').locator('[data-map]')).toBeVisible();
  const cityField = SimpleCityFieldBean.create({ cityId: 1, cityName: '洛阳', cityType: 1 });
  march(3, {
    type: BattleConstants.MARCH_STATUS_DEFENDED_MAP,
    firstHeroName: '赵云',
    startTarget: BattleTargetBean.create({ cityField }),
  });
  await expect(game.anchor('MainView/btn', 1)).toBeDisabled();
  await expect(game.anchor('MainView/right_list')).toContainText('洛阳战役');
  await game.shot('MainView-world');
  await game.tap('MainView/btn_CloseDiTu');
  await game.tap('MainView/btn_leftlist');
  await expect(game.anchor('MainView/list')).toBeHidden();
  await expect(game.anchor('FiledMap/building', Plot.hall)).toBeVisible();
});

test('a lord who returns after an hour is told what happened meanwhile', async ({ game }) => {
  await game.enter({ seed: (lord) => pay(lord, { food: 2_900_000, tech: 60_000 }) });
  const { lord, sandbox } = game;
  for (const position of [Plot.hall, 2]) {
    await game.tap('FiledMap/building', position);
    await game.tap('BuildingView/btn_up');
  }
  await expect(game.anchor('MainView/btn', 1)).toBeVisible();
  addWounded(lord, 1, 5000);
  earn(lord, { copper: 5_000_000 });
  await game.page.goto('about:blank');
  await expect.poll(() => lord.online).toBe(false);
  await game.advance(HOUR_MS);

  await game.enter();
  const report = game.screen('OffLineDialog');
  await expect(report).toContainText('离线时间：01:00');
  await expect(game.anchor('OffLineDialog/txt_food')).toHaveText(/^\+[1-9]/);
  await expect(game.anchor('OffLineDialog/txt_copper')).toHaveText('库存已满');
  await expect(report).toContainText('官府建造中');
  await expect(report).toContainText('农场建造已完成');
  await game.shot('OffLineDialog');
  const asked = sandbox.argsOf('quest_getSignRes').length;
  await game.tap('OffLineDialog/btn_close');
  await expect.poll(() => sandbox.argsOf('quest_getSignRes').length).toBe(asked + 1);
});

test.describe('on a phone', () => {
  test.use({ hasTouch: true, isMobile: true, viewport: { width: 844, height: 390 } });

  test('a swipe over a window does not leave the game, nor a pinch magnify it', async ({ game }) => {
    const { page } = game;
    await game.enter();
    await game.tap('MainView/btn_chuzheng');
    await game.tap('BattleTargetView/list', 0);
    const address = page.url();

    await stroke(page, { x: 400, y: 0 });
    await stroke(page, { x: -150, y: 0 }, { x: 150, y: 0 });
    expect.soft(page.url()).toBe(address);
    expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);
  });

  test('a finger that trembles still taps the overview of the world', async ({ game }) => {
    await game.enter();
    await game.tap('MainView/btn_OpenDiTu');
    await game.tap('MainView/btn_minimap');
    await game.anchor('MapMiniView/minimap').click({ trial: true });
    await stroke(game.page, { x: 4, y: 2 });
    await expect(game.screen('MapMiniView')).toHaveCount(0);
  });

  test('a tap on the overview of the world reaches nothing beneath it', async ({ game }) => {
    await game.enter();
    await game.tap('MainView/btn_OpenDiTu');
    const bag = await centreOf(game.anchor('MainView/btn_storage'));
    await game.tap('MainView/btn_minimap');
    await game.anchor('MapMiniView/minimap').click({ trial: true });
    await game.page.touchscreen.tap(bag.x, bag.y);
    await expect(game.screen('MapMiniView')).toHaveCount(0);
    await game.tap('MainView/btn_minimap');
    await expect(game.screen('ItemStorageView')).toHaveCount(0);
  });
});
