import { beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { forgetPlayer } from '@/game/snapshot';
import { logIn, startTestGame } from '@/game/testing';
import { gameNet, request } from '@/net';
import { CommonResponse, DeHeroBean, DeHeroListBean, DeHeroListResponse, NetConst } from '@/protocol';
import { guide } from '@/ui';
import { FormationManager } from './FormationManager';

const formations = FormationManager.instance;

function receive(values: Partial<DeHeroListResponse> = {}) {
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
  expect([formations.getHasBycol(2, 4), formations.getHasBycol(4, 2)]).toEqual([true, false]);

  forgetPlayer();
  expect(formations.getHas()).toBe(false);
});

it('tells the tutorial of a placement once, when the new formations have arrived', () => {
  const ask = vi.spyOn(request, 'hero_getDeCommInfo').mockReturnValue();
  const heard = vi.fn();
  onTestFinished(guide.listen(heard));
  guide.running = true;

  gameNet.emit(NetConst.Hero_deCommission_Reader, CommonResponse.create({}));
  expect(ask).toHaveBeenCalledOnce();
  expect(heard).not.toHaveBeenCalled();
  receive();
  receive();
  expect(heard).toHaveBeenCalledExactlyOnceWith('FormationManager', 'placed', undefined);
});

it('asks for the formations again once a slot is emptied, with no board open', () => {
  const ask = vi.spyOn(request, 'hero_getDeCommInfo').mockReturnValue().mockClear();
  gameNet.emit(NetConst.Hero_unDeCommission_Reader, CommonResponse.create({ ok: 0 }));
  expect(ask).not.toHaveBeenCalled();
  gameNet.emit(NetConst.Hero_unDeCommission_Reader, CommonResponse.create({}));
  expect(ask).toHaveBeenCalledOnce();
});
