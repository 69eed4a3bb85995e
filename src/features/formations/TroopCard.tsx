/*
 * Draws one line of the troop grid, with the pictures, name and count of its kind, and adds a
 * ribbon when the kind's type equals the hero's arm.
 */
import { AssetConst } from '@/platform/AssetConst';
import type { PlayerTroop } from '@/protocol';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';
import { Column, Label, Picture } from '@/ui';
import css from './TroopCard.module.css';

/** One kind of troop on offer. It is recommended to heroes of its own arm. */
export function TroopCard({ line: { troopId, count }, jobTroop }: { line: PlayerTroop; jobTroop: number }) {
  // A kind without troop data gives undefined here, which equals no arm number, so its card simply
  // goes without the ribbon.
  const isRecommended = BarracksTypeManager.instance.getTroopData(troopId)?.type === jobTroop;
  return (
    <Column grow gap={0} align="center">
      <Picture src={AssetConst.getTroopIdHalfUrl(troopId)} height={196} />
      <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={48} class={css.emblem} />
      {isRecommended && <span class={css.ribbon}>推 荐</span>}
      <Label tone="gold" bold truncate>
        {BarracksInfo.instance.getTroopName(troopId)}
      </Label>
      <Label name="txt_count" size="small">
        {count}
      </Label>
    </Column>
  );
}
