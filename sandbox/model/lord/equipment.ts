/*
 * Keeps the pieces of equipment each lord owns and works out what the client sees of them. Only
 * kind, level and wearer are stored with the id; `pieceRecord` derives bonuses, prices and salvage
 * afresh for every push. Adding, updating and removing change the state first and then announce
 * the piece. Who wears what is told by `heroId` on the piece alone, and `wornBy` searches by it.
 */
import { DepartEquipBean, DepartItemBean, EquipConstants, ExceptionCode, PlayerEquipBean } from '@/protocol';
import { EquipTypeManager } from '@/rules/equipment/EquipTypeManager';
import type { EquipType } from '@/rules/tables/EquipType';
import { type Lord, lordState, refuse } from '../../core';
import { ADDED, REMOVED, UPDATED } from '../changes';

export interface Piece {
  id: number;
  equipId: string;
  level: number;
  /** The wearer; 0 for nobody. */
  heroId: number;
}

export const TOP_PIECE_LEVEL = 30;
/** From this quality on, a piece past its `flagLv` is strengthened with gold. */
export const GOLD_STRENGTHENED_QUALITY = 6;
const GAIN_PER_LEVEL = 0.1;
/**
 * Each name is completed to a field such as `attackAdd` or `attackStren`, so a new one needs both
 * fields on the record and the first on the kind.
 */
const BONUSES = ['attack', 'defend', 'hp', 'power', 'intelli', 'manage'] as const;

export const piecesOf = lordState('equipment', (): Piece[] => []);

export function equipKind(equipId: string): EquipType {
  return EquipTypeManager.instance.getType(equipId) ?? refuse('没有这种装备');
}

export function pieceOf(lord: Lord, id: number): Piece {
  return piecesOf(lord).find((piece) => piece.id === id) ?? refuse('装备不存在', ExceptionCode.NOT_ENOUGH_EQUIP);
}

/**
 * Quality 3 at level 4 yields 500 * 3 * 5 = 7,500 copper and 7 to 10 stones.
 */
function salvage(quality: number, level: number): DepartEquipBean {
  const stones = { item: EquipConstants.STRENGTH_EQUIP_ITEM, itemMin: quality + level, itemMax: 2 * quality + level };
  return DepartEquipBean.create({ copper: 500 * quality * (level + 1), items: [DepartItemBean.create(stones)] });
}

/** The piece with its bonuses, the price of its next strengthening and what decomposing it yields. */
export function pieceRecord(piece: Piece): PlayerEquipBean {
  const kind = equipKind(piece.equipId);
  const { quality, icon, flagLv } = kind;
  // Prices are for reaching this level: levels 1 to 3 take one stone each, 4 to 6 two. They are
  // filled in at the top level as well, where `maxLevel` is set.
  const nextLevel = piece.level + 1;
  const record = PlayerEquipBean.create({
    ...piece,
    quality,
    icon,
    flagLv,
    maxLevel: piece.level >= TOP_PIECE_LEVEL,
    copper: 200 * quality * nextLevel,
    gold: 2 * nextLevel,
    itemCount: Math.ceil(nextLevel / 3),
    depart: salvage(quality, piece.level),
  });
  for (const bonus of BONUSES) {
    // A base of 25 gains 3 a level, as 2.5 is rounded up, and so stands at 25 + 3 * 4 = 37 at
    // level 4. A base of 0 stays 0.
    const gain = Math.ceil(kind[`${bonus}Add`] * GAIN_PER_LEVEL);
    record[`${bonus}Stren`] = gain;
    record[`${bonus}Add`] = kind[`${bonus}Add`] + gain * piece.level;
  }
  return record;
}

/**
 * With a `heroId` of 0 this lists the pieces nobody wears.
 */
export const wornBy = (lord: Lord, heroId: number) => piecesOf(lord).filter((piece) => piece.heroId === heroId);

function announce(lord: Lord, piece: Piece, updateType: number): void {
  lord.push('EquipUpdate', { playerEquip: pieceRecord(piece), updateType });
}

export function addPiece(lord: Lord, equipId: string, { level = 0, heroId = 0 } = {}): Piece {
  // An unknown `equipId` is refused here, before the piece joins the list.
  const piece = { id: lord.realm.nextId(), equipId: equipKind(equipId).equipId, level, heroId };
  piecesOf(lord).push(piece);
  announce(lord, piece, ADDED);
  return piece;
}

/**
 * Changes the stored piece itself and checks nothing, so limits on level or wearer are up to the
 * caller.
 */
export function updatePiece(lord: Lord, piece: Piece, changes: Partial<Omit<Piece, 'id'>>): void {
  announce(lord, Object.assign(piece, changes), UPDATED);
}

export function removePiece(lord: Lord, piece: Piece): void {
  piecesOf.set(
    lord,
    piecesOf(lord).filter(({ id }) => id !== piece.id),
  );
  announce(lord, piece, REMOVED);
}
