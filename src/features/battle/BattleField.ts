import { type Signal, signal } from '@preact/signals';
import { HeroInfo } from '@/game/heroes/HeroInfo';
import type { Point } from '@/platform/canvas/geometry';
import { TICK_MS } from '@/rules/battle/reportFormat';
import { colored, texts } from '@/rules/text';
import { MapConst } from '@/rules/world/MapConst';
import { areaEffectOf, skillOf, unitArt } from './art';
import { Effects } from './Effects';
import type { Action } from './parseActions';
import type { BattleHeroResult, BattleReport, Strengths } from './parseReport';
import { Soldier } from './Soldier';
import { Timeline } from './Timeline';
import { TipsControl } from './TipsControl';

const t = texts('ui-fight');

export const CELL_SIZE = MapConst.GRID_WIDTH_TILE;
export const PLAIN_QUALITY = 1;

/** Who watches a play, and what outlasts it. */
export interface Audience {
  readonly playerId: number;
  readonly strengths: Signal<Strengths>;
  sound(name: string): void;
}

/** What a play needs to know of the pictures that were loaded for it. */
export interface Scenery {
  readonly width: number;
  /** How many animations an atlas holds; 0 for one that is missing. */
  clipsIn(atlas: string): number;
}

/** The state of one play of a report. Playing again takes a new one. */
export class BattleField {
  readonly clock = new Timeline();
  readonly effects: Effects;
  readonly soldiers = signal<readonly Soldier[]>([]);
  /** When the canvas was last drawn, which under a window is seldom. The writing on the field keeps step with it. */
  readonly drawnAt = signal(0);
  readonly tips = new TipsControl(this.clock);

  constructor(
    readonly report: BattleReport,
    private readonly scenery: Scenery,
    private readonly audience: Audience,
  ) {
    this.effects = new Effects(this.clock, audience.sound);
  }

  get width(): number {
    return this.scenery.width;
  }

  clipsOf(hero: BattleHeroResult): number {
    return this.scenery.clipsIn(unitArt(hero, this.report).troop);
  }

  getSoldierById(id: number): Soldier | undefined {
    return this.soldiers.value.find(({ hero }) => hero.battleId === id);
  }

  /** An action that names a unit which is not on the field does nothing. */
  submit(action: Action): void {
    switch (action.kind) {
      case 'enter':
        this.enter(action.id, action.cell, action.direction);
        break;
      case 'move':
        this.getSoldierById(action.id)?.move(this.centreOf(action.cell), action.ticks * TICK_MS);
        break;
      case 'attack':
        this.attack(action);
        break;
      case 'dead':
        this.dead(action.id, action.left);
        break;
      case 'effect':
        for (const cell of action.cells) this.effects.flash(areaEffectOf(action.effectId), this.centreOf(cell));
        break;
      case 'hp':
        this.audience.strengths.value = { attack: action.attack, defence: action.defence };
    }
  }

  over(): void {
    for (const soldier of this.soldiers.value) soldier.over();
  }

  /** Rows are counted from the top, while y grows upwards. */
  private centreOf({ x, y }: Point): Point {
    return { x: (x + 0.5) * CELL_SIZE, y: (this.report.rows - y - 0.5) * CELL_SIZE };
  }

  private enter(id: number, cell: Point, direction: number): void {
    const hero = this.report.heros.findLast(({ battleId }) => battleId === id);
    const former = this.soldiers.value.find((soldier) => soldier.hero === hero);
    if (!hero || former?.nowDead) return;
    const others = this.soldiers.value.filter((soldier) => soldier !== former);
    this.soldiers.value = [...others, new Soldier(this, hero, this.centreOf(cell), direction, former?.num.value)];
    if (hero.heroQuality !== PLAIN_QUALITY) this.announce(hero, 'ui_fight.我方进入战场', 'ui_fight.敌方进入战场');
  }

  private attack(action: Extract<Action, { kind: 'attack' }>): void {
    const [attacker, target] = [this.getSoldierById(action.id), this.getSoldierById(action.targetId)];
    if (!attacker || !target) return;
    if (action.crit) {
      this.effects.setBao(attacker.at);
      this.effects.sound('crit');
    }
    attacker.attack(skillOf(attacker.troopId, action), target);
  }

  private dead(id: number, left: number): void {
    const soldier = this.getSoldierById(id);
    soldier?.dead(Math.max(0, left));
    if (soldier && left <= 0) this.announce(soldier.hero, 'ui_fight.我方退出战场', 'ui_fight.敌方退出战场');
  }

  private announce({ playerid, heroName, heroQuality }: BattleHeroResult, ownKey: string, otherKey: string): void {
    const key = playerid === this.audience.playerId ? ownKey : otherKey;
    const color = HeroInfo.instance.getNameColor(heroQuality);
    this.tips.addTips(t.rich(key, { heroName: color ? colored(color, heroName) : heroName }));
  }
}
