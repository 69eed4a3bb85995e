import { AssetConst } from '@/platform/AssetConst';
import { classes, Picture, Slot, type SlotProps } from '@/ui';
import css from './LordPortrait.module.css';

/** A lord's face in a frame. Without a portrait number the frame is empty. */
export function LordPortrait({ iconId, ...slot }: SlotProps & { iconId: number | undefined }) {
  return (
    <Slot {...slot} picture={iconId ? AssetConst.getPlayerIconUrl(AssetConst.getPlayerIconNum(iconId)) : undefined} />
  );
}

export const lordFigureUrl = (iconId: number) => AssetConst.getPlayerHalfUrl(AssetConst.getPlayerIconNum(iconId));

interface LordFigureProps {
  iconId: number;
  width: number;
  height: number;
  /** Melts into the background, where no edge hides the waist. */
  fading?: boolean;
}

/** A lord from the waist up, 400 by 510 in proportion. */
export function LordFigure({ iconId, fading, ...picture }: LordFigureProps) {
  return <Picture {...picture} src={lordFigureUrl(iconId)} class={classes(fading && css.fading)} />;
}
