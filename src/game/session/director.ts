import { Port } from '@/game/Port';
import { host } from '@/platform/host';

export type PlayScene = 'Login' | 'Main';

export interface Director {
  /** Ends the current scene, with all its screens, and starts the named one afresh. */
  loadScene(name: PlayScene, onRunning?: () => void): void;
  /** Closes both connections and leaves a still page from which the player can start again. */
  endGame(): void;
}

/** Filled by the scenes, which lie above everything that asks for one. */
export const directorPort = new Port<Director>();

export const director: Director = {
  loadScene: (name, onRunning) => directorPort.current?.loadScene(name, onRunning),
  endGame: () => directorPort.current?.endGame(),
};

/** The player will not go on: the Android app closes itself, and elsewhere the game ends. */
export function quitGame(): void {
  if (host.isAndroid) host.call('fin');
  else director.endGame();
}
