import { signal } from '@preact/signals';
import { LocalStorageName } from '@/protocol';
import { CustomLocalStorage } from './CustomLocalStorage';
import { type Clip, loadClip } from './soundClips';

const storage = CustomLocalStorage.instance;

class SoundPlayer {
  /** The music that belongs to the scene. While sound is off it waits here. */
  url = '';

  private readonly switchedOn = signal(true);
  private readonly level = signal(1);
  private readonly used = new Set<Clip>();
  /** The music that is playing, or that will once it has loaded. */
  private music?: { name: string; loop: boolean; clip?: Clip };

  /** The sound switch, for music and effects alike. A render that reads it follows it. */
  get isMusic(): boolean {
    return this.switchedOn.value;
  }

  /** From 0 to 1. A render that reads it follows it. */
  get volume(): number {
    return this.level.value;
  }

  /** Applies the stored settings; the channel code must be known by then. */
  init(): void {
    this.switchedOn.value = (storage.GetGameData(LocalStorageName.MusicPlay) ?? '1') === '1';
    this.applyVolume(Number.parseFloat(storage.GetGameData(LocalStorageName.MusicVolume) ?? ''));
  }

  setVolume(fraction: number): void {
    this.applyVolume(fraction);
    storage.SaveGameData(LocalStorageName.MusicVolume, String(this.volume));
  }

  /** Replaces the music. A tune that is already looping goes on where it is. */
  playMusic(name: string, loop = true): void {
    this.url = name;
    if (!this.isMusic || (this.music?.loop && this.music.name === name)) return;
    this.pauseMusic();
    const music: typeof this.music = { name, loop };
    this.music = music;
    void loadClip(name).then((clip) => {
      if (this.music !== music) return;
      music.clip = clip;
      if (clip) this.start(clip, loop);
      else this.music = undefined;
    });
  }

  /** Fetches what will soon be played. */
  preload(name: string): void {
    if (this.isMusic) void loadClip(name);
  }

  /** Any other `rate` than 1 changes the pitch. */
  playSound(name: string, loop = false, rate = 1): void {
    if (!this.isMusic) return;
    void loadClip(name).then((clip) => {
      if (clip && this.isMusic) this.start(clip, loop, rate);
    });
  }

  /** Silences the music until some is asked for again. */
  pauseMusic(): void {
    this.music?.clip?.stop();
    this.music = undefined;
  }

  /** Switches sound off. */
  stop(): void {
    this.setSwitch(false);
    this.stopAll();
  }

  /** Switches sound on. */
  play(): void {
    this.setSwitch(true);
    this.playMusic(this.url);
  }

  /** Silences every sound effect, and lets the music play on. */
  stopEffects(): void {
    for (const clip of this.used) if (clip !== this.music?.clip) clip.stop();
  }

  /** Silences all that is playing, and leaves the switch as it is. */
  stopAll(): void {
    this.music = undefined;
    for (const clip of this.used) clip.stop();
  }

  private start(clip: Clip, loop: boolean, rate = 1): void {
    this.used.add(clip);
    clip.play(loop, this.volume, rate);
  }

  private setSwitch(on: boolean): void {
    this.switchedOn.value = on;
    storage.SaveGameData(LocalStorageName.MusicPlay, on ? '1' : '0');
  }

  private applyVolume(fraction: number): void {
    if (Number.isNaN(fraction)) return;
    this.level.value = Math.min(Math.max(fraction, 0), 1);
    for (const clip of this.used) clip.setVolume(this.volume);
  }
}

export const SoundUntils = new SoundPlayer();
