import { DialogConst } from '@/ui/screens/DialogConst';
import { PanelConst } from '@/ui/screens/PanelConst';
import { type Random, random } from '../../content/pipeline/random';
import type { Lord } from '../../sandbox/core';
import type { Entry } from '../../sandbox/entry';
import { earn, profileOf } from '../../sandbox/model';
import { leaveLegion } from '../../sandbox/model/nations/legions';
import { nationById } from '../../sandbox/model/nations/nations';
import type { Game } from '../harness/Game';
import { besiege, weakCity } from '../harness/siege';
import { Explorer } from './Explorer';
import { Monkey } from './Monkey';

const TAPS_PER_OUTING = 400;
const TAPS_BETWEEN_PAUSES = 50;
const PAUSES_MS = [5000, 60_000, 600_000];

function crown(lord: Lord): void {
  earn(lord, { gold: 50_000 });
  nationById(lord.realm, profileOf(lord).nationId).kingId = lord.id;
}

/** A siege is over too soon to be found by chance. */
async function joinSiege(monkey: Monkey): Promise<void> {
  besiege(monkey.game, weakCity(monkey.game), 2, 1);
  await monkey.wait(2000);
  for (const path of ['MainView/btn_OpenDiTu', 'MainView/right_list']) {
    await monkey.useNamed(path);
    await monkey.passLoading();
  }
}

/** The lords that are played in turn. Each sees screens that the others do not. */
const LORDS: (Entry & { setOut?: (monkey: Monkey) => Promise<void> })[] = [
  { seed: crown, setOut: joinSiege },
  { seed: leaveLegion, unsigned: true },
  { setOut: joinSiege },
  { realm: 'novice' },
];

/** What a run does to the game, besides tapping. */
export interface Mischief {
  /** Console errors that tell of the server's fault, not the client's. */
  excused?: RegExp;
  begin?(monkey: Monkey): void;
  /** One tap, with whatever goes with it. */
  step(monkey: Monkey): Promise<unknown>;
}

/** A run of many taps by one lord after another, with one memory of what has been tried. */
export class Campaign {
  readonly chance: Random;
  readonly explorer: Explorer;
  /** Each fault once, with the taps that first led to it. */
  private readonly found = new Map<string, string>();

  constructor(
    private readonly game: Game,
    seed: string,
  ) {
    this.chance = random(seed);
    this.explorer = new Explorer(this.chance);
  }

  get faults(): string[] {
    return [...this.found.values()];
  }

  async run(taps: number, mischief: Mischief): Promise<void> {
    for (let outing = 0, left = taps; left > 0; outing++) {
      const game = await this.game.another(false);
      const monkey: Monkey = new Monkey(game, this.explorer, this.chance, (fault, trail) => {
        if (mischief.excused?.test(fault)) monkey.note(`excused: ${fault}`);
        else this.note(fault, trail);
      });
      game.sandbox.site.standIns.clear();
      const lord = LORDS[outing % LORDS.length] ?? {};
      await monkey.enter(lord);
      mischief.begin?.(monkey);
      try {
        await lord.setOut?.(monkey);
        for (let tap = 1; tap <= TAPS_PER_OUTING && left > 0 && monkey.sight.scene === 'Main'; tap++) {
          left--;
          await mischief.step(monkey);
          await monkey.passLoading();
          if (tap % TAPS_BETWEEN_PAUSES > 0) continue;
          await monkey.wait(this.chance.pick(PAUSES_MS));
          await monkey.goHome();
        }
        await monkey.goHome();
      } catch (error) {
        monkey.fault(String(error));
      }
      await game.page.context().close();
      if (left > 0) console.log(`${taps - left} taps, ${this.explorer.screensSeen.size} screens so far`);
      for (const error of game.errors.splice(0)) monkey.fault(error);
    }
    const names = Object.keys({ ...PanelConst, ...DialogConst });
    const missed = names.filter((name) => !this.explorer.screensSeen.has(name));
    const reached = `${names.length - missed.length} of ${names.length} named screens`;
    console.log(`${taps} taps on ${this.explorer.controlsTapped} controls reached ${reached}`);
    if (missed.length < names.length / 3) console.log(`Not reached: ${missed.join(' ')}`);
  }

  private note(fault: string, trail: readonly string[]): void {
    const signature = fault
      .replace(/ shows .*/s, ' shows')
      .replace(/\d+/g, '')
      .split('\n', 2)
      .join();
    if (this.found.has(signature)) return;
    const account = `${fault.split('\n', 5).join('\n')}\n  after ${trail.join(' > ')}`;
    this.found.set(signature, account);
    console.log(`Fault: ${account}`);
  }
}
