/*
 * Plays the whole tutorial repeatedly with a random mishap in its chapters, and reports the
 * mishaps so far when a play fails. The number of plays comes from the environment, as does the
 * seed.
 */
import { it } from 'vitest';
import { range } from '@/rules/numbers';
import { random } from '../content/pipeline/random';
import { knownChapters, playThrough } from './chapters';
import { MISHAPS, type Mishap } from './mishaps';
import { closePage } from './page';
import { makeWorld, sandbox } from './world';

const { WRENFOLD_FUZZ_SEED: SEED, WRENFOLD_FUZZ_TAPS: TAPS } = process.env;
const TAPS_IN_A_PLAY = 400;

/** What no player can get over, if it happens again and again. */
const LASTING: Mishap[] = ['is always refused', 'ends in defeat'];
const PASSING = (Object.keys(MISHAPS) as Mishap[]).filter((mishap) => !LASTING.includes(mishap));

// With 1000 taps the upper bound is ceil(1000 / 400) = 3.
it.each(range(1, Math.ceil(Number(TAPS) / TAPS_IN_A_PLAY)))(
  'the tutorial comes to its end, though something goes wrong in every chapter: play %i',
  async (play) => {
    const chapters = await knownChapters();
    // Whatever knownChapters() left open is closed, and the play begins in a new world.
    closePage();
    await makeWorld();
    // Seeded with the play's number too, so one failing play can be repeated by itself.
    const dice = random(`${SEED} ${play}`);
    sandbox.site.isContrary = dice.chance(0.5);
    const mishaps: string[] = [];
    const befall = (chapter: number) => {
      const [request, mishap] = [dice.pick(chapters[chapter]?.asked ?? []), dice.pick(PASSING)];
      mishaps.push(`${chapter}: ${request} ${mishap}`);
      MISHAPS[mishap](request);
    };
    await playThrough(befall).catch((cause) => {
      const server = sandbox.site.isContrary ? 'a contrary server' : 'the server';
      throw new Error(`${cause.message}, after this from ${server}:\n${mishaps.join('\n')}`, { cause });
    });
  },
);
