/*
 * Drives the nation screens by feeding server replies into gameNet and reading the text that the
 * views then show. NationManager is a singleton that is started once, while a login precedes each
 * test. Several cases check that a refusal or a partial reply leaves what was known in place, and
 * others spy on request to count what is sent.
 */
import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { NationManager } from '@/game/nations/NationManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, type Payload, type ReplyName, request } from '@/net';
import {
  AllyListResponse,
  ChangeNationResponse,
  CreateNationBean,
  CreateNationResponse,
  LegionConstants,
  NationBean,
  NationInfoResponse,
  NationListResponse,
  NetConst,
  OK_DEFAULT,
  PlayerInfoBean,
  PlayerItem,
  SimpleCityBean,
  TitleBean,
  TitleInfoResponse,
} from '@/protocol';
import { type DataOf, ListHandle, openView, PanelConst, screens } from '@/ui';
import * as nationScreens from './screens';

const nations = NationManager.instance;
/**
 * A reply is refused when ok differs from OK_DEFAULT, so one above it will do. The message is what
 * the toasts are searched for.
 */
const REFUSED = { ok: OK_DEFAULT + 1, errorMsg: '朝会未开' };

stageScreens(nationScreens);
beforeAll(() => nations.init());
beforeEach(() => logIn());

/**
 * Plays the server's part. Wrapping the emit in act lets Preact finish rendering before the next
 * expectation reads the screen.
 */
const tell = <Event extends ReplyName>(event: Event, reply: Payload<Event>) => act(() => gameNet.emit(event, reply));
const tellOwnNation = () =>
  tell(
    NetConst.Nation_getNationInfoResponse_Reader,
    NationInfoResponse.create({ nation: NationBean.create({ nationId: 1, kingName: '刘备', capitalCityId: 2 }) }),
  );

it('opens the overview for those who asked for it, and leaves the offices open until they are known', () => {
  tellOwnNation();
  // The same reply comes twice: unasked it must open nothing, and after openNation() it opens the
  // view.
  expect(shown('NationView')).toBeUndefined();
  nations.openNation();
  tellOwnNation();
  // The lookahead demands that no 空位 follows the king's name, because posts count as vacant only
  // after a titles reply has arrived.
  expect(shown('NationView')).toMatch(/国 君刘备(?!.*空位)/);
  tell(NetConst.Title_titleInfo_Reader, TitleInfoResponse.create({ daChenXiangName: '诸葛亮' }));
  // Neither of these replies carries a king or a chancellor, so both names must survive them,
  // while the posts without a holder now read 空位.
  tell(NetConst.Nation_changeAnnounce_Reader, NationInfoResponse.create());
  tell(NetConst.Title_getSalary_Reader, TitleInfoResponse.create());
  expect(shown('NationView')).toMatch(/诸葛亮.*刘备.*空位/);
});

it('ends the chain of requests at a refusal', () => {
  const applying = vi.spyOn(request, 'nation_getApplyAllyList');
  nations.openNationList();
  tell(NetConst.Nation_getAllyList_Reader, AllyListResponse.create());
  // The refusal hits the second reply of the chain, so the third request, for the applications,
  // must not go out.
  tell(NetConst.Nation_getCanAllyList_Reader, NationListResponse.create(REFUSED));
  expect(applying).not.toHaveBeenCalled();
  expect(shown('Toasts')).toContain('朝会未开');
});

it.each([
  ['granting an alliance', NetConst.Nation_pastApply_Reader, () => nations.getQuestBeanList()],
  ['ending an alliance', NetConst.Nation_relieveAlly_Reader, () => nations.getAllyBeanList()],
])('%s replaces its list, which a refusal leaves alone', (_, event, list) => {
  // The first reply fills the list and the refusal that follows has no beans, so a manager that
  // stored it blindly would lose nation 3.
  const nationBeans = [NationBean.create({ nationId: 3 })];
  tell(event, AllyListResponse.create({ nationBeans }));
  tell(event, AllyListResponse.create(REFUSED));
  expect(list()).toEqual(nationBeans);
});

