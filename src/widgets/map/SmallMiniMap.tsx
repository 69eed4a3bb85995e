import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';
import { viewedCell } from '@/game/world/worldMap';
import { TinyMap } from '@/rules/world/TinyMap';
import css from './MiniMap.module.css';
import { MiniMapPicture } from './MiniMapPicture';

const SIZE = 804;

/** Apart from the picture, so that a move of the camera only slides it. */
function FollowCamera({ map, children }: { map: TinyMap; children: ComponentChildren }) {
  const { x, y } = map.centreOf(viewedCell.value);
  return (
    <div class={css.slide} style={{ translate: `${Math.round(-x)}px ${Math.round(-y)}px` }}>
      {children}
    </div>
  );
}

/** Fills its parent with the part of the mini map around the world map's camera. */
export function SmallMiniMap() {
  const map = useMemo(() => new TinyMap(SIZE), []);
  return (
    <div class={css.porthole}>
      <FollowCamera map={map}>
        <MiniMapPicture map={map} />
      </FollowCamera>
    </div>
  );
}
