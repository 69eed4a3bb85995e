/*
 * Turns a reward line into what a list shows: the description of the thing and its number, which
 * countLabel then words. The kind of record decides which field holds the id and which the count.
 */
import { describeThing, type ItemDetailInfo, kindOf } from '@/game/items/things';
import { HeroBean, ItmeType, KeyValueBean, PlayerItem, PlayerTroop } from '@/protocol';
import type { RewardLine } from './AwardManager';

export interface DescribedLine {
  readonly info: ItemDetailInfo;
  /** How many the line gives. */
  readonly count: number;
}

export function describeLine(line: RewardLine): DescribedLine {
  if (PlayerItem.is(line)) {
    const id = line.itemId ?? '';
    return { info: describeThing(kindOf(id), id), count: line.count };
  }
  if (KeyValueBean.is(line)) return { info: describeThing(ItmeType.equip, line.id ?? ''), count: line.value };
  if (HeroBean.is(line)) {
    const { name = '', iconId: icon, quality } = line;
    // The hero's own name, icon and quality have to follow the spread, or the general ones would
    // win.
    return { info: { ...describeThing(ItmeType.hero, line.id), name, icon, quality }, count: 1 };
  }
  // Only the two kinds of troops are left here. A drop counts by countS.
  return { info: describeThing(ItmeType.troop, line.troopId), count: PlayerTroop.is(line) ? line.count : line.countS };
}

/** Things are counted with a multiplication sign, troops without. */
export function countLabel({ info, count }: DescribedLine): string {
  return info.type === ItmeType.troop ? String(count) : `×${count}`;
}
