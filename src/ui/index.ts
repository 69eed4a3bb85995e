export { type AnchorPath, anchors, type StageRect } from './anchors';
export { currentScene, type SceneName } from './currentScene';
export { ask, askQuietly, ignoreRefusal, toastRefusal } from './dialogs/ask';
export { DialogCtrl } from './dialogs/DialogCtrl';
export { Loadbar } from './dialogs/Loadbar';
export { LongInfoDialog } from './dialogs/LongInfoDialog';
export { FrameworkCanvas } from './FrameworkCanvas';
export { guide, type TapMoment } from './guide';
export * from './kit';
export { MainConst, MainType } from './MainConst';
export { Stage } from './Stage';
export { BaseDialog } from './screens/BaseDialog';
export { BaseView } from './screens/BaseView';
export { DialogConst } from './screens/DialogConst';
export { FixtureConst } from './screens/FixtureConst';
export type { DataOf, DialogName, ScreenName, ViewName } from './screens/names';
export { PanelConst } from './screens/PanelConst';
export {
  closeDialog,
  closeView,
  openDialog,
  openView,
  openViewWithBar,
  type ScreenTable,
  screens,
} from './screens/ScreenRegistry';
export { embed } from './stack/embed';
export type { Layer } from './stack/layers';
export { pauseTaps } from './stack/pauseTaps';
export { Screen } from './stack/Screen';
