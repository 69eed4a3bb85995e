import { expect, it } from 'vitest';
import { BuildingConstants, type RequestName } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { HOUR_MS, SECOND_MS } from '@/rules/time';
import type { AnchorPath } from '@/ui/anchors';
import { bagRecords, putBuilding, resourcesOf, takeItem } from '../sandbox/model';
import { line } from './line';
import { anchor, confirm, enter, giveUp, isOpen, pass, press, tap, until } from './player';
import { sandbox } from './world';

type Step = [AnchorPath, number?];

it.each<Step[]>([
  [
    ['MainView/btn_hero'],
    ['HeroClassifyView/list', 0],
    ['HeroInfoNewView/btn_use_exp_book'],
    ['UseExpBookDialog/btn_use'],
  ],
  [['MainView/btn_activity'], ['ActivityView/btn_goldWheel'], ['WheelMainView/hub']],
])('buys nothing when he taps three times to use his last item', async (...steps) => {
  const lord = await enter({
    seed(lord) {
      for (const { itemId = '', count } of bagRecords(lord)) if (count > 1) takeItem(lord, itemId, count - 1);
    },
  });
  const { gold } = resourcesOf(lord);
  const last = steps.pop() as Step;
  for (const step of steps) await tap(...step);
  line.hold();
  await tap(...last);
  for (let taps = 1; taps < 3; taps++) {
    press(anchor('LoadingPred/bg_mask') ?? anchor(...last) ?? document.body);
    await pass(100);
  }
  line.letGo();
  await pass(SECOND_MS);
  expect(resourcesOf(lord).gold).toBe(gold);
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
  const last = steps.pop() as Step;
  for (const step of steps) await tap(...step);
  line.hold();
  await tap(...last);
  await giveUp();
  await tap(...last);
  line.letGo();
  await until('answer', () => !isOpen('LoadingPred'));
  expect(sandbox.argsOf(name)).toHaveLength(1);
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
  expect(await confirm()).toContain('25黄金');
});
