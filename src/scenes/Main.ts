import { gameNet } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import type { Scope } from '@/platform/Scope';
import { SoundUntils } from '@/platform/SoundUntils';
import { FixtureConst, MainConst, MainType, type ScreenTable, screens } from '@/ui';
import type { Scene } from './Scene';

export const featureScreens = Object.values(
  import.meta.glob<ScreenTable>('../features/*/screens.ts', { eager: true, import: 'screens' }),
);
for (const table of featureScreens) screens.register(table);

/** The game itself. It always opens on the home city. */
export class Main implements Scene {
  readonly name = 'Main';

  start(scope: Scope): void {
    SoundUntils.pauseMusic();
    gameNet.once('homeOpened', () => this.loadTheRest(), this);
    scope.add(() => gameNet.targetOff(this));
    MainConst.mainType = MainType.HOME;
    MainConst.isJoinBattleView = false;
    screens.prepare(FixtureConst.MainMap);
    for (const name of [FixtureConst.FiledMap, FixtureConst.MainView, FixtureConst.GuideDialog]) {
      screens.open(name, undefined, name === FixtureConst.FiledMap);
    }
  }

  /** Nothing of this may share the line with what the player is waiting for. */
  private loadTheRest(): void {
    SoundUntils.playMusic('town', true);
    AssetConst.preloadTiles();
  }
}
