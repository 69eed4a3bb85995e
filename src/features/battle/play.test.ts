/*
 * Plays whole reports without a screen and checks what stands, flies, sounds and is told at chosen
 * moments. The helper below builds a field from a report's text, starts its control and records
 * sounds, tips and end times with the clock's reading. Nothing moves until a test advances that
 * clock, so delays chosen at random can be tested by looking before and after their range. The
 * last test damages the sample at random and asks only that the play stays finite and ends.
 */
import { signal } from '@preact/signals';
import fc from 'fast-check';
import { beforeAll, describe, expect, it } from 'vitest';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { loadTables } from '@/rules/loadTablesFromDisk';
import type { Markup } from '@/rules/text';
import { ActionControl } from './ActionControl';
import { atlasesOf } from './art';
import { BattleField } from './BattleField';
import { createAction } from './parseActions';
import { parseReport } from './parseReport';
import { SoldierBar } from './SoldierBar';
import { SAMPLE_HEAD, sampleReport } from './sampleReport';
import { sceneOf } from './scene';

// The figures, skills and sounds are looked up in the game's tables, so these must be loaded
// before a field is built.
beforeAll(() => loadTables());

/**
 * The clip count is the same for every atlas; 0 acts as if no picture had been found.
 */
function play(text: string, clips = 15) {
  const heard: [number, string][] = [];
  const tips: [number, string][] = [];
  const strengths = signal({ attack: 0, defence: 0 });
  const field: BattleField = new BattleField(
    parseReport(text),
    { width: 1500, clipsIn: () => clips },
    {
      playerId: 1,
      strengths,
      sound: (name) => heard.push([field.clock.now, name]),
    },
  );
  // The list of shown tips is published anew whenever one comes or goes. This set lets each tip be
  // noted once, at the moment it first appears.
  const told = new Set<Markup>();
  field.tips.shown.subscribe((shown) => {
    for (const tip of shown.filter((each) => !told.has(each))) {
      told.add(tip);
      tips.push([field.clock.now, tip.source.replace(/<[^>]*>/g, '')]);
    }
  });
  const moments: { ended?: number; finished?: number } = {};
  // The moments stay absent until their callback runs, so a test can tell a play that never ended.
  const note = (name: keyof typeof moments) => () => Object.assign(moments, { [name]: field.clock.now });
  new ActionControl(field, { ended: note('ended'), finished: note('finished') }).play();
  // Takes a moment of the play, not a step. Call it with rising values, for an earlier one would
  // turn the clock back without undoing what has run.
  const until = (ms: number) => field.clock.advance(ms - field.clock.now);
  const unit = (id: number) => field.getSoldierById(id);
  const living = (id: number) => unit(id)?.figures.filter(({ man }) => !man.isDead).length;
  return { field, heard, tips, strengths, moments, until, unit, living };
}

