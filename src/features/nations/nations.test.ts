import { act, fireEvent, screen } from '@testing-library/preact';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { NationManager } from '@/game/nations/NationManager';
import { logIn } from '@/game/testing';
import { shown, stageScreens, tap } from '@/game/testScreens';
import { gameNet, request } from '@/net';
import {
  AllyListResponse,
  ChangeNationResponse,
  CommonResponse,
  CreateNationBean,
  CreateNationResponse,
  NationBean,
  NationInfoResponse,
  NationListResponse,
  NetConst,
  OK_DEFAULT,
  PlayerItem,
  SimpleCityBean,
  TitleBean,
  TitleInfoResponse,
} from '@/protocol';
import { openView, PanelConst } from '@/ui';
import { screens } from './screens';

const nations = NationManager.instance;
const REFUSED = { ok: OK_DEFAULT + 1, errorMsg: '朝会未开' };

stageScreens(screens);
beforeAll(() => nations.init());
beforeEach(() => logIn());

const tellOwnNation = (header = {}) =>
  act(() => {
    const nation = NationBean.create({ nationId: 1, kingName: '刘备', capitalCityId: 2 });
    gameNet.emit(NetConst.Nation_getNationInfoResponse_Reader, NationInfoResponse.create({ nation, ...header }));
  });

it.each([
  ['succeeds', {}],
  ['is refused', REFUSED],
])('opens the overview again after a silent refresh that %s', (_, header) => {
  nations.isOpenNation = false;
  tellOwnNation(header);
  expect(shown('NationView')).toBeUndefined();
  tellOwnNation();
  expect(shown('NationView')).toMatch(/空位.*刘备.*空位/);
});

it('opens the overview after a login, though a silent refresh was never answered', () => {
  nations.isOpenNation = false;
  logIn();
  tellOwnNation();
  expect(shown('NationView')).toContain('刘备');
});

it('ends the chain of requests at a refusal', () => {
  const canAlly = vi.spyOn(request, 'nation_getCanAllyList').mockReturnValue();
  const applying = vi.spyOn(request, 'nation_getApplyAllyList').mockReturnValue();
  act(() => gameNet.emit(NetConst.Nation_getAllyList_Reader, AllyListResponse.create()));
  act(() => gameNet.emit(NetConst.Nation_getCanAllyList_Reader, NationListResponse.create(REFUSED)));
  expect(canAlly).toHaveBeenCalledOnce();
  expect(applying).not.toHaveBeenCalled();
  expect(shown('Toasts')).toContain('朝会未开');
});

it.each([
  ['granting an alliance', NetConst.Nation_pastApply_Reader, () => nations.getQuestBeanList()],
  ['ending an alliance', NetConst.Nation_relieveAlly_Reader, () => nations.getAllyBeanList()],
])('%s replaces its list, which a refusal leaves alone', (_, event, list) => {
  const nationBeans = [NationBean.create({ nationId: Number(event) })];
  act(() => gameNet.emit(event, AllyListResponse.create({ nationBeans })));
  act(() => gameNet.emit(event, AllyListResponse.create(REFUSED)));
  expect(list()).toEqual(nationBeans);
  expect(shown('Toasts')).toContain('朝会未开');
});

it('keeps the civil ladder and its posts when a later reply has none', () => {
  const [page, clerk, minister] = ['小吏', '县令', '太守'].map((name, titleId) => TitleBean.create({ name, titleId }));
  const titles = { nextTitles: [minister, page, clerk], currTitle: page, daChenXiangName: '诸葛亮' };
  act(() => gameNet.emit(NetConst.Title_titleInfo_Reader, TitleInfoResponse.create(titles)));
  act(() => openView(PanelConst.NationCivilView));
  act(() => gameNet.emit(NetConst.Title_upgrade_Reader, TitleInfoResponse.create({ currTitle: clerk })));
  expect(shown('NationCivilView')).toMatch(/诸葛亮.*小吏已历任县令当 前太守未达成/);
});

it('shows the capitals as on opening when the reply to a founding has none', () => {
  const allNation = [0, 1].map((nationId) => NationBean.create({ nationId, capitalCityId: 11 }));
  const myCapitalCitys = [SimpleCityBean.create({ id: 11 })];
  const myCreateNation = CreateNationBean.create();
  act(() =>
    gameNet.emit(NetConst.Nation_createPage_Reader, CreateNationResponse.create({ allNation, myCapitalCitys })),
  );
  act(() => gameNet.emit(NetConst.Nation_create_Reader, CreateNationResponse.create({ myCreateNation })));
  expect(shown('NationCreateView')).toMatch(/已占领.*下次入侵时间/);
});

it('tells why an alliance cannot be asked for', () => {
  act(() => gameNet.emit(NetConst.Nation_ally_Reader, CommonResponse.create({ ...REFUSED, errorMsg: '盟国已满' })));
  expect(shown('Toasts')).toContain('盟国已满');
});

it.each([
  ['nothing', 0, 1],
  ['an item that he lacks', 1, 0],
])('a change of nation that costs %s', (_, count, requests) => {
  vi.spyOn(request, 'nation_getNationList').mockReturnValue();
  const change = vi.spyOn(request, 'nation_change').mockReturnValue();
  const page = ChangeNationResponse.create({ changeNeedItems: [PlayerItem.create({ itemId: 'yuxi', count })] });
  const list = NationListResponse.create({ nations: [NationBean.create({ nationId: 2, name: '魏国' })] });
  act(() => gameNet.emit(NetConst.Nation_changePage_Reader, page));
  act(() => gameNet.emit(NetConst.Nation_getNationList_Reader, list));
  fireEvent.click(screen.getByText('魏国'));
  tap(/确/);
  expect(change).toHaveBeenCalledTimes(requests);
});
