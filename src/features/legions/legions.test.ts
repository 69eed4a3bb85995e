import { act, fireEvent, screen } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { LegionManager } from '@/game/legions/LegionManager';
import { NationManager } from '@/game/nations/NationManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap, typeIn } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  LegionBean,
  LegionListResponse,
  LegionResponse,
  LegionShopBean,
  NationBean,
  NetConst,
  PlayerInfoBean,
} from '@/protocol';
import { DialogConst, DialogCtrl, openDialog, openView, PanelConst } from '@/ui';
import { LegionBrowser } from '@/widgets/legions/LegionBrowser';
import { screens } from './screens';

stageScreens(screens);

const logInAs = (lord: Partial<PlayerInfoBean>) =>
  logIn({ playerInfo: PlayerInfoBean.create({ playerId: 7, ...lord }) });

function listLegions(...legions: Partial<LegionBean>[]) {
  const reply = LegionListResponse.create({
    currPage: 1,
    maxPage: 1,
    legions: legions.map((legion) => LegionBean.create(legion)),
  });
  act(() => gameNet.emit(NetConst.Legion_getList_Reader, reply));
}

it('keeps the rows when a search finds nothing, and lets the next one out only after half a minute', () => {
  const getList = vi.spyOn(request, 'legion_getList').mockReturnValue();
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(Date.now);
  act(() => openView(PanelConst.LegionListView));
  listLegions({ name: '虎贲军' });
  typeIn('飞熊');
  tap('搜 索');
  listLegions();
  expect(shown('LegionListView')).toContain('虎贲军');
  expect(shown('Toasts')).toContain('没有找到这个军团');

  for (const wait of [30_000, 1]) {
    act(() => void vi.advanceTimersByTime(wait));
    LegionManager.instance.search(`等${wait}`);
  }
  expect(getList.mock.calls.map(([, name]) => name)).toEqual([undefined, '飞熊', '等1']);
});

it('sends no application to another city, and no founding that the lord cannot afford', () => {
  const sent = (['legion_apply', 'legion_create'] as const).map((name) => vi.spyOn(request, name).mockReturnValue());
  vi.spyOn(request, 'legion_getList').mockReturnValue();
  logInAs({ cityId: 3, level: 20 });
  act(() => openView(PanelConst.LegionListView));
  listLegions({ leaderCityId: 4 });
  tap('申 请');
  act(() => openDialog(DialogConst.CreaterLegionDialog));
  fireEvent.input(screen.getByPlaceholderText('输入3~8字军团名'), { target: { value: '虎贲军' } });
  tap('确 认');
  expect(shown('Toasts')).toMatch(/请迁移至军团城市重新申请.*白银不足/);
  for (const send of sent) expect(send).not.toHaveBeenCalled();
});

it('lets a king neither quit nor hand his legion over', () => {
  vi.spyOn(request, 'legion_members').mockReturnValue();
  vi.spyOn(NationManager.instance, 'getMyNationBean').mockReturnValue(NationBean.create({ playerId: 7 }));
  logInAs({ legionTitle: 7 });
  act(() => openView(PanelConst.LegionMemberView));
  act(() => DialogCtrl.instance.removeLoading());
  tap('退出军团');
  const bean = PlayerInfoBean.create({ playerId: 8 });
  act(() => openDialog(DialogConst.LegionMemberInfoDialog, { bean, currentPage: 1, titleBeans: [] }));
  tap('转让团长');
  expect(shown('Toasts')).toMatch(/君主不可退出军团.*君主不可转让军团长/);
  expect(shown('ConfirmDialog')).toBeUndefined();
});

it.each([
  ['a higher member limit', NetConst.Legion_addMemeberLimit_Reader],
  ['a donation', NetConst.Legion_donate_Reader],
])('shows the legion after %s, and keeps it when a reply is refused or brings none', (_, event) => {
  const tell = (reply: Partial<LegionResponse>) => act(() => gameNet.emit(event, LegionResponse.create(reply)));
  act(() => openView(PanelConst.SelfLegionInfoView));
  tell({ legion: LegionBean.create({ name: '虎贲军' }) });
  tell({ legion: LegionBean.create({ name: '飞熊军' }), ok: 0, errorMsg: '资金不足' });
  tell({});
  expect(shown('SelfLegionInfoView')).toContain('虎贲军');
  expect(shown('Toasts')).toContain('资金不足');
});

it('sells neither an unknown item nor one above the legion’s level', () => {
  const shopList = [{ itemId: 'nothing' }, { itemId: 'zhangu', lv: 3 }].map((good) => LegionShopBean.create(good));
  act(() => openView(PanelConst.LegionShopView, { bean: LegionBean.create({ level: 2, shopList }) }));
  expect(screen.getByRole('button', { name: '购 买' })).toHaveProperty('disabled', true);
  expect(shown('LegionShopView')).toMatch(/∞.*军团等级3开放/);
});

it("opens the city's legions at their top, and leaves them where they are when they are fetched again", () => {
  vi.spyOn(request, 'legion_getCityList').mockReturnValue();
  const browser = new LegionBrowser();
  browser.switchMode();
  const scrolled = [0, 1].map(() => {
    browser.receive(LegionListResponse.create({ currPage: 1, maxPage: 1, legions: [LegionBean.create({})] }));
    const { request: scroll } = browser.listProps.handle;
    const index = scroll.value?.index;
    scroll.value = undefined;
    return index;
  });
  expect(scrolled).toEqual([0, undefined]);
});
