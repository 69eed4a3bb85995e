import type { Cells } from '../tables/cells';

type Identity = '-id' | '-name' | '-troopType' | '-quality' | '-icon' | '-nation';
type Figures = '-manager' | '-power' | '-intelli' | '-glamour' | '-politics' | '-growth' | '-escape' | '-loyalty';

/** A famous hero. "-troopType" is a troop id; "-skills" holds "condition:effect:level" entries joined by commas. */
export interface HeroRow extends Cells<Identity | Figures | '-skill' | '-skills'> {
  npc: Cells<'-id' | '-mainTroop' | '-mainAttribute'>;
}

declare module '../tables/JsonLoad' {
  interface JsonTables {
    herodata: HeroRow[];
  }
}
