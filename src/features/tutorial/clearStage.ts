import { anchors, screens } from '@/ui';

/** The registry does not know the standard questions. */
export function dismissQuestion() {
  anchors.element('ConfirmDialog/btn_close')?.click();
}

/** Leaves only the main scene's own screens. */
export function clearStage() {
  dismissQuestion();
  screens.closeAll();
}
