import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { EquipManager } from '@/game/equipment/EquipManager';
import { showGetDialog } from '@/game/items/showGetDialog';
import { MallItemManager } from '@/game/mall/MallItemManager';
import { Player } from '@/game/player/Player';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import { Scope } from '@/platform/Scope';
import {
  DepartEquipBean,
  DepartItemBean,
  EquipChangeResponse,
  EquipUpdate,
  EquipUpgradeInfoResponse,
  GeneralConstants,
  HeroBean,
  NetConst,
  OpenChestResponse,
  PlayerEquipBean,
  PlayerItem,
  ResourceBean,
} from '@/protocol';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import { Flourish } from './Flourish';
import { decomposeQuestion } from './salvage';
import * as screens from './screens';
import { mayStrengthen, strengthCosts } from './strengthening';

vi.mock('@/game/items/showGetDialog');
stageScreens(screens);

const piece = (values: Partial<PlayerEquipBean>) =>
  PlayerEquipBean.create({ id: 1, equipId: 'equip1', flagLv: 20, copper: 100, gold: 8, itemCount: 2, ...values });

it.each([
  [{ level: 20, quality: 6 }, ['1#stone', '6#jade'], '4×8 jade×0'],
  [{ level: 19, quality: 6 }, ['1#stone', '6#jade'], '1×100 jade×2'],
  [{ level: 20, quality: 5 }, ['1#stone', '6#jade'], '1×100 stone×2'],
  [{ quality: 0 }, ['1#stone'], '1×100 qianghuashi×2'],
  [{ quality: 3 }, [], '1×100 qianghuashi×2'],
])('prices %o under the stones %j', (values, qualityToStrengthItem, price) => {
  logIn({ appointQuality: 6, qualityToStrengthItem });
  const costs = strengthCosts(piece(values)).map(({ id, count }) => `${id}×${count}`);
  expect(costs.join(' ')).toBe(price);
});

it.each([
  [999, 19, true, '装备已达到最大等级，不能再强化了。'],
  [999, 19, false, '铜币'],
  [1000, 19, false, '强化石'],
  [1000, 20, false, undefined],
])('checks ten attempts with %i copper, %i stones and maxLevel %s', (copper, count, maxLevel, obstacle) => {
  const showMsg = vi.spyOn(DialogCtrl.instance, 'showMsg');
  const prompt = vi.mocked(showGetDialog).mockClear();
  logIn({
    resource: ResourceBean.create({ copper }),
    playerItems: [PlayerItem.create({ itemId: 'qianghuashi', count })],
  });
  expect(mayStrengthen(piece({ maxLevel }), 10)).toBe(obstacle === undefined);
  expect(prompt.mock.lastCall?.[0].name ?? showMsg.mock.lastCall?.[0]).toBe(obstacle);
});

it('asks before decomposing with the yield that the tables know', () => {
  const items = ['qianghuashi', 'unheard-of'].map((item) => DepartItemBean.create({ item, itemMin: 1, itemMax: 3 }));
  expect(decomposeQuestion(DepartEquipBean.create({ copper: 500, qiangHuaShi: 9, items }))).toBe(
    '本次分解可获得铜币500 强化石1-3个 ，是否分解?',
  );
});

it('drops what is left of a series of flourishes when another begins', () => {
  const flourish = new Flourish(new Scope(), 'strengthen');
  const play = vi.spyOn(flourish, 'play');
  flourish.repeat(11);
  vi.advanceTimersByTime(250);
  flourish.repeat(3);
  vi.advanceTimersByTime(5000);
  expect(play).toHaveBeenCalledTimes(5);
  expect(flourish.render()).toEqual([]);
});

function openSmithy(tab: string, isOpen: boolean) {
  act(() => void openView(PanelConst.EquipHandleView));
  vi.spyOn(Player.instance, 'IsFunctionalOpenOfid').mockReturnValue(isOpen);
  fireEvent.click(screen.getByRole('tab', { name: tab }));
}

it('stays on its tab when a locked one is tapped', () => {
  logIn();
  openSmithy('分 解', false);
  expect(screen.getByRole('tab', { name: '锻 造' }).getAttribute('aria-selected')).toBe('true');
});

