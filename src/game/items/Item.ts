import { ResourcesInfo } from '@/game/resources/ResourcesInfo';
import { ItmeType } from '@/protocol';
import type { ItemRoute } from '@/rules/items/itemget';
import { JsonLoad } from '@/rules/tables/JsonLoad';
import { describeThing, type ThingId } from './things';

/** The id of equipment, or of heroes, in general. */
export const ALL = 'all';

/** What the player has too little of. The amount held is that of its creation. */
export class Item {
  readonly name: string;
  readonly icon: ThingId;
  readonly des: string;
  readonly num: number;
  readonly quality: number | undefined;
  /** Says that there is not enough of it. */
  readonly tip: string;

  constructor(
    readonly id: ThingId,
    readonly type: ItmeType,
  ) {
    const { name, icon, des, num, quality } = describeThing(type, id);
    this.name = name;
    this.icon = icon;
    this.des = des;
    this.num = num;
    this.quality = quality;
    this.tip = ResourcesInfo.getResourceNo(name);
  }

  /** The ways to get it, if the game names any. */
  getList(): readonly ItemRoute[] | undefined {
    return JsonLoad.instance.getData('itemget')?.[this.type]?.[this.type === ItmeType.equip ? ALL : this.id];
  }
}
