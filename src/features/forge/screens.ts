import { EquipAdvanceView } from './EquipAdvanceView';
import { EquipHandleView } from './EquipHandleView';
import { EquipStrengthenDetailView } from './EquipStrengthenDetailView';

export const screens = { EquipAdvanceView, EquipHandleView, EquipStrengthenDetailView };

type Own = typeof screens;
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