describe('a hand-written report', () => {
  it('is read into its outcome, rewards and heroes', () => {
    const report = parseReport(sampleReport());
    expect(report).toMatchObject({ background: 'senlin1', weather: 1, terrain: 2, viewerIsAttack: true, win: true });
    expect(report.items).toMatchObject([
      { itemId: '1', count: 500 },
      { itemId: 'exp', count: 20 },
      { troopId: 3, count: 20 },
      { troopId: 4, count: 5 },
      { id: '12', value: 1 },
      { itemId: 'lugongshouce', count: 2 },
    ]);
    expect(report.heros).toMatchObject([
      { attack: true, playerid: 1, heroName: '关羽', num: 100, dead: 30, level: 12, kill: 90, exp: 45, iconId: 301 },
      { attack: true, playerid: 7, playerName: '盟友', dead: 0 },
      { attack: false, playerid: undefined, playerName: '山贼', troopId: 13 },
      { attack: false, battleId: 4 },
    ]);
    // The last line end may be missing without any change to the result.
    expect(parseReport(sampleReport().trimEnd())).toEqual(report);
  });

  // The second number is the viewer's side and the third the winner's, 1 being the attack. The
  // viewer wins where the two agree, so a defender wins with 0_0_0.
  it.each([
    ['0_1_0', false],
    ['0_0_0', true],
    ['0_0_1', false],
  ])('with the outcome %s is won: %s', (line, win) => {
    expect(parseReport(sampleReport([], SAMPLE_HEAD.with(2, line))).win).toBe(win);
  });

  it('plays with the right places, counts and times', () => {
    const { until, unit, living, strengths, moments, tips, field } = play(sampleReport());
    until(100);
    // Cells are 150 wide and places are their centres, so the first column lies at 75 and the
    // fifth at 675.
    expect([unit(1)?.at, unit(4)?.at]).toEqual([
      { x: 75, y: 525 },
      { x: 675, y: 75 },
    ]);
    // Both leaders start 130 outside the field, which is 1500 wide.
    expect([unit(1)?.heroMan.at.x, unit(3)?.heroMan.at.x]).toEqual([-130, 1630]);
    until(1500);
    expect(unit(1)?.at).toEqual({ x: 225, y: 525 });
    until(2000);
    expect(field.effects.floaters.value).toMatchObject([{ at: { x: 375, y: 525 }, loss: undefined }]);
    until(3100);
    expect([unit(1)?.heroMan.at.x, unit(3)?.heroMan.at.x]).toEqual([120, 1380]);
    // Unit 3 fell from 90 to 36, which is 40 percent and so not above that band: floor(0.6 * 7) +
    // 1 = 5 figures. Unit 1 has 70 of 100 left and keeps floor(0.8 * 7) + 1 = 6.
    expect([unit(3)?.num.value, living(3), living(1)]).toEqual([36, 5, 6]);
    expect(field.effects.floaters.value.map(({ loss }) => loss?.count)).toEqual([54, 30]);
    expect(strengths.value).toEqual({ attack: 150, defence: 76.5 });
    until(9000);
    expect([living(3), living(4), unit(3)?.shown.value, unit(3)?.heroMan.at.x]).toEqual([0, 0, false, 1630]);
    // The result follows the end of the fighting by three seconds.
    expect(moments).toEqual({ ended: 5000, finished: 8000 });
    // The second tip of each pair comes 500 ms after the first, the interval at which tips are let
    // out.
    expect(tips).toEqual([
      [100, '我方关羽队已经进入战场'],
      [600, '敌方张三队已经进入战场'],
      [5000, '敌方张三队已经退出战场'],
      [5500, '敌方李四队已经退出战场'],
    ]);
  });

  it('lands one blow for a melee unit, and one arrow for each archer', () => {
    const { until, field, heard } = play(sampleReport());
    const [shots, flashes] = [new Set<unknown>(), new Set<{ atlas: string }>()];
    // Shots and flashes vanish again, so the play is sampled in short steps; one long advance
    // would show only what is left at its end. The sets count an object once, however many samples
    // meet it.
    for (let ms = 0; ms < 4900; ms += 50) {
      until(ms);
      for (const shot of field.effects.shots) shots.add(shot);
      for (const flash of field.effects.flashes) flashes.add(flash);
    }
    // One for each of the six archers.
    expect(shots.size).toBe(6);
    expect([...flashes].filter(({ atlas }) => atlas.includes('/eff/'))).toMatchObject([
      { since: 2500, at: { x: 525, y: 525 } },
    ]);
    expect(heard).toContainEqual([2500, BattleInfo.getSkillHitSound(1)]);
  });
});

it.each([
  ['of one animation shoot once, at once', 1, 1],
  ['whose pictures are missing never shoot', 0, 0],
])('archers %s', (_, clips, shots) => {
  const { until, field, living } = play(sampleReport(), clips);
  until(2000);
  // Without clips the unit has no figures at all, so both numbers are 0.
  expect([field.effects.shots.size, living(2)]).toEqual([shots, 6 * shots]);
  until(4900);
  expect(field.effects.shots.size).toBe(0);
});

it('a unit that enters again keeps its losses, and a routed one stays away', () => {
  // At tick 2 unit 3 drops to 36 and unit 1 to nothing; at tick 3 both are told to enter the third
  // column. Unit 3 appears there, at 2 * 150 + 75 = 375, still with 36, while unit 1 stays where
  // it fell.
  const { until, unit, living } = play(sampleReport(['1:1_0,0|3_1,0', '2::::3_36|1_0', '3:1_2,0|3_2,0', '5::::3_35']));
  until(300);
  expect(unit(3)).toMatchObject({ num: { value: 36 }, at: { x: 375 } });
  expect([living(3), unit(1)?.at.x]).toEqual([5, 75]);
  until(500);
  expect([unit(3)?.num.value, living(3)]).toEqual([35, 5]);
});

