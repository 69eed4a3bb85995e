import { Howl, Howler } from 'howler';
import { assets } from './assets';

export interface Clip {
  /** Howler holds a sound back until the first gesture, where the browser demands one. */
  play(loop: boolean, volume: number, rate: number): void;
  setVolume(volume: number): void;
  stop(): void;
}

/** An MP3 is padded with silence, so a clip may name the stretch that loops without a gap, in milliseconds. */
type Loop = [start: number, length: number];

const clips = new Map<string, Promise<Clip | undefined>>();

document.addEventListener('visibilitychange', () => Howler.mute(document.hidden));

async function loopOf(path: string): Promise<Loop | undefined> {
  return assets.has(`${path}.loop`) ? ((await assets.json(`${path}.loop`)) as Loop) : undefined;
}

async function load(path: string, url: string): Promise<Clip> {
  const stretch = await loopOf(path);
  const howl = await new Promise<Howl>((resolve, reject) => {
    // The format is named because an updated file's URL has no extension.
    const loading: Howl = new Howl({
      src: url,
      format: ['mp3'],
      sprite: stretch && { __default: stretch },
      onload: () => resolve(loading),
      onloaderror: (_id, error) => reject(error),
    });
  });
  return {
    play(loop, volume, rate) {
      howl.loop(loop);
      howl.volume(volume);
      howl.rate(rate, howl.play());
    },
    setVolume: (volume) => howl.volume(volume),
    stop: () => howl.stop(),
  };
}

/** A clip of the sound folder, loaded once. Nothing when it is unknown, or fails to load this time. */
export function loadClip(name: string): Promise<Clip | undefined> {
  const path = `mp3/${name}`;
  const url = assets.url(path);
  if (!url) return Promise.resolve(undefined);
  const clip = clips.get(path) ?? load(path, url).catch(() => void clips.delete(path));
  clips.set(path, clip);
  return clip;
}
