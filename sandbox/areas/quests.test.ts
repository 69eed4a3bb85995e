/*
 * Checks the quests a lord is offered, what counts towards them and what they pay, mostly by
 * playing requests and reading the replies and pushes. The story quests are also evaluated
 * directly through questFields. The last test compares the table that tells players where to find
 * items with the loot that stages and fields really give.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { BuildingConstants, GPSType, OK_DEFAULT, present } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { MINUTE_MS } from '@/rules/time';
import { LADDER_STAGES } from '../../content/tables/stages';
import { FIELD_KINDS } from '../../content/world/fieldKinds';
import { deeds } from '../core';
import { buildingsOfType, countItem, resourcesOf, TUTORIAL_OVER } from '../model';
import { ladderStage, stageLoot } from '../model/campaign/stages';
import { fieldDrop } from '../model/world/fields';
import { questFields } from '../quests/Quest';
import { STORY } from '../quests/story';
import { sandbox, shareSandbox } from '../testing';

shareSandbox();

it('tells a novice of his first quest, of its end and of the next, and pays once', () => {
  const player = sandbox.play('刘备', 'novice');
  const { lord } = player;
  expect(player.ask('quest_awardMainQuest', 1).errorMsg).toBe('任务尚未完成');
  player.ask('building_newBuilding', lord.id, 1, BuildingConstants.HOUSES_BUILDING_TYPE);
  sandbox.clock.advance(10 * MINUTE_MS);
  // Read after the wait, so that copper gathered while the house was being built is not taken for
  // the reward.
  const { copper } = resourcesOf(lord);
  // The same quest is claimed twice, and the second claim must fail.
  expect([1, 1].map((questId) => player.ask('quest_awardMainQuest', questId).ok === OK_DEFAULT)).toEqual([true, false]);
  expect(resourcesOf(lord).copper).toBeGreaterThan(copper);
  // Three pushes in order: the first quest open, the same one done, and then its successor.
  expect(player.pushed('QuestCountUpdate').map(({ mainBean }) => [mainBean?.questId, mainBean?.finish])).toEqual([
    [1, false],
    [1, true],
    [2, false],
  ]);
});

it('describes every main quest, and finds none done for a lord who has done nothing', () => {
  const { lord } = sandbox.play('孙权', 'novice');
  // A quest whose condition already holds for a fresh lord would show up here by its fields.
  const done = [...STORY.values()].map((quest) => questFields(lord, quest)).filter(({ finish }) => finish);
  expect(done).toEqual([]);
});

it('offers several quests at once to a novice who has skipped the tutorial, in their order', () => {
  const player = sandbox.play('袁绍', 'novice');
  const offered = () => present(player.ask('quest_getMainQuestList').mainQuest).map(({ questId }) => questId);
  // While the tutorial lasts, only the first quest is on offer.
  expect(offered()).toEqual([1]);
  player.ask('user_setGuideNum', TUTORIAL_OVER);
  expect(offered()).toEqual([1, 2, 3, 4, 5]);
});

it('has every building of a kind raised, as the go button leads to the lowest', () => {
  const { lord } = sandbox.play('董卓');
  // Found by its displayed name. If no quest had that name, doneWith would return undefined and
  // the expectation below would fail.
  const quest = [...STORY.values()].find(({ name }) => name === '广厦万间');
  const houses = buildingsOfType(lord, BuildingConstants.HOUSES_BUILDING_TYPE);
  const doneWith = (...levels: number[]) => {
    // Houses beyond the given levels are set to 10, so that only the listed ones can decide the
    // result.
    for (const [index, house] of houses.entries()) house.level = levels[index] ?? 10;
    return quest && questFields(lord, quest).finish;
  };
  // With levels 20 and 9 the quest is not done, because one high house does not make up for a low
  // one. At 10 and 10 it is.
  expect([doneWith(20, 9), doneWith(10, 10)]).toEqual([false, true]);
});

it('begins the day at midnight, when one who is there can sign in and claim the quest that asks it', () => {
  // setHours below works in local time, so the zone is fixed to give the same midnight on every
  // machine.
  vi.stubEnv('TZ', 'Asia/Shanghai');
  onTestFinished(() => void vi.unstubAllEnvs());
  const player = sandbox.play('曹操');
  // The order matters: the daily quest asks for the sign-in, which therefore comes first.
  const claimAll = () => [player.ask('quest_sign'), player.ask('quest_awardDailyQuest', 1)].map(({ ok }) => ok);
  expect(claimAll()).toEqual([OK_DEFAULT, OK_DEFAULT]);
  expect(claimAll()).not.toContain(OK_DEFAULT);
  // Hour 24 is midnight at the end of the current day, and setHours returns it as a timestamp.
  // From 22:00 this advances the clock by two hours.
  sandbox.clock.advance(new Date(sandbox.clock.now()).setHours(24, 0, 0, 0) - sandbox.clock.now());
  expect(claimAll()).toEqual([OK_DEFAULT, OK_DEFAULT]);
});

it('counts what a lord uses of his bag, wherever he uses it', () => {
  const player = sandbox.play('公孙瓒');
  const { lord } = player;
  // The upgrade gives the speed-up below something to shorten.
  player.ask('building_upgradeBuilding', lord.id, Plot.hall);
  player.ask('building_speedUpBuilding', lord.id, Plot.hall, false, 'lugongshouce', 1);
  player.ask('item_openChest', 'xiaoxingbaoxiang');
  const quests = present(player.ask('quest_getDailyQuestList').dailyQuest);
  expect(quests.find(({ questName }) => questName === '物尽其用')?.finish).toBe(true);
});

it('counts for a nation quest only what follows its deal, and charges the fourth exchange', () => {
  const player = sandbox.play('袁绍');
  const { lord } = player;
  deeds.emit(lord, 'recruited', { troopId: 1, count: 1000 });
  // After the recruits are counted the change is refused, yet the award goes through, as the
  // todayTimes of 1 below shows.
  expect(player.ask('quest_changeRandomQuest').ok).not.toBe(OK_DEFAULT);
  player.ask('quest_awardRandomQuest');
  expect(player.pushed('RandomQuestUpdate').at(-1)?.randomQuest).toMatchObject({ todayTimes: 1, cdSeconds: 120 });

  const held = countItem(lord, 'huangbang');
  for (let change = 0; change < 4; change++) expect(player.ask('quest_changeRandomQuest').ok).toBe(OK_DEFAULT);
  // Four changes cost a single item: the first three are free and the fourth takes one.
  expect(countItem(lord, 'huangbang')).toBe(held - 1);
});

it('keeps the promises of the where-to-get table on the ladder, and in fields near the fief', () => {
  const player = sandbox.play('刘表');
  // The kinds of field around the fief, against which the promised field routes are checked below.
  const near = present(player.ask('map_aroundFields', player.lord.id, 1).fields).map(({ type }) => type);
  for (const [itemId, routes] of Object.entries(JsonLoad.instance.getData('itemget')?.item ?? {})) {
    for (const { gid } of routes.filter(({ mid }) => mid === GPSType.OpenPractiseDefenceView)) {
      // A gid of 0 names no stage, and the last stage of the ladder is then checked instead.
      expect(stageLoot(ladderStage(gid || LADDER_STAGES.length)).items).toHaveProperty(itemId);
    }
    // Only routes with a positive gid name a particular kind of field, so the others are passed
    // over.
    for (const { gid, title } of routes.filter(({ mid, gid }) => mid === GPSType.AttackFiled && gid > 0)) {
      const kind = FIELD_KINDS.find(({ type }) => type === gid);
      expect(kind?.name).toBe(title);
      expect(near).toContain(gid);
      // The field's drop must list the promised item among its entries; their other properties do
      // not matter.
      expect(kind && fieldDrop(kind).items).toContainEqual(expect.objectContaining({ itemId }));
    }
  }
});
