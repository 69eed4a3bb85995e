/*
 * Drives the legion screens as a player would: the cases open views and dialogs, tap buttons by
 * their captions and play the server by emitting replies on gameNet, then read the text shown or
 * the requests spied on. LegionManager is initialised once for all cases, while the login is
 * repeated before each. The order of taps and replies within a case is often the very thing under
 * test.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { LegionManager } from '@/game/legions/LegionManager';
import { NationManager } from '@/game/nations/NationManager';
import { TimeManager } from '@/game/TimeManager';
import { logIn } from '@/game/testing';
import { endWait, shown, stageScreens, tap, typeIn } from '@/game/testScreens';
import { gameNet, type Payload, type ReplyName, request } from '@/net';
import {
  CommonResponse,
  LegionBean,
  LegionListResponse,
  LegionMembersResponse,
  LegionResponse,
  LegionShopBean,
  NationBean,
  NetConst,
  PlayerInfoBean,
} from '@/protocol';
import { closeView, DialogConst, DialogCtrl, openDialog, openView, PanelConst } from '@/ui';
import { LegionBrowser } from '@/widgets/legions/LegionBrowser';
import * as screens from './screens';

/**
 * Spread into a reply to make it a refusal, whatever else the reply carries.
 */
const REFUSED = { ok: 0, errorMsg: '资金不足' };
const NONE = '本国暂无军团';

stageScreens(screens);
beforeAll(() => LegionManager.instance.init());
beforeEach(() => logIn());

/**
 * Emitting inside act lets the screens finish rendering, so a case can check them on the next
 * line.
 */
const tell = <Event extends ReplyName>(event: Event, reply: Payload<Event>) => act(() => gameNet.emit(event, reply));

/**
 * The lord is player 7 unless a case says otherwise; the king's case relies on that number.
 */
const logInAs = (lord: Partial<PlayerInfoBean>) =>
  logIn({ playerInfo: PlayerInfoBean.create({ playerId: 7, ...lord }) });

const listLegions = (...legions: Partial<LegionBean>[]) =>
  tell(
    NetConst.Legion_getList_Reader,
    LegionListResponse.create({ currPage: 1, maxPage: 1, legions: legions.map((legion) => LegionBean.create(legion)) }),
  );

function listMembers(...names: string[]) {
  // The ids count up from 1, so with a short list none of the members is the lord himself, whose
  // own card would offer no rights. No login time is set, which is why the rows read 离线.
  const members = names.map((playerName, index) => PlayerInfoBean.create({ playerId: index + 1, playerName }));
  tell(NetConst.Legion_members_Reader, LegionMembersResponse.create({ currPage: 1, maxPage: 1, members }));
}

it('keeps the rows when a search finds nothing, and lets the next one out only after half a minute', () => {
  const getList = vi.spyOn(request, 'legion_getList');
  const search = (name: string) => {
    typeIn(name);
    tap('搜 索');
  };
  // Ties the game's clock to Date.now, so that advancing the fake timers moves it as well.
  vi.spyOn(TimeManager.instance, 'currentTimeMills').mockImplementation(Date.now);
  act(() => openView(PanelConst.LegionListView));
  listLegions({ name: '虎贲军' });
  search('飞熊');
  // The empty answer to the search must leave the earlier row standing and only raise a toast.
  listLegions();
  expect(shown('LegionListView')).toContain('虎贲军');
  expect(shown('Toasts')).toContain('没有找到这个军团');

  // The first wait ends at exactly 30,000 ms, when a search is still held back; one millisecond
  // more lets the next out. So '等30000' is never sent and '等1' is.
  for (const wait of [30_000, 1]) {
    act(() => void vi.advanceTimersByTime(wait));
    search(`等${wait}`);
  }
  // The first call comes from opening the view and carries no name.
  expect(getList.mock.calls.map(([, name]) => name)).toEqual([undefined, '飞熊', '等1']);
});

