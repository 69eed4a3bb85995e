/*
 * Gathers the screen tables of all features and, when the scene starts, resets the view state and
 * opens the screens of the home city.
 */
import { SoundUntils } from '@/platform/SoundUntils';
import { FixtureConst, MainConst, MainType, type ScreenTable, screens } from '@/ui';
import type { Scene } from './Scene';

export const featureScreens = Object.values(import.meta.glob<ScreenTable>('../features/*/screens.ts', { eager: true }));
// Runs on import, so every screen name is known before a Main can be started.
for (const table of featureScreens) screens.register(table);

/** The game itself. It always opens on the home city. */
export class Main implements Scene {
  readonly name = 'Main';

  start(): void {
    SoundUntils.playMusic('town', true);
    MainConst.mainType = MainType.HOME;
    MainConst.isJoinBattleView = false;
    screens.prepare(FixtureConst.MainMap);
    for (const name of [FixtureConst.FiledMap, FixtureConst.MainView, FixtureConst.GuideDialog]) {
      screens.open(name, undefined, name === FixtureConst.FiledMap);
    }
  }
}
