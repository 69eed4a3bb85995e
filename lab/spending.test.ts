/*
 * Plays purchases over a line that is slow or loses messages, to see that a player pays no gold
 * unasked and gives no order twice. Each test enters as a lord, walks to a screen with tap(), and
 * has line hold or lose what follows, so that the earlier screens still get their answers. It then
 * repeats the action as an impatient player would. The outcome is read from the lord's gold in the
 * sandbox, from the requests it recorded, or from the price in the question on screen.
 */
import { expect, it } from 'vitest';
import { BuildingConstants, MailConstants, type RequestName } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS, SECOND_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui/anchors';
import {
  addItem,
  bagRecords,
  heroesOf,
  putBuilding,
  resourcesOf,
  sendMail,
  takeItem,
  updateProfile,
} from '../sandbox/model';
import { fiefCard } from '../sandbox/model/fief/fief';
import { neighboursOf } from '../sandbox/model/world/neighbours';
import { line } from './line';
import { anchor, confirm, enter, giveUp, isOpen, isWaiting, pass, press, tap, text, until } from './player';
import { sandbox } from './world';

/**
 * An anchor with an optional index, spread as it is into tap() and anchor().
 */
type Step = [AnchorPath, number?];

/** Three ways to use up an item. */
const USES: Step[][] = [
  [['MainView/btn_storage'], ['ItemStorageView/btn_use']],
  [
    ['MainView/btn_hero'],
    ['HeroClassifyView/list', 0],
    ['HeroInfoNewView/btn_use_exp_book'],
    ['UseExpBookDialog/btn_use'],
  ],
  [['MainView/btn_activity'], ['ActivityView/btn_goldWheel'], ['WheelMainView/hub']],
];

/** A lord who has one of each, and is about to use it on a line that carries nothing to him. */
async function useLast(steps: readonly Step[]) {
  const lord = await enter({
    seed(lord) {
      // The bag is emptied first, so that each item added below is the last of its kind.
      for (const { itemId = '', count } of bagRecords(lord)) takeItem(lord, itemId, count);
      for (const itemId of ['zhangu', 'chujijingyanshu', 'xunbaotu']) addItem(lord, itemId);
    },
  });
  const { gold } = resourcesOf(lord);
  const last = steps.at(-1) as Step;
  for (const step of steps.slice(0, -1)) await tap(...step);
  // Held only now: the steps before need their answers to open the next screen, and just the last
  // tap is to go without one.
  line.hold();
  await tap(...last);
  // The gold is read again at each call, so spent() gives what has gone since the lord entered.
  return { last, spent: () => gold - resourcesOf(lord).gold };
}

it.each(USES)('buys nothing when he taps three times to use his last item', async (...steps) => {
  const { last, spent } = await useLast(steps);
  // With the tap in useLast() these two make three. Each lands on the loading mask if there is
  // one, otherwise on the button, otherwise on the page itself.
  for (let taps = 1; taps < 3; taps++) {
    press(anchor('LoadingPred/bg_mask') ?? anchor(...last) ?? document.body);
    await pass(100);
  }
  line.letGo();
  await pass(SECOND_MS);
  expect(spent()).toBe(0);
});

it.each(USES)('asks before it buys another of an item whose last use was never answered', async (...steps) => {
  const { last, spent } = await useLast(steps);
  await giveUp();
  await tap(...last);
  // The question may come in either dialog, so their texts are joined; it must speak of spending
  // or deducting gold.
  await until('question', () => /(花费|扣除).*黄金/.test(text('SpDialog') + text('ConfirmDialog')));
  expect(spent()).toBe(0);
});

it.each<[RequestName, ...Step[]]>([
  ['quest_changeRandomQuest', ['MainView/btn_nationmission'], ['NationQuestView/reflash']],
  [
    'hero_addPoints',
    ['MainView/btn_hero'],
    ['HeroClassifyView/list', 0],
    ['HeroInfoNewView/btn_addpoint'],
    ['HeroAddPointView/addpoint', 0],
    ['HeroAddPointView/btn_sure'],
  ],
])('sends %s once when he repeats it on a slow line, and again when he wants more', async (name, ...steps) => {
  await enter();
  // Taking the last step off leaves in steps only the way to the button.
  const last = steps.pop() as Step;
  for (const step of steps) await tap(...step);
  line.hold();
  await tap(...last);
  await giveUp();
  await tap(...last);
  line.letGo();
  await until('answer', () => !isOpen('LoadingPred'));
  expect(sandbox.argsOf(name)).toHaveLength(1);
  // For hero_addPoints this leaves the fourth step, which sets another point before he confirms
  // again. The quest has a single step before its last, so nothing is repeated.
  for (const step of steps.slice(3)) await tap(...step);
  await tap(...last);
  expect(sandbox.argsOf(name)).toHaveLength(2);
});

