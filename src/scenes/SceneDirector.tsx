import { batch, signal } from '@preact/signals';
import { closeConnections } from '@/game/session/connections';
import { type Director, directorPort, type PlayScene } from '@/game/session/director';
import { playerRecord } from '@/game/state/playerRecord';
import { gameNet } from '@/net';
import { preloadGameFonts } from '@/platform/fonts';
import { host } from '@/platform/host';
import { Scope } from '@/platform/Scope';
import { eventType } from '@/protocol';
import { MINUTE_MS } from '@/rules/time';
import { currentScene, DialogCtrl, Loadbar, Stage, screens } from '@/ui';
import { installErrorHook } from '@/ui/effects/installErrorHook';
import { Ended } from './Ended';
import { Loading } from './Loading';
import { Login } from './Login';
import type { Scene } from './Scene';
import css from './scenes.module.css';
import { Update } from './Update';

/** A script that neither arrives nor fails counts as lost after this time. On a slow line it may need minutes. */
const SCRIPT_MS = 3 * MINUTE_MS;

/** Main brings every feature and the canvas engine with it, so it is fetched only once a player has entered. */
const PRELOADS: Record<PlayScene, () => Promise<Scene>> = {
  Login: async () => new Login(),
  Main: async () => new (await import('./Main')).Main(),
};

/** Runs one scene at a time: Enter, Update (on a phone), Loading, Login, Main. */
export class SceneDirector implements Director {
  private readonly scene = signal<Scene>({ name: 'Enter' });
  private scope = new Scope();
  private awaited: Promise<Scene> | undefined;

  /** The entry scene: sets up what lasts for the whole run, and picks the first scene with a picture. */
  enter(): void {
    installErrorHook();
    directorPort.fill(this);
    // A scene that is still on its way would take away the prompt about the loss, and begin before the next login.
    gameNet.on(eventType.onclose, () => (this.awaited = undefined), this);
    Loadbar.lordLevel = () => playerRecord.value.level;
    const load = () => this.run(new Loading());
    if (host.isPhoneRuntime) this.run(new Update(load));
    else load();
  }

  async loadScene(name: PlayScene, onRunning?: () => void): Promise<void> {
    const lost = new Promise<never>((_, fail) => setTimeout(fail, SCRIPT_MS));
    const preload = Promise.race([PRELOADS[name](), lost]);
    this.awaited = preload;
    if (name === 'Main' && currentScene.value !== 'Main') showBar(preload);
    else DialogCtrl.instance.showLoading();

    const scene = await preload.catch((error: unknown) => console.warn(`${name} could not be loaded:`, error));
    if (this.awaited !== preload) return;
    if (!scene) {
      // A browser remembers a script that failed to arrive until the page is loaded again.
      this.endGame('加载失败，请检查网络后重新开始。');
      return;
    }
    this.run(scene);
    onRunning?.();
  }

  endGame(message = '游戏已结束'): void {
    closeConnections();
    this.run(new Ended(message));
  }

  render() {
    const scene = this.scene.value;
    return (
      <Stage>
        <div class={css.scene} data-scene={scene.name}>
          {scene.render?.()}
        </div>
      </Stage>
    );
  }

  private run(scene: Scene): void {
    this.awaited = undefined;
    batch(() => {
      screens.clear();
      this.scope.dispose();
      this.scope = new Scope();
      this.scene.value = scene;
      currentScene.value = scene.name;
    });
    scene.start?.(this.scope);
  }
}

function showBar(preload: Promise<unknown>): void {
  const bar = new Loadbar();
  const loads = [preloadGameFonts(), preload];
  let done = 0;
  bar.present();
  void Promise.allSettled([preload]).then(() => bar.destroy());
  for (const load of loads) void Promise.allSettled([load]).then(() => bar.setPre(++done, loads.length));
}
