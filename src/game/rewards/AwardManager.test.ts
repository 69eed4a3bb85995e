/*
 * Checks AwardManager together with the wording: a reward record becomes lines, and describeLine
 * and countLabel turn these into text. A wrong order, a wrong field and a wrong sign therefore all
 * show up in the same comparison. The fief set up before the tests holds a single hero, id 15, for
 * the mail to find.
 */
import { beforeAll, expect, it } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import {
  AthleticItem,
  DropResult,
  DropTroop,
  HeroBean,
  MailBean,
  MallItemBean,
  OpenChestResponse,
  PlayerItem,
} from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { AwardManager, type RewardLine } from './AwardManager';
import { countLabel, describeLine } from './describeLine';

const written = (lines: RewardLine[]) => lines.map(describeLine).map((line) => line.info.name + countLabel(line));

beforeAll(async () => {
  await startTestGame();
  logIn({ fiefs: [testFief({ heros: [HeroBean.create({ id: 15, name: '赵云' })] })] });
});

it('lists lost merit but no other loss, and skips holes', () => {
  const items = [undefined, PlayerItem.create({ itemId: 'binghun', count: 2 })];
  // Silver and food are not set and give no line. Of the two losses only the prestige stays,
  // listed as merit.
  const chest = OpenChestResponse.create({ prestige: -5, honor: -5, copper: 9, gold: 1, items });
  expect(written(AwardManager.getArawdOfOpenChest(chest))).toEqual(['黄金×1', '铜币×9', '战功×-5', '兵魂×2']);
});

it('orders a drop, with its troops last and counted bare', () => {
  // The two counts differ so that the test shows which one is used: 20 appears, 99 does not.
  const dropTroops = [DropTroop.create({ troopId: 1, countS: 20, countE: 99 })];
  const drop = DropResult.create({ food: 7, prestige: 3, copper: 10, exp: 4, dropTroops });
  const troops = `${BarracksInfo.instance.getTroopName(1)}20`;
  expect(written(AwardManager.getAwardOfDropResult(drop))).toEqual(['经验×4', '铜币×10', '战功×3', '粮食×7', troops]);
  expect(AwardManager.getAwardOfDropResult(undefined)).toEqual([]);
});

it('finds the heroes of a mail that are still in the fief', () => {
  // No hero 12 is in the fief, and "null" and the gap parse to NaN, so 15 alone gives a line.
  expect(written(AwardManager.getAwardOfMailBean(MailBean.create({ heroBeanList: '12,null,,15' })))).toEqual([
    '赵云×1',
  ]);
});

it("reads an arena rank's copper, and the item of a recipe whose equipment id is empty", () => {
  expect(written(AwardManager.getAwardOfAthleticItem(AthleticItem.create({ cooper: 5 })))).toEqual(['铜币×5']);
  const recipe = MallItemBean.create({ equipId: '', itemId: 'binghun' });
  expect(written(AwardManager.getAwardOfMallItemBean(recipe))).toEqual(['兵魂×1']);
});
