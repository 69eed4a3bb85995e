/*
 * Sets a troop's half-length picture on the parade scenery with an optional caption, and turns
 * scenery and picture grey under a lock when the troop is locked.
 */
import type { ComponentChildren } from 'preact';
import { AssetConst } from '@/platform/AssetConst';
import { Glyph, Picture } from '@/ui';
import { Showcase } from '@/widgets/Showcase';
import css from './TroopStand.module.css';

interface TroopStandProps {
  troopId: number;
  /**
   * Counts as false when left out, as YanView and RecruitView do.
   */
  locked?: boolean;
  caption?: ComponentChildren;
}

/** A soldier standing at ease in the camp; grey and still while he cannot be recruited. */
export function TroopStand({ troopId, locked = false, caption }: TroopStandProps) {
  // `--beat` hands the troop's id to the stylesheet, so each kind can be styled differently by
  // number.
  return (
    <Showcase scenery="scene/parade" grow grey={locked} caption={caption} style={{ '--beat': troopId }}>
      <Picture
        class={locked ? css.soldier : css.breathing}
        src={AssetConst.getTroopIdHalfUrl(troopId)}
        grey={locked}
        backdrop
      />
      {locked && <Glyph name="suo" class={css.lock} icon="lock" size={88} tone="gold" />}
    </Showcase>
  );
}
