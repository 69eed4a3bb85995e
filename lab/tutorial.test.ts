/*
 * Takes pupils through the tutorial while single requests are refused, lost, delayed or cut off,
 * and checks that they still get on. enterChapter() brings a pupil to a chapter, a mishap is set
 * for one request, and reach() plays on to a later chapter. Where an order must not be given
 * twice, the requests recorded by the sandbox are counted at the end.
 */
import { expect, it, vi } from 'vitest';
import type { RequestName } from '@/protocol';
import type { Lord } from '../sandbox/core';
import { heroesOf, pay, resourcesOf, TUTORIAL_OVER } from '../sandbox/model';
import { addWounded } from '../sandbox/model/fief/troops';
import { enterChapter, knownChapters, NOVICE } from './chapters';
import { line } from './line';
import { MISHAPS, type Mishap } from './mishaps';
import { forgive } from './page';
import { advance, closeWindows, enter, tap, text } from './player';
import { sandbox } from './world';

it('takes a novice through every chapter of the tutorial once, and then leaves him to himself', async () => {
  await knownChapters();
  const chapters = Array.from({ length: 58 }, (_, index) => index + 1);
  // Each report carries one number, so the flattened list must be exactly 1 to 58 and then the
  // end: a chapter skipped, repeated or out of order would show.
  expect(sandbox.argsOf('user_setGuideNum').flat()).toEqual([...chapters, TUTORIAL_OVER]);
  expect(text('UpLevelDialog')).toContain('君主升级');
  await closeWindows();
  await tap('MainView/btn_hero');
  expect(text('HeroClassifyView')).toContain('廖化');
});

it.each<[number, RequestName, Mishap]>([
  [5, 'user_setGuideNum', 'is never heard'],
  [9, 'hero_setTroop', 'is refused'],
  [10, 'quest_awardMainQuest', 'is answered late'],
  [11, 'building_attack', 'ends in defeat'],
  [11, 'building_openBuildingPos', 'is refused'],
  [12, 'quest_awardMainQuest', 'is cut off'],
  [19, 'equip_onHero', 'is cut off'],
  [23, 'equip_upgrade', 'does nothing'],
  [30, 'exer_attack', 'ends in defeat'],
  [34, 'troop_getInjureTroopsTime', 'is refused'],
  [53, 'hero_hireHero', 'is never heard'],
  [57, 'battle_attackMapPoint', 'is never heard'],
  [58, 'user_setGuideNum', 'is refused'],
])('goes on from chapter %i, and praises nothing too early, when %s %s', async (chapter, request, mishap) => {
  const pupil = await enterChapter(chapter);
  MISHAPS[mishap](request);
  // Playing three chapters on shows that the mishap left nothing stuck behind it. From 57 that
  // would be 60, beyond the last chapter, 58, so the goal there is the end of the tutorial.
  await pupil.reach(chapter > 55 ? TUTORIAL_OVER : chapter + 3);
});

it.each<[number, RequestName, Mishap]>([
  [38, 'hero_deCommission', 'is never answered'],
  [12, 'quest_awardMainQuest', 'is cut off once done'],
  [17, 'mall_exchangeMallItem', 'is cut off once done'],
  [42, 'building_upgradeBuilding', 'is never answered'],
  [53, 'hero_hireHero', 'takes effect late'],
])('gives the order of chapter %i once when %s %s', async (chapter, order, mishap) => {
  const pupil = await enterChapter(chapter);
  MISHAPS[mishap](order);
  await pupil.reach(chapter + 2);
  // Counted two chapters later, so that a belated repetition is caught as well.
  expect(sandbox.argsOf(order)).toHaveLength(1);
});

it.each<[number, RequestName, string]>([
  [11, 'building_attack', 'HeroSelectListView'],
  [11, 'building_attack', 'Fight'],
  [17, 'mall_exchangeMallItem', 'TreasureBoxDialog'],
])('gives the order of chapter %i, %s, once when he comes back to %s', async (chapter, order, screen) => {
  // He leaves once through a broken connection and once by entering anew. Each way has its own
  // pupil, and the count of one relies on enterChapter() starting with an empty record.
  for (const leave of [() => line.cut(), () => enter(NOVICE)]) {
    const pupil = await enterChapter(chapter);
    await pupil.meet(screen);
    await leave();
    await pupil.reach(chapter + 2);
    expect(sandbox.argsOf(order)).toHaveLength(1);
  }
});

it('fetches a lost picture of the siege again', async () => {
  const pupil = await enterChapter(2);
  // Kept before the spy replaces it; calling the global from inside the mock would come back to
  // the mock.
  const { fetch } = globalThis;
  const lose = vi.spyOn(globalThis, 'fetch').mockImplementation((url) => {
    if (!`${url}`.includes('siege')) return fetch(url);
    // Restored at the first picture of the siege, so only that fetch fails and the next attempt
    // gets through.
    lose.mockRestore();
    return Promise.reject(new TypeError('Failed to fetch'));
  });
  await pupil.reach(3);
  // The failed fetch leaves an error on the console, which would otherwise fail the test in the
  // afterEach of setup.ts.
  forgive(/SiegeBattleGuide could not be opened/);
});

it('sends soldiers after a hero who has lost his own', async () => {
  const dismiss = (lord: Lord) => heroesOf(lord).map((hero) => Object.assign(hero, { currTroop: 0 }));
  const pupil = await enterChapter(11, dismiss);
  await pupil.reach(13);
});

it('leaves the hospital when the last of the wounded heal before his answer', async () => {
  const pupil = await enterChapter(34, (lord) => addWounded(lord, 1, 40));
  await pupil.meet('ConfirmDialog');
  // The next query finds nobody wounded while the question is still open, and the dialog must
  // close without his answer.
  sandbox.answerNext('troop_getInjureTroopsTime', { troops: [] });
  await advance(60_000);
  expect(text('ConfirmDialog')).toBe('');
});

// The last column alters the world before play. Paying out exactly the copper he owns leaves him
// none.
it.each<[number, string, (lord: Lord) => unknown]>([
  [0, 'no name is accepted', () => MISHAPS['is always refused']('user_changePlayerName')],
  [36, 'he cannot pay the captive', (lord) => pay(lord, { copper: resourcesOf(lord).copper })],
  [49, 'he cannot pay the scholars', (lord) => pay(lord, { copper: resourcesOf(lord).copper })],
])('shows the way out of chapter %i when %s', async (chapter, _, change) => {
  const pupil = await enterChapter(chapter, change);
  await pupil.playUntil(() => pupil.wayOut !== undefined);
});
