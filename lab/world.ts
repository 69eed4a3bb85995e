import { vi } from 'vitest';
import type { RequestName } from '@/protocol';
import { Clock, Sandbox } from '../sandbox';
import type { Lord } from '../sandbox/core';
import type { AnyHandler, Context } from '../sandbox/core/area';
import { findAreas } from '../sandbox/core/findAreas';
import { LiveSite, type SavedSite } from '../sandbox/core/LiveSite';
import { type Entry, prepareLord } from '../sandbox/entry';
import { guideOf, heroesOf, TUTORIAL_OVER } from '../sandbox/model';

export const LOGIN_PORT = 1;
/** The servers of the running test, with nobody on them but the computer's lords. */
export let sandbox: Sandbox;

export async function makeWorld(saved?: SavedSite, time?: number): Promise<void> {
  // This also sets the clock back.
  vi.clearAllTimers();
  if (time) vi.setSystemTime(time);
  const site = new LiveSite(await findAreas(), new Clock(), saved);
  Object.values(site.realms).forEach((realm, index) => {
    realm.port = LOGIN_PORT + 1 + index;
  });
  sandbox = new Sandbox(site, LOGIN_PORT, async () => {});
}

/** The account's lord, on the server that it will enter. */
export const lordOf = (entry?: Entry): Lord => prepareLord(sandbox, entry);

/** The battle that the next such request begins is lost: his soldiers have all but gone, and no luck helps a pupil. */
export function defeatNext(name: RequestName): void {
  const fight = sandbox.site.handlers.get(name) as AnyHandler;
  sandbox.site.standIns.set(name, (context, ...args) => {
    const { lord } = context as Context;
    const guide = guideOf(lord);
    const { chapter } = guide;
    guide.chapter = TUTORIAL_OVER;
    for (const hero of heroesOf(lord)) hero.currTroop = Math.min(hero.currTroop, 1);
    try {
      return fight(context, ...args);
    } finally {
      guide.chapter = chapter;
    }
  });
}
