/*
 * Turns the reward fields of chests, mails, sign-in days, arena ranks, drops, titles and shop
 * goods into one flat list of RewardLine. Amounts pass through resourceLines and come first;
 * items, equipment and then heroes or troops follow where the record has them. Nothing is granted
 * or stored here: describeLine takes the lines from here to name and count them.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { listAmounts, type ResourceAmounts, ResourceKeys } from '@/game/resources/ResourceKey';
import {
  type AthleticItem,
  type DropResult,
  type DropTroop,
  type HeroBean,
  KeyValueBean,
  type MailBean,
  type MallItemBean,
  type OpenChestResponse,
  PlayerItem,
  type PlayerTroop,
  present,
  type SignBaoBean,
  type SignDayBean,
  type TitleInfoResponse,
} from '@/protocol';

/** An item or a resource, equipment, a hero or troops, told apart by the record's kind. */
export type RewardLine = PlayerItem | KeyValueBean | HeroBean | PlayerTroop | DropTroop;

/** One line for each amount gained, in the order written. Merit alone can also be lost, and is listed then too. */
export function resourceLines(amounts: ResourceAmounts): PlayerItem[] {
  // A resource becomes an item whose id and icon are both its key as text. Merit of -5 stays,
  // while honor of -5 is dropped, as is an amount of 0.
  return listAmounts(amounts)
    .filter(({ key, amount }) => (key === ResourceKeys.merit ? amount !== 0 : amount > 0))
    .map(({ key, amount }) => PlayerItem.create({ itemId: String(key), icon: String(key), count: amount }));
}

/**
 * Reads ids parted by commas and keeps their order. Text that is no number parses to NaN, and an
 * id for which the fief has no hero adds nothing.
 */
function herosOf(ids = ''): HeroBean[] {
  return ids.split(',').flatMap((id) => FieldManager.instance.getHeroBean(Number.parseInt(id, 10)) ?? []);
}

/** Every kind of record writes its rewards in its own way; lists need them in one. */
export const AwardManager = {
  getArawdOfOpenChest(chest: OpenChestResponse): RewardLine[] {
    const { gold, silver, copper, food, prestige, honor, items, equips, hero } = chest;
    return [
      ...resourceLines({ gold, silver, copper, food, merit: prestige, honor }),
      ...present(items),
      ...present(equips),
      ...(hero ? [hero] : []),
    ];
  },

  // Without a current title both amounts are undefined, which is not above 0, so the list is
  // empty.
  getAwardOfTitleInfo({ currTitle }: TitleInfoResponse): RewardLine[] {
    return resourceLines({ copper: currTitle?.salaryCopper, food: currTitle?.salaryFood });
  },

  getAwardOfMailBean({ gold, silver, copper, food, items, equips, heroBeanList }: MailBean): RewardLine[] {
    return [
      ...resourceLines({ gold, silver, copper, food }),
      ...present(items),
      ...present(equips),
      ...herosOf(heroBeanList),
    ];
  },

  getAwardOfSignDayBean(day: SignDayBean | SignBaoBean): RewardLine[] {
    const { gold, exp, silver, copper, food, tech, awardList, equips } = day;
    return [...resourceLines({ gold, exp, silver, copper, food, tech }), ...present(awardList), ...present(equips)];
  },

  getAwardOfAthleticItem({ gold, exp, silver, cooper, food, tech, items, equips }: AthleticItem): RewardLine[] {
    return [...resourceLines({ gold, exp, silver, copper: cooper, food, tech }), ...present(items), ...present(equips)];
  },

  getAwardOfDropResult(drop: DropResult | undefined): RewardLine[] {
    if (!drop) return [];
    const { gold, exp, silver, copper, prestige, food, tech, items, equips, dropTroops } = drop;
    // The order of the keys is the order of the lines: exp 4, copper 10, prestige 3 as merit, then
    // food 7.
    return [
      ...resourceLines({ gold, exp, silver, copper, merit: prestige, food, tech }),
      ...present(items),
      ...present(equips),
      ...present(dropTroops),
    ];
  },

  // Equipment goes before the item, and a single line with a count of 1 comes out. KeyValueBean is
  // the kind that describeLine takes for equipment.
  getAwardOfMallItemBean({ equipId, equipIdIcon, itemId, itemIdIcon }: MallItemBean): RewardLine[] {
    if (equipId) return [KeyValueBean.create({ id: equipId, icon: equipIdIcon, value: 1 })];
    return [PlayerItem.create({ itemId, icon: itemIdIcon, count: 1 })];
  },
};
