import type { RequestName } from '@/protocol';
import type { Lord } from '../sandbox/core';
import type { SavedSite } from '../sandbox/core/LiveSite';
import { TUTORIAL_OVER } from '../sandbox/model';
import { Pupil } from './Pupil';
import { closePage } from './page';
import { enter } from './player';
import { makeWorld, sandbox } from './world';

export const NOVICE = { realm: 'novice', tutorial: true } as const;

interface Chapter {
  /** The servers and their time as it begins. */
  readonly site: SavedSite;
  readonly time: number;
  /** What is asked of them until the next one. */
  readonly asked: RequestName[];
}

let chapters: Chapter[] | undefined;

/** Plays the tutorial to its end, and tells of each chapter as it begins. */
export async function playThrough(begins: (chapter: number) => unknown = () => {}): Promise<void> {
  const pupil = new Pupil(await enter(NOVICE));
  while (pupil.chapter !== TUTORIAL_OVER) {
    const { chapter } = pupil;
    await pupil.playUntil(() => pupil.isInvited);
    begins(chapter);
    await pupil.reach(chapter + 1);
  }
}

/** The chapters, as they go when nothing goes wrong. */
export async function knownChapters(): Promise<Chapter[]> {
  if (chapters) return chapters;
  const begun: Omit<Chapter, 'asked'>[] = [];
  const heard: number[] = [];
  await playThrough((chapter) => {
    begun[chapter] = { site: JSON.parse(JSON.stringify(sandbox.site)), time: Date.now() };
    heard[chapter] = sandbox.received.length;
  });
  const askedIn = (chapter: number) => sandbox.received.slice(heard[chapter], heard[chapter + 1]);
  chapters = begun.map((one, chapter) => ({ ...one, asked: askedIn(chapter).map(({ name }) => name) }));
  return chapters;
}

/** Enters a world in which the tutorial has come to this chapter. */
export async function enterChapter(chapter: number, seed?: (lord: Lord) => unknown): Promise<Pupil> {
  const { site, time } = (await knownChapters())[chapter] as Chapter;
  closePage();
  await makeWorld(structuredClone(site), time);
  return new Pupil(await enter({ ...NOVICE, seed }));
}
