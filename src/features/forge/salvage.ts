import { describeThing, type ItemDetailInfo } from '@/game/items/things';
import { listAmounts } from '@/game/resources/ResourceKey';
import { type DepartEquipBean, ItmeType, present } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { t } from './wording';

interface Salvage {
  readonly info: ItemDetailInfo;
  /** As written under its picture. */
  readonly amount: string;
  /** As written in a sentence. */
  readonly phrase: string;
}

/** What decomposing a piece yields: copper, food, then each item that the tables know. */
export function salvageOf(depart: DepartEquipBean | undefined): Salvage[] {
  const resources = listAmounts({ copper: depart?.copper, food: depart?.food })
    .filter(({ amount }) => amount > 0)
    .map(({ key, amount }) => {
      const info = describeThing(ItmeType.resource, key);
      return { info, amount: String(amount), phrase: `${info.name}${amount}` };
    });
  const items = present(depart?.items).flatMap(({ item, itemMin, itemMax }) => {
    if (!item || !ItemTypeManager.instance.getType(item)) return [];
    const info = describeThing(ItmeType.item, item);
    const phrase = `${info.name}${itemMin}-${itemMax}${t('ui_equip.数量单位')}`;
    return { info, amount: `${itemMin}~${itemMax}`, phrase };
  });
  return [...resources, ...items];
}

export function decomposeQuestion(depart: DepartEquipBean | undefined): string {
  const phrases = salvageOf(depart).map(({ phrase }) => `${phrase} `);
  return t('ui_equip.分解可获得道具', { item: phrases.join('') });
}
