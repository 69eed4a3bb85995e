import { currentScene, guide } from '@/ui';

/** Whether a pop-up that the player did not ask for (a level gained, a new hero) may open now. */
export function mayAnnounce(): boolean {
  return !guide.running && currentScene.value === 'Main';
}
