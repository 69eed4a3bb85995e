/*
 * Checks `FormationManager` by emitting server replies by hand: what it keeps of them, and when it
 * asks for fresh ones. Both tests share the singleton, with a new login before each.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet, request } from '@/net';
import { CommonResponse, DeHeroBean, DeHeroListBean, DeHeroListResponse, NetConst } from '@/protocol';
import { FormationManager } from './FormationManager';

const formations = FormationManager.instance;

function receive(values: Partial<DeHeroListResponse> = {}) {
  // Out of order on purpose, with a missing hero and a formation without heroes, both of which the
  // lookups must survive. The outer `col` is the formation, the inner one the position.
  const list = [
    DeHeroListBean.create({ col: 2, heros: [DeHeroBean.create({ col: 4, id: 9 }), undefined] }),
    DeHeroListBean.create({ col: 3 }),
    DeHeroListBean.create({ col: 1, heros: [DeHeroBean.create({ col: 1, id: 7 })] }),
  ];
  gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ colMax: 9, list, ...values }));
}

beforeAll(() => startTestGame(formations));
beforeEach(() => logIn());

it('mirrors the last successful reply, until another player enters', () => {
  receive();
  receive({ ok: 0, list: [] });
  expect(formations.getDeheroid()).toEqual([9, 7]);
  expect(formations.getColOfid(9)).toEqual({ col: 2, index: 4 });
  // The swapped pair would pass if formation and position were mixed up.
  expect([formations.getHasBycol(2, 4), formations.getHasBycol(4, 2)]).toEqual([true, false]);

  forgetPlayer();
  expect(formations.getHas()).toBe(false);
});

it('asks for the formations again after each order that was accepted', () => {
  const asked = vi.spyOn(request, 'hero_getDeCommInfo');
  for (const ok of [0, 1]) {
    formations.place(7, { col: 1, index: 1 });
    formations.vacate({ col: 1, index: 2 });
    gameNet.emit(NetConst.Hero_unDeCommission_Reader, CommonResponse.create({ ok }));
    gameNet.emit(NetConst.Hero_deCommission_Reader, CommonResponse.create({ ok }));
    // The spy counts across both rounds: none after the refusals, then one for each of the two
    // accepted orders.
    expect(asked).toHaveBeenCalledTimes(2 * ok);
  }
});