it.each([
  ['a refusal', { ...REFUSED }, false],
  ['an empty list', {}, true],
])('calls the nation without legions only when it is known: after %s', (_, reply, expected) => {
  act(() => openView(PanelConst.LegionListView));
  // Before any reply the list is unknown, which must not be shown as a nation without legions.
  expect(shown('LegionListView')).not.toContain(NONE);
  tell(NetConst.Legion_getList_Reader, LegionListResponse.create(reply));
  expect(shown('LegionListView')?.includes(NONE)).toBe(expected);
});

it('sends no application to another city, and no founding that the lord cannot afford', () => {
  const sent = (['legion_apply', 'legion_create'] as const).map((name) => vi.spyOn(request, name));
  logInAs({ cityId: 3, level: 20 });
  act(() => openView(PanelConst.LegionListView));
  // The leader's city is 4 and the lord's 3, so the application must stop at a toast.
  listLegions({ leaderCityId: 4 });
  tap('申 请');
  act(() => openDialog(DialogConst.CreaterLegionDialog));
  fireEvent.input(screen.getByPlaceholderText('输入3~8字军团名'), { target: { value: '虎贲军' } });
  tap('确 认');
  // One pattern covers both toasts, in the order of the two attempts.
  expect(shown('Toasts')).toMatch(/请迁移至军团城市重新申请.*白银不足/);
  for (const send of sent) expect(send).not.toHaveBeenCalled();
});

it('can apply again where an application was refused, but not where it waits', () => {
  logInAs({ cityId: 3 });
  act(() => openView(PanelConst.LegionListView));
  listLegions({ leaderCityId: 3, name: '虎贲军' });
  // The refusal has to come first: it leaves the button enabled for the second tap, whereas an
  // accepted application would disable it.
  const isBarred = [REFUSED, {}].map((reply) => {
    tap('申 请');
    tell(NetConst.Legion_apply_Reader, CommonResponse.create(reply));
    return screen.getByRole<HTMLButtonElement>('button', { name: '申 请' }).disabled;
  });
  expect(isBarred).toEqual([false, true]);
});

it('lets a king neither quit nor hand his legion over', () => {
  // The nation's playerId equals the lord's 7, which is all that isKing compares.
  vi.spyOn(NationManager.instance, 'getMyNationBean').mockReturnValue(NationBean.create({ playerId: 7 }));
  logInAs({ legionTitle: 7 });
  act(() => openView(PanelConst.LegionMemberView));
  endWait();
  tap('退出军团');
  // Another player's card is needed here: on his own, the leader would not be offered the
  // transfer.
  const bean = PlayerInfoBean.create({ playerId: 8 });
  act(() => openDialog(DialogConst.LegionMemberInfoDialog, { bean, currentPage: 1, titleBeans: [] }));
  tap('转让团长');
  expect(shown('Toasts')).toMatch(/君主不可退出军团.*君主不可转让军团长/);
  // Both refusals must come before any question is asked.
  expect(shown('ConfirmDialog')).toBeUndefined();
});

it('names the member who was removed, and tells of leaving the legion, whatever is open by then', () => {
  // Rank 6 may manage members but is not the leader, so the removal is offered and leaving uses a
  // member's texts.
  logInAs({ legionTitle: 6, legionName: '虎贲军' });
  act(() => openView(PanelConst.SelfLegionInfoView));
  act(() => openView(PanelConst.LegionMemberView));
  listMembers('甲', '乙');
  expect(shown('LegionMemberView')).toContain('离线');
  fireEvent.click(screen.getByText('甲'));
  tap('移除军团');
  tap('确 定');
  // Another member's card is opened before the reply arrives, so the toast must take its name from
  // the removal that was sent and not from the card now open.
  fireEvent.click(screen.getByText('乙'));
  tell(NetConst.Legion_kick_Reader, LegionMembersResponse.create());
  expect(shown('Toasts')).toContain('已经成功将甲请出军团');

  tap('退出军团');
  tap('确 定');
  // The view that sent the request is closed before the answer. The farewell must still appear,
  // and the legion's home must still close.
  act(() => closeView(PanelConst.LegionMemberView));
  tell(NetConst.Legion_quit_Reader, CommonResponse.create());
  expect(shown('Toasts')).toContain('你已经成功退出虎贲军');
  expect(shown('SelfLegionInfoView')).toBeUndefined();
});

