import { AssetConst } from '@/platform/AssetConst';
import { Picture, Slot, type SlotProps } from '@/ui';

/** A lord's face in a frame. Without a portrait number the frame is empty. */
export function LordPortrait({ iconId, ...slot }: SlotProps & { iconId: number | undefined }) {
  return (
    <Slot {...slot} picture={iconId ? AssetConst.getPlayerIconUrl(AssetConst.getPlayerIconNum(iconId)) : undefined} />
  );
}

/** A lord from the waist up, 400 by 510 in proportion. */
export function LordFigure({ iconId, ...picture }: { iconId: number; width: number; height: number }) {
  return <Picture {...picture} src={AssetConst.getPlayerHalfUrl(AssetConst.getPlayerIconNum(iconId))} />;
}
