export { CharacterDesDialog } from './CharacterDesDialog';
export { GetCaptiveDialog } from './GetCaptiveDialog';
export { GetHeroDialog } from './GetHeroDialog';
export { HeroAddPointView } from './HeroAddPointView';
export { HeroClassifyView } from './HeroClassifyView';
export { HeroEquipReplaceView } from './HeroEquipReplaceView';
export { HeroInfoNewView } from './HeroInfoNewView';
export { HeroLegatusView } from './HeroLegatusView';
export { HeroSelectedLegatusDailog } from './HeroSelectedLegatusDailog';
export { HeroSkillView } from './HeroSkillView';
export { HeroUpgradeSelectedView } from './HeroUpgradeSelectedView';
export { HeroUpgradeView } from './HeroUpgradeView';
export { HeroWineView } from './HeroWineView';
export { LegatusDesDialog } from './LegatusDesDialog';
export { RebirthDialog } from './RebirthDialog';
export { UseExpBookDialog } from './UseExpBookDialog';

/**
 * The type of this very module, so every screen exported above is included under its export name
 * and no second list has to be kept in step.
 */
type Own = typeof import('./screens');
/**
 * Merges those names into the Screens interface declared there. This works on types alone and adds
 * nothing at run time.
 */
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
