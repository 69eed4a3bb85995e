import { signal } from '@preact/signals';
import type { Point } from '@/platform/canvas/geometry';
import { Direction, getDirection } from '@/rules/battle/ArrowUtils';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import { DEATH_EFFECT, type Skill } from './art';
import type { Effects } from './Effects';
import { plus } from './flights';
import { figuresKept, formationOf } from './formations';
import type { BattleHeroResult } from './parseReport';
import { type Orders, SoldierLit } from './SoldierLit';
import type { Timeline } from './Timeline';
import { Walker } from './Walker';

/** What a unit needs of the field it stands on. */
export interface Ground {
  readonly clock: Timeline;
  readonly effects: Effects;
  readonly width: number;
  /** How many animations the figures of this hero's troops have. */
  clipsOf(hero: BattleHeroResult): number;
}

/** How far inside his own edge of the field a hero waits, and halts. */
const HERO_POST = { offstage: -130, halt: 120 };
const HERO_WALK_MS = 3000;
const MELEE_HIT_MS = 500;
const DEATH_EFFECT_MS = 1100;
const CLEAR_MS = 2000;
const LOSS_RISE = { x: 0, y: 80 };

/** A unit that has entered the field: a formation that fights, and its hero, who watches from the edge. */
export class Soldier {
  readonly num = signal(0);
  /** False from a while after its rout. */
  readonly shown = signal(true);
  /** In random order, so that losses thin the ranks anywhere. */
  readonly figures: readonly { readonly offset: Point; readonly man: SoldierLit }[];
  readonly heroMan: SoldierLit;
  /** Figures with a single animation play nothing else, and the first of them shoots for all. */
  readonly isStill: boolean;
  nowDead = false;
  /** When it last lost troops. */
  struckAt = -Infinity;
  private readonly formation: readonly Point[];
  private readonly walker: Walker;
  private aim: { skill: Skill; target: Soldier } | undefined;
  private readonly orders: Orders = { target: () => this.aim?.target.at, strike: (from) => this.shoot(from) };

  constructor(
    private readonly ground: Ground,
    readonly hero: BattleHeroResult,
    at: Point,
    direction: number,
    num = hero.num,
  ) {
    const { clock } = ground;
    const inwards = hero.attack ? Direction.RIGHT : Direction.LEFT;
    const clips = ground.clipsOf(hero);
    this.formation = clips > 0 ? formationOf(BattleInfo.getTroopZheng(hero.troopId)) : [];
    this.isStill = clips === 1;
    this.num.value = num;
    this.walker = new Walker(clock, at);
    this.figures = this.formation
      .slice(0, figuresKept(this.formation.length, num, hero.num))
      .map((offset) => ({ offset, man: new SoldierLit(clock, plus(at, offset), inwards), order: Math.random() }))
      .sort((a, b) => a.order - b.order);
    for (const { man } of this.figures) man.stand(direction);

    this.heroMan = new SoldierLit(clock, this.heroPost(HERO_POST.offstage, at.y), inwards);
    this.heroMan.walkTo(this.heroPost(HERO_POST.halt, at.y), HERO_WALK_MS);
    clock.after(HERO_WALK_MS, () => this.nowDead || this.heroMan.stand());
  }

  get at(): Point {
    return this.walker.at;
  }

  get troopId(): number {
    return this.hero.troopId;
  }

  get isMelee(): boolean {
    return BattleInfo.getTroopType(this.troopId) === BattleInfo.TYPE_NEAR;
  }

  move(to: Point, ms: number): void {
    this.aim = undefined;
    this.walker.walkTo(to, ms);
    for (const { man, offset } of this.figures) man.walkTo(plus(to, offset), ms);
  }

  attack(skill: Skill, target: Soldier): void {
    const { clock, effects } = this.ground;
    const { at } = target;
    if (this.isMelee) {
      clock.after(MELEE_HIT_MS, () => {
        effects.flash(skill.effect, at);
        effects.sound(BattleInfo.getSkillHitSound(this.troopId));
      });
    }
    if (this.nowDead) return;
    this.aim = { skill, target };
    const direction = getDirection(this.at.x, this.at.y, at.x, at.y);
    const [first] = this.figures;
    if (first && this.isStill) this.shoot(first.man.at);
    else for (const { man } of this.figures) man.startPlay(direction, this.orders);
  }

  /** Takes the count that is left after a loss. */
  dead(left: number): void {
    this.ground.effects.setHp(this.hero, this.num.value - left, plus(this.at, LOSS_RISE));
    this.num.value = left;
    this.struckAt = this.ground.clock.now;
    const kept = left > 0 ? figuresKept(this.formation.length, left, this.hero.num) : 0;
    for (const { man } of this.figures.slice(kept)) man.dead();
    if (left <= 0 && !this.nowDead) this.deadFin();
  }

  over(): void {
    this.walker.stop();
    for (const { man } of this.figures) man.stand();
  }

  private shoot(from: Point): void {
    if (this.aim && !this.isMelee) this.ground.effects.fire(this, this.aim.skill, from, this.aim.target.at);
  }

  private deadFin(): void {
    const { clock, effects } = this.ground;
    this.nowDead = true;
    this.walker.stop();
    effects.flash(DEATH_EFFECT, this.at, DEATH_EFFECT_MS);
    effects.sound('death');
    this.heroMan.walkTo(this.heroPost(HERO_POST.offstage, this.heroMan.at.y), HERO_WALK_MS);
    clock.after(HERO_WALK_MS, () => this.heroMan.dead());
    clock.after(CLEAR_MS, () => {
      this.shown.value = false;
    });
  }

  private heroPost(inset: number, y: number): Point {
    return { x: this.hero.attack ? inset : this.ground.width - inset, y };
  }
}
