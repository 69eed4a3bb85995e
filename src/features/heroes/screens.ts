import { CharacterDesDialog } from './CharacterDesDialog';
import { GetCaptiveDialog } from './GetCaptiveDialog';
import { GetHeroDialog } from './GetHeroDialog';
import { HeroAddPointView } from './HeroAddPointView';
import { HeroClassifyView } from './HeroClassifyView';
import { HeroEquipReplaceView } from './HeroEquipReplaceView';
import { HeroInfoNewView } from './HeroInfoNewView';
import { HeroLegatusView } from './HeroLegatusView';
import { HeroSelectedLegatusDailog } from './HeroSelectedLegatusDailog';
import { HeroSkillView } from './HeroSkillView';
import { HeroUpgradeSelectedView } from './HeroUpgradeSelectedView';
import { HeroUpgradeView } from './HeroUpgradeView';
import { HeroWineView } from './HeroWineView';
import { LegatusDesDialog } from './LegatusDesDialog';
import { RebirthDialog } from './RebirthDialog';
import { UseExpBookDialog } from './UseExpBookDialog';

export const screens = {
  CharacterDesDialog,
  GetCaptiveDialog,
  GetHeroDialog,
  HeroAddPointView,
  HeroClassifyView,
  HeroEquipReplaceView,
  HeroInfoNewView,
  HeroLegatusView,
  HeroSelectedLegatusDailog,
  HeroSkillView,
  HeroUpgradeSelectedView,
  HeroUpgradeView,
  HeroWineView,
  LegatusDesDialog,
  RebirthDialog,
  UseExpBookDialog,
};

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
