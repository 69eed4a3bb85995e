import { expect, test } from 'vitest';
import { DialogConst, FixtureConst, PanelConst } from '@/ui';
import { featureScreens } from './Main';

/** Nothing is opened by these names: the first two have no screen, and the last is a page of the market. */
const UNUSED: string[] = [PanelConst.LegionView, PanelConst.BattleStationView, PanelConst.ConvertResourceView];

test('every screen name is registered, by one feature', () => {
  const registered = featureScreens.flatMap((table) => Object.keys(table));
  const names = Object.keys({ ...PanelConst, ...DialogConst, ...FixtureConst });
  expect(registered.sort()).toEqual(names.filter((name) => !UNUSED.includes(name)).sort());
});
