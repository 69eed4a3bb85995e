export { EquipAdvanceView } from './EquipAdvanceView';
export { EquipHandleView } from './EquipHandleView';
export { EquipStrengthenDetailView } from './EquipStrengthenDetailView';

type Own = typeof import('./screens');
declare module '@/ui/screens/names' {
  interface Screens extends Own {}
}
