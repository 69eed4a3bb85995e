import { EquipManager } from '@/game/equipment/EquipManager';
import type { PlayerEquipBean } from '@/protocol';
import type { EquipType } from '@/rules/tables/EquipType';

/** By the position of the part filter; from 1 on, that is a template's `part`. */
export const PART_LABELS = ['全部', '武器', '盔甲', '头盔', '护腿', '戒指'];
export const ALL_PARTS = 0;

/** What the smithy opens each of its pages with. */
export interface PartFilter {
  readonly part: number;
}

/** A piece that the player owns, with its template. */
export interface Piece {
  readonly equip: PlayerEquipBean;
  readonly type: EquipType;
}

/** A piece is drawn with its own picture and quality, which the server may set apart from its template's. */
export const lookOf = ({ equip, type }: Piece) => ({
  name: type.name,
  icon: equip.icon ?? type.icon,
  quality: equip.quality,
});

export const isOfPart = (type: EquipType | undefined, part: number) => part === ALL_PARTS || type?.part === part;

/** Nothing for a piece whose template the tables lack. */
export function withType(equip: PlayerEquipBean | undefined): Piece | undefined {
  const type = EquipManager.instance.getType(equip?.equipId);
  return equip && type && { equip, type };
}

export function piecesOfPart(part: number): Piece[] {
  const pieces = EquipManager.instance.getAllEquips().flatMap((equip) => withType(equip) ?? []);
  return pieces.filter(({ type }) => isOfPart(type, part));
}
