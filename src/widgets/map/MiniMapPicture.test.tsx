/*
 * Renders the mini map for a made-up world of four cities and reads the flags off its text.
 */
import { render } from '@testing-library/preact';
import { expect, it } from 'vitest';
import { NationInfo } from '@/game/nations/NationInfo';
import { logIn, startTestGame, testFief } from '@/game/testing';
import { CityNationBean, FiefInfoBean, NationBean } from '@/protocol';
import { TinyMap } from '@/rules/world/TinyMap';
import { MiniMapPicture } from './MiniMapPicture';

it("flags the nations' capitals, and the player's own city if it is one of whatever size", async () => {
  await startTestGame(NationInfo.instance);
  // The type of a city that isn't flagged for its size.
  const small = { cityType: 3, nationId: 1 };
  // City 10 is the player's and its nation's capital, so it counts despite its type. City 20 is a
  // capital too, but small and not the player's. City 40 has the capital type, yet nation 3 names
  // city 30.
  logIn({
    fiefs: [testFief({ fief: FiefInfoBean.create({ fiefId: 1, cityId: 10 }) })],
    cityNations: [
      CityNationBean.create({ ...small, cityId: 10, x: 142, y: 144 }),
      CityNationBean.create({ ...small, cityId: 20, x: 152, y: 144, nationId: 2 }),
      CityNationBean.create({ cityType: 1, nationId: 3, cityId: 30, x: 162, y: 144 }),
      CityNationBean.create({ cityType: 1, nationId: 3, cityId: 40, x: 172, y: 144 }),
    ],
    nationDatas: ['蜀', '魏', '燕'].map((flag, index) =>
      NationBean.create({ nationId: index + 1, flag, capitalCityId: 10 * (index + 1) }),
    ),
  });
  const { container } = render(<MiniMapPicture map={new TinyMap(804)} />);
  expect(container.textContent).toBe('蜀燕');
});