it.each([
  ['a new name', NetConst.Legion_changeName_Reader],
  ['a purchase', NetConst.Legion_buy_Reader],
  ['a higher member limit', NetConst.Legion_addMemeberLimit_Reader],
  ['a donation', NetConst.Legion_donate_Reader],
])('shows the legion after %s, and keeps it when a reply is refused or brings none', (_, event) => {
  act(() => openView(PanelConst.SelfLegionInfoView));
  tell(event, LegionResponse.create({ legion: LegionBean.create({ name: '虎贲军' }) }));
  // This refused reply carries another legion, and the next one succeeds but carries none. Neither
  // may displace the name told first.
  tell(event, LegionResponse.create({ legion: LegionBean.create({ name: '飞熊军' }), ...REFUSED }));
  tell(event, LegionResponse.create());
  expect(shown('SelfLegionInfoView')).toContain('虎贲军');
});

it('sells neither an unknown item nor one above the legion’s level', () => {
  // The first good has no lv, so it is open at level 2, but its item is unknown. The second needs
  // level 3 and draws no button at all, so the query by role finds exactly one.
  const shopList = [{ itemId: 'nothing' }, { itemId: 'zhangu', lv: 3 }].map((good) => LegionShopBean.create(good));
  tell(NetConst.Legion_myLegion_Reader, LegionResponse.create({ legion: LegionBean.create({ level: 2, shopList }) }));
  act(() => openView(PanelConst.LegionShopView));
  expect(screen.getByRole('button', { name: '购 买' })).toHaveProperty('disabled', true);
  expect(shown('LegionShopView')).toMatch(/∞.*军团等级3开放/);
});

it('calls goods sold out only when they still are: the shop may have been open since yesterday', () => {
  const tellBought = (count: number) => {
    // With a countMax of 1, a count of 1 is sold out and a count of 0 leaves one to buy.
    const shopList = [LegionShopBean.create({ itemId: 'zhangu', count, countMax: 1 })];
    tell(NetConst.Legion_myLegion_Reader, LegionResponse.create({ legion: LegionBean.create({ shopList }) }));
  };
  tellBought(1);
  act(() => openView(PanelConst.LegionShopView));
  // Stands for the answer to the request that opening the shop sends, so that the replies below
  // belong to the taps.
  tellBought(1);
  // Both taps fall on a good shown as sold out. The first answer confirms it and raises the toast;
  // the second brings new stock, so no toast may follow.
  const toasts = [1, 0].map((bought) => {
    // Spying again on the same method gives back the existing spy with its calls, so they are
    // cleared before each tap.
    const toast = vi.spyOn(DialogCtrl.instance, 'showMsg').mockClear();
    tap('购 买');
    tellBought(bought);
    return toast.mock.lastCall?.[0];
  });
  expect(toasts).toEqual(['商品已售罄', undefined]);
});

it("opens the city's legions at their top, and leaves them where they are when they are fetched again", () => {
  const browser = new LegionBrowser();
  const { request: scroll } = browser.listProps.handle;
  const row = () => scroll.value?.index;
  const scrolled = [() => browser.switchMode(), () => browser.load()].map((ask) => {
    // Cleared before each step, so an undefined afterwards proves that the step itself asked for
    // no scrolling.
    scroll.value = undefined;
    ask();
    tell(NetConst.Legion_getCityList_Reader, LegionListResponse.create({ legions: [LegionBean.create()] }));
    return row();
  });
  // Switching the mode scrolls to row 0; loading the same list again asks for no scrolling.
  expect(scrolled).toEqual([0, undefined]);
});
