/*
 * Draws one equipment slot, filled from the piece's bean or left as a bare frame when there is
 * none.
 */
import { EquipManager } from '@/game/equipment/EquipManager';
import { AssetConst } from '@/platform/AssetConst';
import type { PlayerEquipBean } from '@/protocol';
import { Slot, type SlotProps } from '@/ui';

/** A piece of equipment with its strengthening level, or an empty frame. */
export function PieceSlot({ piece, ...slot }: SlotProps & { piece: PlayerEquipBean | undefined }) {
  if (!piece) return <Slot {...slot} />;
  // `slot` is spread last, so a caller's prop replaces the derived one. Level 0 shows no count,
  // level 3 shows "+3".
  return (
    <Slot
      picture={AssetConst.getEquipUrl(piece.icon)}
      quality={piece.quality}
      count={piece.level > 0 ? `+${piece.level}` : undefined}
      label={EquipManager.instance.getType(piece.equipId)?.name ?? piece.equipId}
      {...slot}
    />
  );
}
