/*
 * Builds the texts of the heroes feature from the 'ui-hero' table, the item tables and the troop
 * names.
 */
import { HeroConstants, type PlayerItem, present, type SkillBean } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { TextUtils, texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';

export const t = texts('ui-hero');

export const LACK_COLOR = '#eb0e0e';

/** An item that our tables lack goes by its id. */
export const itemName = (itemId = '') => ItemTypeManager.instance.getType(itemId)?.name ?? itemId;

export function skillTitle({ name = '', troopId }: SkillBean): string {
  return `${name}(${BarracksInfo.instance.getTroopName(troopId).trim()})`;
}

export function dismissalText(name: string | undefined, items: (PlayerItem | undefined)[] | undefined): string {
  const item = present(items)
    .map(({ itemId, count }) => `${itemName(itemId)}+${count}`)
    .join('、');
  // Items are joined as in 洗髓丹+2、new+1, the second being an id without a table entry.
  const text = t('hero_properties.解雇成功', { name, item });
  // With no list at all, everything from the first full-width comma on is dropped, and with it the
  // clause about items.
  return items ? text : text.replace(/，.*/, '');
}

/** Why a hero cannot take this name, if there is a reason. */
export function nameRefusal(name: string, oldName: string | undefined): string | undefined {
  // The first reason found is the one told: empty, unchanged, too long, then special signs. A name
  // of exactly max characters passes.
  const max = HeroConstants.MAX_HERO_NAME_LENGTH;
  if (name === '') return t('hero_rename.空');
  if (name === oldName) return t('hero_rename.没有修改');
  if (name.length > max) return t('hero_rename.名称长度不符合限制的提示', { max });
  return TextUtils.filterSpecialSign(name) ? t('hero_rename.武将名称中含有特殊字符提示') : undefined;
}
