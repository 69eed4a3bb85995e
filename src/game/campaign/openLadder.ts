import { openView, PanelConst } from '@/ui';
import { PractiseManager } from './PractiseManager';

/** Opens the ladder at the next stage to fight. */
export function openLadder(): void {
  openView(PanelConst.PractiseDefenceView, { gid: PractiseManager.instance.getPlayerBean().maxExerId });
}
