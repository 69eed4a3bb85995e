/*
 * Checks which heroes may be picked as steward of a resource point, in what order, and what a pick
 * sends to the server.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { InternalManager } from '@/game/campaign/InternalManager';
import { FormationManager } from '@/game/formations/FormationManager';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet, request } from '@/net';
import { DeHeroBean, DeHeroListBean, DeHeroListResponse, HeroBean, MypBean, MypResponse, NetConst } from '@/protocol';
import { InternalHeroInfo } from './InternalHeroInfo';

beforeAll(() => startTestGame(FormationManager.instance, InternalManager.instance));

it('lists the steward, then by politics who has no post, and a pick of the steward relieves him', () => {
  const traits = [
    { politics: 40 },
    { politics: 80 },
    { politics: 1 },
    { parentsId: 1 },
    { isGet: 1 },
    { status: 1 },
    {},
  ];
  // Ids start at 1, so hero 3 is the one with politics 1, and he is placed in the second fief.
  const heros = traits.map((values, index) => HeroBean.create({ id: index + 1, ...values }));
  logIn({ fiefs: [testFief({ heros: heros.toSpliced(2, 1) }), testFief({ heros: heros.slice(2, 3) }, 2)] });
  const list = [DeHeroListBean.create({ col: 1, heros: [DeHeroBean.create({ col: 1, id: 7 })] })];
  gameNet.emit(NetConst.Hero_getDeCommInfo_Reader, DeHeroListResponse.create({ list }));
  const info = new InternalHeroInfo(MypBean.create({ type: 4, lockHeroId: 3, popCur: 10 }));
  // The steward leads in spite of his low politics, then 80 comes before 40. Heroes 4 to 6 are
  // ruled out by their traits, and hero 7 by the post pushed above.
  expect(info.getHeroList().map(({ id }) => id)).toEqual([3, 2, 1]);

  const appoint = vi.spyOn(request, 'hero_mypFightCommission');
  for (const hero of info.getHeroList().slice(0, 2)) info.setHeroListSelected(hero);
  // Picking steward 3 sends hero id 0, which relieves him; picking hero 2 sends his own id.
  expect(appoint.mock.calls).toEqual([
    [4, 0],
    [4, 2],
  ]);

  const points = [MypBean.create({ type: 4, lockHeroId: 2 }), MypBean.create({ type: 5, lockHeroId: 1 })];
  gameNet.emit(NetConst.Hero_mypFightCommission_Reader, MypResponse.create({ list: points }));
  // Hero 2 is now the steward and hero 1 serves at point 5. Hero 3 has lost the post and belongs
  // to the other fief, so one row remains.
  expect(info.getHeroList().map((hero) => info.IsHero(hero))).toEqual([true]);
});
