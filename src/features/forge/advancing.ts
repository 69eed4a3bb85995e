import { EquipManager } from '@/game/equipment/EquipManager';
import { isMet, itemNeeds, type Need } from '@/game/items/needs';
import { request } from '@/net';
import type { EquipType } from '@/rules/tables/EquipType';
import { ask, DialogCtrl, pauseTaps } from '@/ui';
import type { Piece } from './pieces';
import { t } from './wording';

interface Advance {
  /** The template that the piece becomes; none at the end of its line. */
  readonly target: EquipType | undefined;
  readonly needs: Need[];
}

export function advanceOf({ changeBean }: EquipType): Advance {
  return {
    target: EquipManager.instance.getType(changeBean?.afterChangeId),
    needs: itemNeeds(changeBean?.needItems),
  };
}

/** Whether a piece has a further stage at all. If not, says so. */
export function requireAdvanceRule({ type }: Piece): boolean {
  if (!type.changeBean) DialogCtrl.instance.showMsg('装备无法进阶');
  return type.changeBean !== undefined;
}

/** Asks for one attempt, or says why there can be none. */
export function tryAdvance(piece: Piece, succeeded: () => void) {
  if (!requireAdvanceRule(piece)) return;
  const canAdvance = advanceOf(piece.type).needs.every(isMet);
  if (!canAdvance) return DialogCtrl.instance.showMsg(t('ui_equip.无法进阶'));
  ask(request.equip_change(piece.equip.id), ({ success }) => {
    if (!success) return DialogCtrl.instance.showMsg(t('ui_advance.进阶失败提示'));
    succeeded();
    pauseTaps();
  });
}
