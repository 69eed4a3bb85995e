import type { Random } from '../../content/pipeline/random';
import type { Control, Sight } from './probe';

/** These end the session, which other journeys cover. */
const LEAVING = /切换帐号|退出游戏/;
/** What these do depends on who opened them. */
const PROMPTS = /^(Confirm|Sure|Info|Close|Sp|ItemList|ItemListTime|TreasureBox)Dialog$|^LoadingPred$/;
const WHIM = 0.04;
/** After so many taps that lead nowhere new, a screen is left until the others have had their turn. */
const FIRST_PATIENCE = 5;
const TAPS_TO_DOUBLE_PATIENCE = 250;

/** The screens in front, which stand for where the player is. */
const placeOf = ({ screens }: Sight) => screens.filter((name) => name !== 'TopDialog').join('+');

/** Chooses what to tap: an untried control here, or else the way that it has learned to a screen which has one. */
export class Explorer {
  readonly screensSeen = new Set<string>();
  private readonly taps = new Map<string, number>();
  private readonly controlsAt = new Map<string, Control[]>();
  private readonly leadsTo = new Map<string, string>();
  private readonly idleTaps = new Map<string, number>();
  private tapsInAll = 0;
  private last: { key: string; from: string } | undefined;

  constructor(private readonly chance: Random) {}

  get controlsTapped(): number {
    return this.taps.size;
  }

  see(sight: Sight): void {
    for (const name of sight.screens) this.screensSeen.add(name);
    const place = placeOf(sight);
    if (place === 'LoadingPred' || place === 'Loadbar') return;
    if (this.last) {
      const { key, from } = this.last;
      const isIdle = !this.leadsTo.has(key) && this.controlsAt.has(place) && !PROMPTS.test(place);
      this.leadsTo.set(key, place);
      if (isIdle) this.idleTaps.set(from, (this.idleTaps.get(from) ?? 0) + 1);
    }
    this.last = undefined;
    this.controlsAt.set(place, PROMPTS.test(place) ? [] : sight.controls.filter(({ key }) => !LEAVING.test(key)));
  }

  choose(sight: Sight): Control | undefined {
    const place = placeOf(sight);
    const controls = this.chance.shuffle(sight.controls.filter(({ key }) => !LEAVING.test(key)));
    const choice = this.chance.chance(WHIM) ? controls[0] : this.best(place, controls);
    if (!choice) return undefined;
    this.taps.set(choice.key, this.timesTapped(choice) + 1);
    this.tapsInAll++;
    this.last = { key: choice.key, from: place };
    return choice;
  }

  /** The tap did not get to show what it does. */
  tryAgain({ key }: Control): void {
    this.taps.delete(key);
  }

  private timesTapped({ key }: Control): number {
    return this.taps.get(key) ?? 0;
  }

  private isUntried(control: Control, place: string): boolean {
    const patience = FIRST_PATIENCE * 2 ** (this.tapsInAll / TAPS_TO_DOUBLE_PATIENCE);
    if (!place.includes('MainView') && (this.idleTaps.get(place) ?? 0) >= patience) return false;
    return !control.closes && !this.taps.has(control.key);
  }

  private best(place: string, controls: Control[]): Control | undefined {
    if (PROMPTS.test(place))
      return controls.find(({ key }) => key.includes('btn_sure') && this.chance.chance(0.8)) ?? controls[0];
    const untried = controls.filter((control) => this.isUntried(control, place));
    if (untried.length > 0) return untried.find(({ key }) => key.includes('/btn_')) ?? untried[0];

    const distances = this.distancesToUntried(place);
    const cost = (control: Control) => {
      const next = this.leadsTo.get(control.key);
      const unknown = control.closes && next !== place ? 3 : 12;
      // Wear breaks the circles that a way learned in another state of the game would lead round.
      return (
        (distances.get(next ?? '') ?? unknown) + Math.log2(1 + this.timesTapped(control)) * this.chance.range(0, 2)
      );
    };
    return controls.map((control) => ({ control, cost: cost(control) })).sort((a, b) => a.cost - b.cost)[0]?.control;
  }

  /** For each other place, how many taps it is from an untried control. */
  private distancesToUntried(here: string): Map<string, number> {
    const distances = new Map<string, number>();
    const places = [...this.controlsAt].filter(([place]) => place !== here);
    for (let distance = 0, found = true; found; distance++) {
      const isNearer = (control: Control, place: string) =>
        distance === 0 ? this.isUntried(control, place) : distances.has(this.leadsTo.get(control.key) ?? '');
      const ring = places.filter(
        ([place, controls]) => !distances.has(place) && controls.some((control) => isNearer(control, place)),
      );
      for (const [place] of ring) distances.set(place, distance);
      found = ring.length > 0;
    }
    return distances;
  }
}
