import { Port } from '@/game/Port';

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
