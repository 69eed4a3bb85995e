import { FormationManager } from '@/game/formations/FormationManager';
import { type HeroBean, HeroConstants } from '@/protocol';

export const isIdle = ({ status }: HeroBean) => status === HeroConstants.HERO_STATUS_IDLE;

/** At home, and fully in the lord's service. */
export const isAtHand = (hero: HeroBean) => isIdle(hero) && hero.isGet === 0;

/** Whether a hero can take a post: he is at hand, nobody's deputy, and in no formation. */
export const isWithoutPost = (hero: HeroBean) =>
  isAtHand(hero) && hero.parentsId === 0 && !FormationManager.instance.getHasById(hero.id);