it("writes a unit's quick losses one above another", () => {
  // Unit 1 loses men twice at tick 2 and again at tick 5, with a loss of unit 3 in between that
  // counts its own lines.
  const { until, field } = play(sampleReport(['1:1_0,0|3_1,0', '2::::1_90|3_80|1_70', '5::::1_60', '12::::1_50']));
  const lines = () => field.effects.floaters.value.map(({ loss }) => loss?.line);
  until(500);
  expect(lines()).toEqual([0, 0, 1, 2]);
  until(1200);
  // The three losses of tick 2 are gone by now. The one of tick 5 keeps its line, and the new one
  // starts at the bottom again.
  expect(lines()).toEqual([2, 0]);
});

it('loads an area effect, and plays it once at each of its cells', () => {
  const { until, field } = play(sampleReport([]));
  // Each target is a unit's id followed by its cell, so 5,0,0 means the cell 0,0. The second text
  // names an effect that adds nothing to the scene.
  const actions = ['1_1_火计_5,0,0-9,9,3-', '1_99_?_5,0,0-'].flatMap((text) => createAction('effect', text) ?? []);
  const atlas = 'pred/aeffect/fire';
  // The effect must be among the atlases to load as well as in the scene, as the two are worked
  // out separately.
  expect(atlasesOf({ ...field.report, groups: [{ time: 0, actions }] })).toContain(atlas);
  for (const action of actions) field.submit(action);
  expect(sceneOf(field)).toMatchObject([
    { atlas, at: { x: 75, y: 525 } },
    { atlas, at: { x: 1425, y: 75 } },
  ]);
  until(2000);
  expect(sceneOf(field)).toEqual([]);
});

it("a troop's bar counts reinforcements and losses, and is full again for a replay", () => {
  const bar = new SoldierBar(1, 100);
  bar.deadNum(30);
  bar.addMax(50);
  // 100 - 30 + 50 = 120 of a maximum raised to 150, to which the reset then fills the bar.
  expect([bar.num.value, bar.max.value]).toEqual([120, 150]);
  bar.reSet();
  expect(bar.num.value).toBe(150);
});

// A tick is 100 ms and no two groups share one. Three groups at tick 5 therefore go out at 500,
// 600 and 700, and a group marked 3 after one marked 10 goes out at 1100.
it.each([
  ['no groups end at the first tick', [], 100],
  ['groups of one time go out a tick apart', ['5', '5', '5'], 700],
  ['a late group follows its predecessor', ['10', '3'], 1100],
  ['a line without a time is dropped', ['', 'soon:1_0,0', '2'], 200],
  ['an absurd time is not waited for', ['1', '99999999999', '99999999999999999999999'], 300],
])('%s', (_, groups, ended) => {
  const { until, moments } = play(sampleReport(groups));
  until(10_000);
  expect(moments).toEqual({ ended, finished: ended + 3000 });
});

it('a damaged report plays as far as it can and reaches its result', () => {
  const whole = sampleReport();
  // The length itself is included, so that junk may also be put after the end.
  const place = fc.nat(whole.length);
  const junk = fc.constantFrom('', '_', '|', ':', ',', '!', '\r\n', '-', 'x', '0', '99999999999');
  const damage = fc.array(fc.tuple(place, fc.nat(6), junk), { maxLength: 12 });
  fc.assert(
    fc.property(damage, fc.option(place, { nil: undefined }), (edits, cut) => {
      // Each edit replaces up to six characters by a piece of junk, mostly separators, and works
      // on the outcome of the edits before it. The cut then shortens the text, or leaves it whole
      // when undefined.
      const text = edits.reduce((old, [at, length, put]) => old.slice(0, at) + put + old.slice(at + length), whole);
      const { until, moments, field } = play(text.slice(0, cut));
      // The stops fall in different phases of the sample's fight. The last is ten minutes in, by
      // which time any play must have finished, whatever times the damage produced.
      for (const ms of [100, 1500, 2900, 3500, 5200, 600_000]) {
        until(ms);
        // The sum is finite only if all three numbers are, so one check covers the place and the
        // cycles.
        expect(sceneOf(field).filter(({ at, cycles }) => !Number.isFinite(at.x + at.y + cycles))).toEqual([]);
      }
      expect(moments.finished).toBeDefined();
    }),
    { numRuns: 300 },
  );
});
