/*
 * Runs the formation and troop screens against a logged-in player with two fiefs, and checks the
 * requests that leave. Before each test the formation view is opened and the server's answer is
 * emitted by hand, which puts hero 1 in slot 0 and hero 2 in slot 1. Slots count from 0 on the
 * screen, while positions in the messages count from 1.
 */
import { act, fireEvent } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FormationManager } from '@/game/formations/FormationManager';
import { logIn, testFief } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  CommonResponse,
  DeHeroBean,
  DeHeroListBean,
  DeHeroListResponse,
  HeroBean,
  NetConst,
  PlayerTroop,
} from '@/protocol';
import { anchors, openView, PanelConst } from '@/ui';
import * as screens from './screens';

stageScreens(screens);
beforeAll(() => FormationManager.instance.init());

const hero = (id: number, name: string, fiefId: number, currTroop: number) =>
  HeroBean.create({ id, name, fiefId, currTroop, troopId: 1, jobTroop: 1, quality: 1, level: 30 });
const [atHome, abroad] = [hero(1, '赵云', 1, 5), hero(2, '马超', 2, 9)];

const slot = (row: number) => anchors.element('FormationView/slot', row) as HTMLElement;

/** The first formation, as the server tells it. */
function tell(...heroIds: number[]) {
  const heros = heroIds.map((id, index) => DeHeroBean.create({ id, col: index + 1 }));
  const list = [DeHeroListBean.create({ col: 1, heros })];
  act(() => gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ colMax: 3, list })));
}

/**
 * Plays a whole drag between two slots, including the click that a browser sends to the source
 * after the release.
 */
function drag(source: number, target: number) {
  document.elementFromPoint = () => slot(target);
  fireEvent.pointerDown(slot(source));
  // A full second is the shortest hold that starts a drag; 999 ms would still be a tap.
  vi.advanceTimersByTime(1000);
  fireEvent.pointerUp(slot(target));
  fireEvent.click(slot(source));
}

beforeEach(() => {
  const playerTroops = [PlayerTroop.create({ troopId: 1, count: 300 })];
  logIn({ fiefs: [testFief({ heros: [atHome], playerTroops }), testFief({ heros: [abroad] }, 2)] });
  act(() => void openView(PanelConst.FormationView));
  tell(1, 2);
});

it('a hero in another fief keeps his slot, and changes places with one who is dropped on it', () => {
  const place = vi.spyOn(request, 'hero_deCommission');
  expect([1, 2].map((row) => slot(row).textContent)).toEqual([
    expect.stringContaining('马超'),
    expect.stringContaining('空'),
  ]);
  drag(0, 1);
  // Both calls concern formation 1: hero 1 goes to position 2, and hero 2 to position 1.
  expect(place.mock.calls).toEqual([
    [1, 1, 2],
    [1, 2, 1],
  ]);
});

it('dismisses the hero whose button was tapped, though another stands in his place by then', () => {
  const vacate = vi.spyOn(request, 'hero_unDeCommission');
  const relieve = vi.spyOn(request, 'hero_relieveTroop');
  fireEvent.click(slot(0));
  // The heroes change places while the menu for hero 1 is open.
  tell(2, 1);
  tap('免职');
  // Hero 1 now stands at position 2, so that position is vacated, and he is the one in fief 1 who
  // loses his troops.
  expect([vacate.mock.calls, relieve.mock.calls]).toEqual([[[1, 2]], [[1, 1]]]);
});

it('keeps the troops that are being chosen when the answer about the last hero comes', () => {
  const setTroop = vi.spyOn(request, 'hero_setTroop');
  const choose = () => {
    act(() => void openView(PanelConst.HeroTroopView, { bean: atHome }));
    fireEvent.click(anchors.element('HeroTroopView/list')?.querySelector('[role=row]') as Element);
  };
  choose();
  tap('确 定');
  endWait();
  choose();
  act(() => gameNet.emit(NetConst.Hero_setTroop_Reader, CommonResponse.create()));
  tap('确 定');
  // Each 305 is the 300 idle troops plus the 5 that the hero leads. Had the late answer reset the
  // second choice, its count would have gone back to 5.
  expect(setTroop.mock.calls).toEqual([
    [1, 1, 1, 305],
    [1, 1, 1, 305],
  ]);
});

it('says that a hero leads no troops', () => {
  act(() => void openView(PanelConst.HeroTroopView, { bean: HeroBean.create() }));
  expect(shown('HeroTroopView')).toContain('【未配兵】');
});
