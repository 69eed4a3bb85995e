import { nameTable } from './nameTable';

/** The main scene's own views: home city, world map, battle replay, main screen and tutorial overlay. */
export const FixtureConst = nameTable('FiledMap', 'MainMap', 'Fight', 'MainView', 'GuideDialog');
