import { FormationManager } from '@/game/formations/FormationManager';
import { texts } from '@/rules/text';

const t = texts('ui-hero');
const POSITIONS = 5;

/** The title that a hero's place in a formation gives him, if he has one. */
export function formationTitle(heroId: number): string | undefined {
  const place = FormationManager.instance.getColOfid(heroId);
  return place && t(`hero_formation_title_${POSITIONS * (place.col - 1) + place.index - 1}`);
}
