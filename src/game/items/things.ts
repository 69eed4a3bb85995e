import { EquipManager } from '@/game/equipment/EquipManager';
import { FieldManager } from '@/game/fief/FieldManager';
import { toResourceKey } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { ItmeType } from '@/protocol';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { texts } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { ItemStorage } from './ItemStorage';

const equipTexts = texts('ui_equip');
const heroTexts = texts('ui-hero');

/** An item id, an equipment template id, a troop id or a resource key. */
export type ThingId = string | number;

/** What a cell and its detail bubble show of a thing. */
export interface ItemDetailInfo {
  readonly type: ItmeType;
  readonly name: string;
  readonly icon: ThingId;
  readonly des: string;
  /** How many the player owns. */
  readonly num: number;
  /** Of equipment and heroes: the colour of the frame. */
  readonly quality?: number;
}

type Details = Omit<ItemDetailInfo, 'type'>;

/** The server may know things that our tables lack. */
const unknown = (icon: ThingId, num = 0): Details => ({ name: '未知物品', icon, des: '', num });

const DESCRIBERS: Record<ItmeType, (id: ThingId) => Details> = {
  item(id) {
    const item = ItemTypeManager.instance.getType(id);
    const num = ItemStorage.instance.getCount(String(id));
    return item ? { name: item.name, icon: item.icon, des: item.des, num } : unknown(id, num);
  },

  equip(id) {
    const equip = EquipManager.instance.getType(String(id));
    if (!equip) return inGeneral(equipTexts, 'ui_equip_all');
    const num = EquipManager.instance.getPlayerEquipsByIdCount(equip.equipId);
    return { name: equip.name, icon: equip.icon, des: equip.desc, num, quality: equip.quality };
  },

  resource(id) {
    const key = toResourceKey(id);
    if (key === undefined) return unknown(id);
    const num = Resources.instance.getResourcesBeanOFid(key);
    return { name: ResourcesInfo.getResourceName(key), icon: key, des: ResourcesInfo.getResourceDes(key), num };
  },

  troop(id) {
    const troopId = Number(id);
    const info = BarracksInfo.instance;
    const num = FieldManager.instance.getAllTroopById(troopId);
    return { name: info.getTroopName(troopId), icon: troopId, des: info.getTroopDesc(troopId), num };
  },

  hero: () => inGeneral(heroTexts, 'ui_hero_all'),
};

function inGeneral(t: (key: string) => string, prefix: string): Details {
  return { name: t(`${prefix}_name`), icon: t(`${prefix}_icon`).trim(), des: t(`${prefix}_desc`), num: 0 };
}

/** Heroes, and equipment whose id has no rule (such as "all"), are described in general. */
export function describeThing(type: ItmeType, id: ThingId): ItemDetailInfo {
  return { type, ...DESCRIBERS[type](id) };
}

/** The kind of an id in a field that may hold an item, a piece of equipment or a resource. */
export function kindOf(id: ThingId): ItmeType {
  if (ItemTypeManager.instance.getType(id)) return ItmeType.item;
  if (toResourceKey(id) !== undefined) return ItmeType.resource;
  return EquipManager.instance.getType(String(id)) ? ItmeType.equip : ItmeType.item;
}
