import { expect, test } from 'vitest';
import { DialogConst, FixtureConst, PanelConst } from '@/ui';
import { featureScreens } from './Main';

/** Names that nothing is opened by. */
const UNUSED: string[] = [PanelConst.LegionView];

test('every screen name is registered, by one feature', () => {
  const registered = featureScreens.flatMap((table) => Object.keys(table));
  const names = Object.keys({ ...PanelConst, ...DialogConst, ...FixtureConst });
  expect(registered.sort()).toEqual(names.filter((name) => !UNUSED.includes(name)).sort());
});
