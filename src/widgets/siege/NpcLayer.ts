/*
 * Draws a standing figure for each NPC whose type has a loaded picture set, and skips the others.
 * Loading draws nothing by itself, so `show` must be called after `load`; from then on `update`
 * passes the clock to the figures at their fixed places.
 */
import { Container } from 'pixi.js';
import type { Point } from '@/platform/canvas/geometry';
import type { Scope } from '@/platform/Scope';
import type { MapNpcAtkBean } from '@/protocol';
import { Animation } from '@/rules/battle/ArrowUtils';
import type { SiegeGrid } from '@/rules/siege/SiegeGrid';
import { MarchState } from '@/rules/world/marchWay';
import { MarchSprite } from '../map/MarchSprite';
import { Riders } from '../map/Riders';
import { UNSCALED } from './PictureLayer';

const TYPES = [1, 2, 3, 4];
const LIFT = 35;

/** The server's own troops, who stand and face the city. Until `load` has succeeded none is drawn. */
export class NpcLayer extends Container {
  private figures = new Map<number, Riders>();
  private standing: { sprite: MarchSprite; at: Point }[] = [];

  constructor(private readonly grid: SiegeGrid) {
    super();
  }

  async load(scope: Scope): Promise<void> {
    const figureOf = async (type: number) => [type, await Riders.load(scope, `pred/soldier/${type}`)] as const;
    // The map is replaced only when all the types have arrived: if one fails, the promise rejects
    // and the old map stays.
    this.figures = new Map(await Promise.all(TYPES.map(figureOf)));
  }

  show(npcs: readonly MapNpcAtkBean[], city: Point): void {
    // Each call replaces the whole troop. Destroying a sprite also takes it out of this container,
    // and the new list keeps `update` from reaching it.
    for (const { sprite } of this.standing) sprite.destroy();
    this.standing = npcs.flatMap((npc) => {
      const figure = this.figures.get(npc.type);
      if (!figure) return [];
      const { x, y } = this.grid.pointOf(npc);
      const [sprite, at] = [this.addChild(new MarchSprite(figure)), { x, y: y + LIFT }];
      sprite.scale.set(UNSCALED);
      // The facing is set once, from the city passed in, so a city that moves needs another
      // `show`.
      sprite.setAni(MarchState.HOSTILE, at, city, Animation.STAND);
      return [{ sprite, at }];
    });
  }

  update(now: number): void {
    for (const { sprite, at } of this.standing) sprite.update(at, now);
  }
}
