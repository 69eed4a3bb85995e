/*
 * Draws rows of icon buttons from plain tuples and supplies the standard set of shortcuts.
 * `mainEntries` builds the tuples from the managers' current state, and `Medallions` turns each
 * into a button.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { GameManager } from '@/game/GameManager';
import { LegionManager } from '@/game/legions/LegionManager';
import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';
import { IconButton, openView, PanelConst } from '@/ui';
import css from './Medallions.module.css';

/** A medallion's anchor, glyph, caption, action and red dot. Without an action it is disabled. */
export type Entry = readonly [name: string, icon: string, caption: string, onClick?: () => void, badge?: boolean];

/**
 * The name serves as the key as well as the anchor, so names must differ within one list.
 */
export function Medallions({ entries, size }: { entries: readonly Entry[]; size: number }) {
  return (
    <>
      {entries.map(([name, icon, caption, onClick, badge]) => (
        <IconButton
          key={name}
          class={css.entry}
          disabled={!onClick}
          {...{ name, icon, caption, onClick, badge, size }}
        />
      ))}
    </>
  );
}

function openLegion() {
  // A `legionId` of 0 means that the player has no legion, so he gets the list of legions instead
  // of his own.
  if (Player.instance.getBean().legionId === 0) openView(PanelConst.LegionListView);
  else LegionManager.instance.openLegion();
}

/** The shortcuts that stand at the foot of every map. */
export function mainEntries(): Entry[] {
  // Red dots are worked out when the list is built, so call this again on each drawing instead of
  // keeping the result.
  const hasPoints = FieldManager.instance.isHeroHavePoint();
  return [
    ['btn_hero', 'helmet', '武将', () => openView(PanelConst.HeroClassifyView), hasPoints],
    ['btn_formation', 'formation', '编队', () => openView(PanelConst.FormationView)],
    ['btn_storage', 'bag', '背包', () => openView(PanelConst.ItemStorageView)],
    ['btn_legion', 'flag', '军团', openLegion, GameManager.instance.getIsLegionApply()],
    ['btn_nation', 'dragon', '国家', () => NationManager.instance.openNation()],
  ];
}
