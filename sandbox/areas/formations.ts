/*
 * Puts heroes on the formation board, takes them off and dismisses their troops. Heroes are
 * fetched through idleHeroOf before a change, so a refusal there leaves the board as it was.
 */
import type { HeroBean } from '@/protocol';
import { area, deeds, type Lord } from '../core';
import { assignTroops, heroIdAt, heroOf, idleHeroOf, placeHero, unplaceHero } from '../model';

declare module '../core/deeds' {
  interface Deeds {
    heroPlaced: { heroId: number };
  }
}

/**
 * Sets the number of troops to 0 but keeps the troop type.
 */
const disband = (lord: Lord, hero: HeroBean) => assignTroops(lord, hero, hero.troopId, 0);

/** A hero who is out cannot be moved from his place. */
function occupantOf(lord: Lord, formation: number, position: number): HeroBean | undefined {
  const heroId = heroIdAt(lord, formation, position);
  return heroId === undefined ? undefined : idleHeroOf(lord, heroId);
}

/** What the formation board changes. */
export default area({
  requests: {
    hero_deCommission({ lord }, formation, position, heroId) {
      // Called just for its refusal: an occupant who is out must not be displaced.
      occupantOf(lord, formation, position);
      const displacedId = placeHero(lord, formation, position, idleHeroOf(lord, heroId).id);
      // A displaced hero loses his troops, unlike one taken off by hero_unDeCommission, which does
      // not disband.
      if (displacedId !== undefined) disband(lord, heroOf(lord, displacedId));
      deeds.emit(lord, 'heroPlaced', { heroId });
    },

    hero_unDeCommission({ lord }, formation, position) {
      const occupant = occupantOf(lord, formation, position);
      // On an empty place the request does nothing.
      if (occupant) unplaceHero(lord, occupant.id);
    },

    hero_relieveTroop({ lord }, _fiefId, heroId) {
      disband(lord, idleHeroOf(lord, heroId));
    },
  },
});
