import { FormationManager } from '@/game/formations/FormationManager';
import { texts } from '@/rules/text';
import { DialogCtrl, openView, PanelConst } from '@/ui';
import type { Mission } from './Mission';

const t = texts('ui-hero');

/** Whether any hero stands in a formation. If none does, the player is told. */
export function requireFormation(): boolean {
  const hasHeroes = FormationManager.instance.getHas();
  if (!hasHeroes) DialogCtrl.instance.showMsg(t('未部署武将'));
  return hasHeroes;
}

/** Opens the hero picker for a mission, provided that there is a hero to pick. */
export function pickHeroesFor(mission: Mission): boolean {
  if (!requireFormation()) return false;
  openView(PanelConst.HeroSelectListView, { mission });
  return true;
}
