import { AssetConst } from '@/platform/AssetConst';
import { Glyph, Picture } from '@/ui';
import css from './TroopStand.module.css';

/** A soldier standing at ease; grey and still while he cannot be recruited. */
export function TroopStand({ troopId, locked = false }: { troopId: number; locked?: boolean }) {
  return (
    <div class={css.stand} data-locked={locked || undefined} style={{ '--beat': troopId }}>
      <Picture class={css.soldier} src={AssetConst.getTroopIdHalfUrl(troopId)} grey={locked} />
      {locked && <Glyph name="suo" class={css.lock} icon="lock" size={104} tone="gold" />}
    </div>
  );
}