it('shows the civil ladder and its posts when they arrive, and keeps them when a later reply has none', () => {
  // The index serves as titleId: 小吏 is 0, 县令 is 1 and 太守 is 2. They are sent below in the order 2,
  // 0, 1, so the expected text also proves the sorting.
  const [page, clerk, minister] = ['小吏', '县令', '太守'].map((name, titleId) => TitleBean.create({ name, titleId }));
  const titles = { nextTitles: [minister, page, clerk], currTitle: page, daChenXiangName: '诸葛亮' };
  act(() => openView(PanelConst.NationCivilView));
  tell(NetConst.Title_titleInfo_Reader, TitleInfoResponse.create(titles));
  expect(shown('NationCivilView')).toMatch(/诸葛亮.*小吏当 前县令未达成太守未达成/);
  // Only currTitle arrives here. The ladder and the chancellor must come from the earlier reply,
  // while 小吏 turns from current to past.
  tell(NetConst.Title_upgrade_Reader, TitleInfoResponse.create({ currTitle: clerk }));
  expect(shown('NationCivilView')).toMatch(/诸葛亮.*小吏已历任县令当 前太守未达成/);
});

it('does not bring him back to his own title when fresh titles arrive', () => {
  const titles = TitleInfoResponse.create({ nextTitles: [TitleBean.create({ titleId: 1 })] });
  tell(NetConst.Title_titleInfo_Reader, titles);
  act(() => openView(PanelConst.NationCivilView));
  // Spied on after the view has opened, so that only a scroll caused by the second reply would
  // count.
  const scroll = vi.spyOn(ListHandle.prototype, 'scrollTo');
  tell(NetConst.Title_titleInfo_Reader, titles);
  expect(scroll).not.toHaveBeenCalled();
});

it('shows the capitals as on opening when the reply to a founding has none', () => {
  const allNation = [0, 1].map((nationId) => NationBean.create({ nationId, capitalCityId: 11 }));
  const myCapitalCitys = [SimpleCityBean.create({ id: 11 })];
  const myCreateNation = CreateNationBean.create();
  // Being the leader of a legion that holds city 11 removes the first two obstacles that
  // foundingObstacle looks for.
  logIn({
    playerInfo: PlayerInfoBean.create({ legionTitle: LegionConstants.TITLE_LEADER }),
    playerItems: [PlayerItem.create({ itemId: 'yuxi', count: 1 })],
  });
  nations.openFounding();
  tell(NetConst.Nation_createPage_Reader, CreateNationResponse.create({ allNation, myCapitalCitys }));
  // Stands in for the dialog by running its confirm callback at once, so the tap leads straight to
  // the founding.
  vi.spyOn(screens, 'open').mockImplementation((_, data) => (data as DataOf<'SpDialog'>).fun?.());
  tap('开启建国');
  // This reply has no myCapitalCitys, yet 已占领 must still show beside the new invasion time.
  tell(NetConst.Nation_create_Reader, CreateNationResponse.create({ myCreateNation }));
  expect(shown('NationCreateView')).toMatch(/已占领.*下次入侵时间/);
});

it.each([
  ['nothing', 0, 1],
  ['an item that he lacks', 1, 0],
])('a change of nation that costs %s', (_, count, requests) => {
  const change = vi.spyOn(request, 'nation_change');
  // A count of 0 makes the change free, so one request goes out. A count of 1 asks for an item the
  // player does not have, so none does and a toast names it.
  const price = ChangeNationResponse.create({ changeNeedItems: [PlayerItem.create({ itemId: 'yuxi', count })] });
  act(() =>
    openView(PanelConst.NationUnionView, { price, nations: [NationBean.create({ nationId: 2, name: '魏国' })] }),
  );
  fireEvent.click(screen.getByText('魏国'));
  tap(/确/);
  expect(change).toHaveBeenCalledTimes(requests);
  expect(shown('Toasts')?.includes('玉玺')).toBe(requests === 0);
});