it('names the true price once an item that was to lower it has been lost', async () => {
  const status = BuildingConstants.UPGRADE_BUILDING_STATUS;
  await enter({ seed: (lord) => putBuilding(lord, Plot.hall, { status, finishTime: lord.realm.now + 20 * HOUR_MS }) });
  await tap('MainView/btn', 0);
  line.loseRequest('building_speedUpBuilding');
  await tap('ItemListTimeDialog/list', 4);
  await giveUp();
  await tap('ItemListTimeDialog/btn_gold');
  // The first question still reckons with the lost item and names 96. Agreeing to it must bring a
  // second question, with the 480 for the whole 20 hours, and not a silent purchase.
  for (const price of [96, 480]) expect(await confirm()).toContain(`花费${price}黄金`);
});

it('asks for the price of a second gift, though the first has not been answered', async () => {
  await enter();
  line.hold('heroFavor_sendHeroGift');
  await tap('MainView/btn_favor');
  await tap('FavorView/list', 0);
  await tap('FavorHeroInfoDialog/btn_send');
  await giveUp();
  await tap('FavorHeroInfoDialog/btn_close');
  await tap('FavorView/list', 1);
  await tap('FavorHeroInfoDialog/btn_send');
  // The first gift went out without a question; only the second has a price.
  expect(await confirm()).toContain('25黄金');
});

it("names the price of a legion's second captive, though he did not await the answer about the first", async () => {
  await enter({
    seed(lord) {
      for (const hero of heroesOf(lord)) hero.inLegionTime = 0;
    },
  });
  await tap('MainView/btn_legion');
  await tap('SelfLegionInfoView/btn_Minotaurus');
  const persuade = async (row: number) => {
    await tap('HeroCaptureView/list', row);
    await tap('HeroCaptureView/btn_induce');
    await tap('HeroCapitulateView/btn_induce');
  };
  await persuade(0);
  await until('price', () => text('HeroMoneyDialog').includes('1000军团币'));
  line.hold();
  await tap('HeroMoneyDialog/btn_use_copper');
  await giveUp();
  await persuade(1);
  // The answer about the first captive arrives only after he has turned to the second. The price
  // must then be 2000, where the first captive cost 1000.
  line.letGo();
  await until('price', () => text('HeroMoneyDialog').includes('2000军团币'));
});

it('asks for the price of a second revenge, though the first has not been answered', async () => {
  await enter({
    seed(lord) {
      updateProfile(lord, { revengeNum: 1 });
      // Two raiders make two reports, and so two separate revenges to take.
      for (const raider of neighboursOf(lord).slice(0, 2)) {
        const [type, text] = [MailConstants.TYPE_BATTLE, `x$1/2$false$1@${raider.name}`];
        sendMail(lord, { type, title: '掠夺', text, enemyFief: fiefCard(raider) });
      }
    },
  });
  await tap('MainView/btn_mail');
  await tap('MailView/btn_revenge');
  await tap('HeroSelectListView/btn_formation1');
  line.hold();
  await tap('HeroSelectListView/btn_attack');
  // The attack need not leave him waiting, so he gives up only if it does.
  if (isWaiting()) await giveUp();
  await tap('HeroSelectListView/btn_close');
  await tap('MailView/list', 1);
  await tap('MailView/btn_revenge');
  await giveUp();
  // He has now asked twice on the held line. Once it is let go, a single question may appear, and
  // agreeing to it must lead straight to his heroes.
  await tap('MailView/btn_revenge');
  line.letGo();
  expect(await confirm()).toContain('20黄金');
  await until('his heroes, without another question', () => isOpen('HeroSelectListView') && !isOpen('ConfirmDialog'));
});
