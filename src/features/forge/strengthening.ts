import { EquipManager } from '@/game/equipment/EquipManager';
import { requireThing } from '@/game/items/costs';
import type { Need } from '@/game/items/needs';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { EquipConstants, ItmeType, type PlayerEquipBean } from '@/protocol';
import { strengthPrice } from '@/rules/equipment/strengthPrice';
import { DialogCtrl } from '@/ui';
import { t } from './wording';

function stoneOf(equip: PlayerEquipBean): string {
  const qualityStone = equip.quality > 0 ? EquipManager.instance.getItemidfromQuality(equip) : undefined;
  return qualityStone ?? EquipConstants.STRENGTH_EQUIP_ITEM;
}

/** What the next attempt on a piece takes. */
export function strengthCosts(equip: PlayerEquipBean): [currency: Need, stones: Need] {
  const { currency, amount, stones } = strengthPrice(equip, EquipManager.instance.getAppointQuality());
  return [
    { type: ItmeType.resource, id: ResourceKeys[currency], count: amount },
    { type: ItmeType.item, id: stoneOf(equip), count: stones },
  ];
}

/** Whether so many attempts may be asked for, each at today's price. If not, tells the player why. */
export function mayStrengthen(equip: PlayerEquipBean, attempts: number): boolean {
  if (equip.maxLevel) {
    DialogCtrl.instance.showMsg(t('ui_equip.装备已达最大等级提示'));
    return false;
  }
  return strengthCosts(equip).every(({ type, id, count }) => requireThing(type, id, count * attempts));
}