it.each([
  [0, 1],
  [3, 0],
])('melts a piece of level %i down without a question: %i', (level, orders) => {
  const send = vi.spyOn(request, 'mall_exchangeMallItem');
  MallItemManager.instance.init();
  const playerItems = [PlayerItem.create({ itemId: 'jingtiekuang', count: 99 })];
  logIn({
    resource: ResourceBean.create({ copper: 99_999 }),
    playerItems,
    equips: [piece({ id: 2 }), piece({ level })],
  });
  openSmithy('锻 造', true);
  fireEvent.click(screen.getAllByRole('row')[5] ?? document);
  tap('锻 造');
  expect(send).toHaveBeenCalledTimes(orders);
  if (orders === 0) tap('确 定');
  expect(send).toHaveBeenCalledExactlyOnceWith(6, 1);
});

it('takes away the piece that each answer is about, and goes on with the chosen one', () => {
  const send = vi.spyOn(request, 'equip_depart');
  logIn({ equips: [1, 2, 3, 4].map((id) => piece({ id })) });
  openSmithy('分 解', true);
  const choose = (row: number) => fireEvent.click(screen.getAllByRole('row')[row] ?? document);
  const decompose = () => {
    tap('分 解');
    tap('确 定');
    endWait();
  };
  decompose();
  choose(2);
  decompose();
  choose(1);
  for (const ok of [1, 0]) act(() => gameNet.emit(NetConst.Equip_depart_Reader, OpenChestResponse.create({ ok })));
  expect(EquipManager.instance.getAllEquips().map(({ id }) => id)).toEqual([2, 3, 4]);
  decompose();
  expect(send.mock.calls).toEqual([[1], [3], [2]]);
  act(() => gameNet.emit(NetConst.Equip_departAll_Reader, OpenChestResponse.create()));
  expect(EquipManager.instance.getAllEquips()).toEqual([]);
});

it.each([
  ['before', 5, 3],
  ['after', 5, 3],
  ['before', 2, 0],
])('celebrates what ten attempts achieved: news %s the answer of level %i are %i more', (order, level, successes) => {
  logIn({ resource: ResourceBean.create({ copper: 1000 }), equips: [piece({ itemCount: 0, level: 2 })] });
  openSmithy('强 化', true);
  tap('强化十次');
  const push = { playerEquip: piece({ level }), updateType: GeneralConstants.UPDATE_CHANGE_TYPE };
  const news = [
    () => gameNet.emit(NetConst.EquipUpdate, EquipUpdate.create(push)),
    () => gameNet.emit(NetConst.Equip_upgradeTenTimes_Reader, EquipUpgradeInfoResponse.create()),
  ];
  for (const tell of order === 'before' ? news : news.reverse()) act(tell);
  act(() => void vi.advanceTimersByTime(1050));
  expect(screen.queryAllByText('强化成功')).toHaveLength(successes);
});

it.each([
  ['强 化', NetConst.Equip_upgrade_Reader, '强化成功', 0, 1],
  ['强 化', NetConst.Equip_upgrade_Reader, '强化成功', 1, 0],
  ['进 阶', NetConst.Equip_change_Reader, '进阶成功', 0, 1],
  ['进 阶', NetConst.Equip_change_Reader, '进阶成功', 1, 0],
] as const)('%s, answered late (%s), reads %s over row %i: %i', (work, reply, words, row, plays) => {
  const playerItems = [PlayerItem.create({ itemId: 'jinjiebaoshi', count: 999 })];
  logIn({ playerItems, equips: [1, 2].map((id) => piece({ id, equipId: 'equip41', copper: 0, itemCount: 0 })) });
  openSmithy(work, true);
  tap(work);
  endWait();
  fireEvent.click(screen.getAllByRole('row')[row] ?? document);
  act(() => gameNet.emit(reply, EquipChangeResponse.create({ success: true })));
  expect(screen.queryAllByText(words)).toHaveLength(plays);
});

it('sends nothing for a worn piece that has reached the end of its line', () => {
  const send = vi.spyOn(request, 'equip_change');
  const showMsg = vi.spyOn(DialogCtrl.instance, 'showMsg');
  const equip = piece({ equipId: 'equip41', heroId: 7 });
  logIn({ equips: [equip] });
  act(() => void openView(PanelConst.EquipAdvanceView, { hero: HeroBean.create({ id: 7 }), equip, part: 1 }));
  const playerEquip = piece({ equipId: 'equip46', heroId: 7 });
  const updateType = GeneralConstants.UPDATE_CHANGE_TYPE;
  act(() => gameNet.emit(NetConst.EquipUpdate, EquipUpdate.create({ playerEquip, updateType })));
  expect(shown('EquipAdvanceView')).toContain('当前进阶成功率0%');
  tap('进 阶');
  expect(showMsg).toHaveBeenCalledWith('装备无法进阶');
  expect(send).not.toHaveBeenCalled();
});
