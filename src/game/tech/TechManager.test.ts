/*
 * Drives `TechManager` without a server: `logIn` supplies the starting technologies, and pushes
 * emitted on `gameNet` change them. One test follows what pushes do to the technologies held, the
 * other the arithmetic of research time. Both use the shared `techs` instance, whose list each
 * login replaces.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { gameNet } from '@/net';
import {
  BakCityEffectBean,
  CityNationBean,
  NetConst,
  PlayerVipInfo,
  TechBean,
  TechUpdate,
  VipInfoBean,
} from '@/protocol';
import { screens } from '@/ui';
import { TechManager } from './TechManager';

const techs = TechManager.instance;

beforeAll(() => startTestGame());
afterEach(() => vi.restoreAllMocks());

it('follows pushes for the technologies it holds, and announces a level gained', () => {
  const open = vi.spyOn(screens, 'open').mockReturnValue();
  const push = (values: Partial<TechBean>) =>
    gameNet.emit(NetConst.TechUpdate, TechUpdate.create({ tech: TechBean.create(values) }));
  // Type 6 is dropped at login, so the later push for it finds no holder and opens nothing.
  logIn({ techs: [1, 6].map((type) => TechBean.create({ type })) });
  const farming = techs.getTech(1);

  push({ type: 1, fiefId: 1 });
  push({ type: 6, level: 1 });
  expect(techs.getStudyingTech(1)).toBe(farming);
  expect(open).not.toHaveBeenCalled();

  push({ type: 1, level: 1 });
  expect(techs.getTechs().map(({ type, bean }) => [type.name, bean.level])).toEqual([['种植术', 1]]);
  expect(open.mock.calls).toEqual([['TechSuccessDialog', farming]]);
});

// 1000 s less 10 % for VIP is 900. A city bonus of 60 % leaves 360, 54 % leaves 414 and 15 %
// leaves 765; effect 1 is another kind and takes nothing off.
it.each([
  [6, 50, 360],
  [6, 51, 414],
  [6, 501, 765],
  [1, 50, 900],
])('in a city of effect %i of a nation of %i cities, research takes %i s', (effectType, cities, seconds) => {
  // Each city gets its own `x`, since cities that share a cell would count as one.
  logIn({
    techs: [TechBean.create({ type: 1, startTime: 1000 })],
    vipInfo: PlayerVipInfo.create({
      vipLevel: 2,
      vipInfos: [VipInfoBean.create({ level: 2, lowerTechCdPercent: 10 })],
    }),
    fiefs: [testFief({ cityType: 3, effect: BakCityEffectBean.create({ effectType }) })],
    cityNations: Array.from({ length: cities }, (_, x) => CityNationBean.create({ x })),
  });
  expect(techs.getTechs().map((tech) => techs.getTimeTech(tech))).toEqual([seconds]);
});
