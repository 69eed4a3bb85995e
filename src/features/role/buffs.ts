/*
 * Ties each buff to the items that start it, and sends the request that fits the buff. The status
 * page draws its grid from the table and hands the chosen item to startBuff.
 */
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { BuffConstants } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { ItemTypeManager } from '@/rules/items/ItemTypeManager';
import { ask } from '@/ui';

export interface BuffKind {
  /**
   * Identifies the buff in the player's buffers, in the name texts and in startBuff.
   */
  readonly type: number;
  /** The items that start it. */
  readonly items: () => readonly ItemType[];
}

/**
 * The table below takes the getters uncalled, so a list is made only when someone asks for it.
 * They are called apart from this object and can't count on it as their `this`.
 */
const groups = ItemTypeManager.instance;

/**
 * The order is that of the grid, and the first entry is the one selected when the lord's window
 * opens.
 */
export const BUFFER_CONSTANTS: readonly BuffKind[] = [
  { type: BuffConstants.FIEF_INCREASE_COPPER_PRODUCE, items: groups.getTradeItems },
  { type: BuffConstants.FIEF_INCREASE_FOOD_PRODUCE, items: groups.getGrainFoodItems },
  { type: BuffConstants.PLAYER_FIEF_NO_WAR, items: groups.getMianZhanItems },
  { type: BuffConstants.PLAYER_INCREASE_ATTACK, items: groups.getZhanGuItems },
  { type: BuffConstants.PLAYER_INCREASE_DEFEND, items: groups.getZhenFaItems },
  { type: BuffConstants.PLAYER_INCREASE_BATTLE_GAIN, items: groups.getBattleFieldCleanItems },
  { type: BuffConstants.PLAYER_INCREASE_BATTLE_EXP, items: groups.getBattleFieldMemoirItems },
  { type: BuffConstants.PLAYER_CAPTIVE_RATE, items: groups.getSurrenderItems },
  { type: BuffConstants.PLAYER_DESTROY_FIEF_BUILDING, items: groups.getRevengeItems },
  { type: BuffConstants.PLAYER_ROB_FIEF_RESORUCE, items: groups.getWoodenOxItems },
];

/** The two buffs of production belong to the fief in view; the others to the player. */
export function startBuff(type: number, { itemId }: ItemType): void {
  // Read when the item is used, so the buff goes to the fief that is current at that moment.
  const fiefId = FieldData.instance.lastId.value;
  if (type === BuffConstants.FIEF_INCREASE_COPPER_PRODUCE) ask(request.resource_addCopperBuff(fiefId, itemId));
  else if (type === BuffConstants.FIEF_INCREASE_FOOD_PRODUCE) ask(request.resource_addFoodBuff(fiefId, itemId));
  else ask(request.item_useItem(itemId));
}
