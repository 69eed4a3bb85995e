import { act, fireEvent } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FormationManager } from '@/game/formations/FormationManager';
import { logIn, testFief } from '@/game/testing';
import { shown, stageScreens } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { DeHeroBean, DeHeroListBean, DeHeroListResponse, HeroBean, NetConst } from '@/protocol';
import { anchors, openView, PanelConst } from '@/ui';
import { screens } from './screens';

stageScreens(screens);
beforeAll(() => FormationManager.instance.init());

const atHome = HeroBean.create({ id: 1, name: '赵云', fiefId: 1 });
const abroad = HeroBean.create({ id: 2, name: '马超', fiefId: 2, troopId: 1, currTroop: 9 });

const slot = (row: number) => anchors.element('FormationView/slot', row) as HTMLElement;

beforeEach(() => {
  logIn({ fiefs: [testFief({ heros: [atHome] }), testFief({ heros: [abroad] }, 2)] });
  vi.spyOn(request, 'hero_getDeCommInfo').mockReturnValue();
  const heros = [atHome, abroad].map(({ id }, index) => DeHeroBean.create({ id, col: index + 1 }));
  const list = [DeHeroListBean.create({ col: 1, heros })];
  gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ colMax: 3, list }));
});

it('a hero in another fief keeps his slot, and changes places with one who is dropped on it', () => {
  const place = vi.spyOn(request, 'hero_deCommission').mockReturnValue();
  act(() => void openView(PanelConst.FormationView));
  expect([1, 2].map((row) => slot(row).textContent)).toEqual([
    expect.stringContaining('马超'),
    expect.stringContaining('空'),
  ]);
  document.elementFromPoint = () => slot(1);
  fireEvent.pointerDown(slot(0));
  vi.advanceTimersByTime(1000);
  fireEvent.pointerUp(slot(1));
  expect(place.mock.calls).toEqual([
    [1, 1, 2],
    [1, 2, 1],
  ]);
});

it('says that a hero leads no troops', () => {
  act(() => void openView(PanelConst.FormationView));
  act(() => void openView(PanelConst.HeroTroopView, { bean: atHome }));
  expect(slot(0).textContent).toContain('未配兵0/');
  expect(shown('HeroTroopView')).toContain('【未配兵】');
});
