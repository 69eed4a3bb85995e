/*
 * Drives the shared `SoundUntils` player with a fake clip loader that notes in `playing` what
 * would be heard. Loading stays asynchronous, so a test can replace or switch off a sound before
 * its clip arrives.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomLocalStorage } from './CustomLocalStorage';
import { SoundUntils } from './SoundUntils';
import type { Clip } from './soundClips';

/**
 * `vi.mock` is moved above the imports, so the map its factory refers to is hoisted too.
 */
const playing = vi.hoisted(() => new Map<string, { loop: boolean; volume: number; rate: number }>());

vi.mock('./soundClips', () => ({
  loadClip: async (name: string): Promise<Clip | undefined> =>
    name === 'unknown'
      ? undefined
      : {
          play: (loop, volume, rate) => playing.set(name, { loop, volume, rate }),
          setVolume: (volume) => Object.assign(playing.get(name) ?? {}, { volume }),
          stop: () => playing.delete(name),
        },
}));

const storage = CustomLocalStorage.instance;

async function heard() {
  // The fake clips arrive in microtasks, which have all run before a zero timeout fires.
  await new Promise((resolve) => setTimeout(resolve));
  return Object.fromEntries(playing);
}

// The player outlives each test. Storage is cleared before `init`, which then finds no stored
// switch and turns sound on.
beforeEach(() => {
  localStorage.clear();
  SoundUntils.stopAll();
  SoundUntils.setVolume(1);
  SoundUntils.init();
});

test('with sound stored as off nothing plays, until the switch starts the music last asked for', async () => {
  storage.SaveGameData('MusicPlay', '0');
  SoundUntils.init();
  SoundUntils.playMusic('town');
  SoundUntils.playSound('win');
  expect(await heard()).toEqual({});

  // `playMusic` noted 'town' in `url` even while off; the effect was dropped for good.
  SoundUntils.play();
  expect(await heard()).toEqual({ town: { loop: true, volume: 1, rate: 1 } });
  expect(storage.GetGameData('MusicPlay')).toBe('1');
});

test('a clip that arrives after it was replaced or switched off stays silent', async () => {
  SoundUntils.playMusic('town');
  SoundUntils.playMusic('bigmap');
  SoundUntils.playSound('unknown');
  expect(Object.keys(await heard())).toEqual(['bigmap']);

  SoundUntils.playMusic('fight');
  SoundUntils.playSound('win');
  // Both clips are still loading here, and each checks the player's state again on arrival.
  SoundUntils.stop();
  expect(await heard()).toEqual({});
  expect(storage.GetGameData('MusicPlay')).toBe('0');
});

test('the volume reaches what is playing, and a corrupt stored one is ignored', async () => {
  SoundUntils.playMusic('town');
  await heard();
  SoundUntils.setVolume(0.25);
  expect((await heard()).town?.volume).toBe(0.25);

  // 'loud' parses to NaN, which leaves the level at 0.25.
  storage.SaveGameData('MusicVolume', 'loud');
  SoundUntils.init();
  expect(SoundUntils.volume).toBe(0.25);
});
