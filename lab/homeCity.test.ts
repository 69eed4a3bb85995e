/*
 * Plays the buildings of the home city while replies come late and hours go by. One table pairs
 * requests with the taps that send them, so that a single test can refuse each of them after its
 * window has gone. The other tests compare the client's own counting with the sandbox, and check
 * that a late reply leaves a newer choice alone.
 */
import { expect, it } from 'vitest';
import type { RequestName } from '@/protocol';
import { Plot, Portal } from '@/rules/buildings/places';
import { MINUTE_MS } from '@/rules/time';
import { pay, resourcesOf, rosterOf } from '../sandbox/model';
import { line } from './line';
import { advance, anchor, closeWindows, confirm, enter, giveUp, pass, tap, text, toast, until } from './player';
import { sandbox } from './world';

async function recruit(row: number) {
  await tap('BarracksListView/list', row);
  await tap('RecruitView/btn_recruit');
}

const ORDERS: [RequestName, () => Promise<unknown>][] = [
  [
    'building_upgradeBuilding',
    async () => {
      await tap('FiledMap/building', Plot.hall);
      await tap('BuildingView/btn_up');
    },
  ],
  [
    'troop_produceTroop',
    async () => {
      await tap('FiledMap/building', Plot.barracks);
      await recruit(0);
    },
  ],
  [
    'troop_cureAllInjureTroops',
    async () => {
      await tap('FiledMap/building', Plot.hospital);
      await tap('GodView/btn_cureInjureAllTroops');
      await confirm();
    },
  ],
  [
    'troop_dismissTroops',
    async () => {
      await tap('FiledMap/portal', Portal.drillGround);
      await tap('HeroInjureView/btn_dismiss', 1);
      await tap('DissTroopDialog/btn_dissTroop');
    },
  ],
];

it.each(ORDERS)('tells that %s was refused, though its window has closed', async (name, order) => {
  await enter();
  sandbox.refuseNext(name, '今日休沐');
  line.hold(name);
  await order();
  // The overlay has to be tapped away first, since closeWindows closes nothing while it is up.
  await giveUp();
  await closeWindows();
  line.letGo();
  await toast('今日休沐');
});

it('counts by itself what grows: never beyond the server, which tells nobody of it', async () => {
  const lord = await enter({
    seed: (own) => {
      // All tech points are spent, so what is shown later has grown since.
      pay(own, { tech: resourcesOf(own).techNum });
      for (const hero of rosterOf(own)) hero.strength = 0;
    },
  });
  await tap('FiledMap/building', Plot.academy);
  // Each timer that is due fires only once after the jump, so counting by ticks would fall far
  // behind.
  await advance(150 * MINUTE_MS);
  const points = Number(/科技点：(\d+)/.exec(text('TechListView'))?.[1]);
  const { techNum } = resourcesOf(lord);
  expect(points).toBeLessThanOrEqual(techNum);
  // The page may lag by less than a tenth: with 1000 on the server, 901 to 1000 pass. If nothing
  // had grown, 0 would not be greater than 0.
  expect(points).toBeGreaterThan(0.9 * techNum);
  await closeWindows();
  await tap('MainView/btn_hero');
  await tap('HeroClassifyView/list', 0);
  expect(text('HeroInfoNewView')).toContain('20/100');
});

it('leaves the choice of the next troops open when the last are recruited late', async () => {
  await enter();
  line.hold('troop_produceTroop');
  await tap('FiledMap/building', Plot.barracks);
  await recruit(0);
  await giveUp();
  await tap('RecruitView/btn_close');
  await tap('BarracksListView/list', 1);
  // The text is kept as it was before the late reply, to be compared afterwards.
  const next = await until('next troops', () => text('RecruitView'));
  line.letGo();
  // A freed reply still needs its latency to arrive.
  await pass(1000);
  expect([text('RecruitView'), anchor('BarracksListView/list') !== undefined]).toEqual([next, true]);
});
