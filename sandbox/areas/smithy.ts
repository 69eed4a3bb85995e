/*
 * Serves the requests by which a lord strengthens a piece of equipment, turns it into another kind
 * or breaks it down. Each request looks the piece up with `pieceOf` and hands the work to the
 * model's helpers. `refuse` ends a request by throwing, so the checks and the payment stand before
 * the change they guard. A finished change is emitted as a deed, with the types that are added to
 * `Deeds` here.
 */
import { EquipConstants, present } from '@/protocol';
import { strengthPrice } from '@/rules/equipment/strengthPrice';
import { area, deeds, type Lord, refuse } from '../core';
import { Refusal } from '../core/Refusal';
import {
  equipKind,
  GOLD_STRENGTHENED_QUALITY,
  grant,
  type Piece,
  pay,
  pieceOf,
  pieceRecord,
  playerItems,
  type Reward,
  removePiece,
  updatePiece,
} from '../model';

declare module '../core/deeds' {
  interface Deeds {
    strengthened: { equipId: string; level: number };
    advanced: { equipId: string };
    decomposed: { equipId: string };
  }
}

/** Every attempt succeeds. Returns its line of the record. */
function strengthen(lord: Lord, piece: Piece): string {
  const record = pieceRecord(piece);
  if (record.maxLevel) refuse('装备已达到最大等级');
  const { currency, amount, stones } = strengthPrice(record, GOLD_STRENGTHENED_QUALITY);
  pay(lord, { [currency]: amount, items: { [EquipConstants.STRENGTH_EQUIP_ITEM]: stones } });
  updatePiece(lord, piece, { level: piece.level + 1 });
  // The deed and the returned line read `piece.level` after the update, and so does the next round
  // of `strengthenUpTo`. All of them rely on `updatePiece` changing this same object.
  deeds.emit(lord, 'strengthened', { equipId: piece.equipId, level: piece.level });
  return `强化至${piece.level}级`;
}

/** Prices rise with each level, so the series ends early when the lord's means do. */
function strengthenUpTo(attempts: number, lord: Lord, piece: Piece): string[] {
  // The first attempt stands outside the `try`, so a lord who cannot manage even one level gets
  // the refusal itself. With means for four levels out of ten, the fifth attempt throws a
  // `Refusal` and four records are returned.
  const records = [strengthen(lord, piece)];
  try {
    while (records.length < attempts) records.push(strengthen(lord, piece));
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
  return records;
}

function salvage(lord: Lord, piece: Piece): Pick<Reward, 'copper' | 'food' | 'items'> {
  const { depart } = pieceRecord(piece);
  const items = present(depart?.items).map((line) => [line.item, lord.realm.random.int(line.itemMin, line.itemMax)]);
  return { copper: depart?.copper, food: depart?.food, items: Object.fromEntries(items) };
}

export default area({
  requests: {
    equip_upgrade({ lord }, pieceId) {
      strengthen(lord, pieceOf(lord, pieceId));
    },
    equip_upgradeTenTimes: ({ lord }, pieceId) => ({
      equipUpgradeRecords: strengthenUpTo(10, lord, pieceOf(lord, pieceId)),
    }),

    equip_change({ lord, realm }, pieceId) {
      const piece = pieceOf(lord, pieceId);
      const { afterChangeId = '', rate, needItems } = equipKind(piece.equipId).changeBean ?? refuse('装备无法进阶');
      // The materials are paid before the roll, so a failed attempt uses them up. `rate` is a
      // percentage: 30 gives a chance of 0.3.
      pay(lord, { items: Object.fromEntries(present(needItems).map(({ itemId, count }) => [itemId, count])) });
      if (!realm.random.chance(Number(rate) / 100)) return { success: false };
      updatePiece(lord, piece, { equipId: afterChangeId });
      deeds.emit(lord, 'advanced', { equipId: afterChangeId });
      return { success: true };
    },

    equip_depart({ lord }, pieceId) {
      const piece = pieceOf(lord, pieceId);
      if (piece.heroId > 0) refuse('武将佩戴中的装备不能分解');
      // The amounts are rolled once, and the same `reward` is both granted and shown in the reply.
      // A second call to `salvage` could roll other numbers.
      const reward = salvage(lord, piece);
      removePiece(lord, piece);
      grant(lord, reward);
      deeds.emit(lord, 'decomposed', { equipId: piece.equipId });
      return { ...reward, items: playerItems(reward.items) };
    },
  },
});
