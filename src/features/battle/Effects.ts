import { signal } from '@preact/signals';
import { distance, type Point } from '@/platform/canvas/geometry';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import type { Skill } from './art';
import { arc, ballistic, type Flight, lobEnds, straight } from './flights';
import type { BattleHeroResult } from './parseReport';
import type { Timeline } from './Timeline';

/** An animation that plays once at a place. */
interface Flash {
  readonly atlas: string;
  readonly at: Point;
  readonly since: number;
  readonly duration: number;
}

export interface Shot {
  readonly atlas: string;
  readonly flight: Flight;
  readonly since: number;
}

/** A number of troops lost, or without one the cry of a critical hit. */
interface Floater {
  readonly id: number;
  readonly at: Point;
  readonly loss?: Loss;
}

interface Loss {
  readonly hero: BattleHeroResult;
  readonly count: number;
  /** Losses that a unit takes in quick succession stand one above another. */
  readonly line: number;
}

const FLASH_MS = 520;
const LOSS_MS = 900;
const CRIT_MS = 500;
/** A volley's arrows land together, and would be deafening if each were heard. */
const SOUND_GAP_MS = 180;
const Motion = { STRAIGHT: 0, LOBBED: 1 };
const CATAPULT = 8;

/** All that passes in a moment: hits, shots, numbers and sounds. */
export class Effects {
  readonly flashes = new Set<Flash>();
  readonly shots = new Set<Shot>();
  readonly floaters = signal<readonly Floater[]>([]);
  private readonly lastHeard = new Map<string, number>();
  private lastId = 0;

  constructor(
    private readonly clock: Timeline,
    private readonly playSound: (name: string) => void,
  ) {}

  sound(name: string | undefined): void {
    if (!name || this.clock.now - (this.lastHeard.get(name) ?? -Infinity) < SOUND_GAP_MS) return;
    this.lastHeard.set(name, this.clock.now);
    this.playSound(name);
  }

  flash(atlas: string | undefined, at: Point, duration = FLASH_MS): void {
    if (!atlas) return;
    const flash = { atlas, at, duration, since: this.clock.now };
    this.flashes.add(flash);
    this.clock.after(duration, () => this.flashes.delete(flash));
  }

  setHp(hero: BattleHeroResult, count: number, at: Point): void {
    const taken = this.floaters.value.flatMap(({ loss }) => (loss?.hero === hero ? loss.line : []));
    let line = 0;
    while (taken.includes(line)) line++;
    this.float(at, LOSS_MS, { hero, count, line });
  }

  setBao(at: Point): void {
    this.float(at, CRIT_MS);
  }

  /** One shot from a figure of a unit. Wherever it comes down, its landing shows at the target. */
  fire(unit: { troopId: number; at: Point }, skill: Skill, from: Point, to: Point): void {
    const { troopId } = unit;
    const motion = BattleInfo.getBulletMv(troopId);
    const isStraight = motion === Motion.STRAIGHT;
    if (!skill.bullet || !(isStraight || motion === Motion.LOBBED)) return;

    const lob = BattleInfo.getTroopFigure(troopId) === CATAPULT ? ballistic : arc;
    const flight = isStraight ? straight(from, to) : lob(...lobEnds(from, to, unit.at.x > to.x), distance(from, to));
    const shot = { atlas: skill.bullet, flight, since: this.clock.now };
    this.shots.add(shot);
    this.sound(BattleInfo.getSkillSound(troopId));
    this.clock.after(flight.duration, () => {
      this.shots.delete(shot);
      if (isStraight) this.flash(skill.effect, to);
      this.flash(skill.landing, to);
      if (skill.landing) this.sound(BattleInfo.getSkillHitSound(troopId));
    });
  }

  private float(at: Point, duration: number, loss?: Loss): void {
    const floater = { id: ++this.lastId, at, loss };
    this.floaters.value = [...this.floaters.value, floater];
    this.clock.after(duration, () => {
      this.floaters.value = this.floaters.value.filter((other) => other !== floater);
    });
  }
}
