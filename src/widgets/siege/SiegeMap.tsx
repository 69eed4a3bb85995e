import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';
import type { Point } from '@/platform/canvas/geometry';
import { isSpawn } from '@/rules/siege/cells';
import { isGarrisoned, marchesOn, startOf } from '@/rules/siege/marches';
import { texts } from '@/rules/text';
import { cellKey } from '@/rules/world/MapConst';
import { MarchState } from '@/rules/world/marchWay';
import { classes, RichText } from '@/ui';
import { MapView } from '@/ui/map/MapView';
import { Proclamation } from '../map/Proclamation';
import { CellSpots } from './CellSpots';
import { HeroTitle } from './HeroTitle';
import css from './map.module.css';
import { Pin } from './Pin';
import type { SiegeBattleHero } from './SiegeBattleHero';
import type { SiegeBoard } from './SiegeBoard';

const t = texts('SiegeBattle');

interface SiegeMapProps {
  board: SiegeBoard;
  /** Taps only. */
  locked?: boolean;
  onTap(point: Point): void;
  onDragStart?: () => void;
  /** The city's label and the cell's pop-up. */
  children?: ComponentChildren;
}

function Card({ hero }: { hero: SiegeBattleHero }) {
  const title = useMemo(() => <HeroTitle {...hero.card} />, [hero]);
  return (
    <Pin at={hero.place.value} class={classes(css.moving, hero.march.state === MarchState.OWN && css.own)}>
      {title}
    </Pin>
  );
}

/** A card for each march, and a count where several hold one cell. */
function Cards({ board }: { board: SiegeBoard }) {
  const heroes = board.hosts.heroes.value;
  const garrisons = heroes.map(({ march }) => march).filter(isGarrisoned);
  return (
    <>
      {heroes.map((hero) => (
        <Card key={hero.march.id} hero={hero} />
      ))}
      {garrisons.map((march) => {
        const group = marchesOn(startOf(march), garrisons);
        return (
          group.length > 1 &&
          group[0] === march && (
            <Pin key={`group ${march.id}`} at={board.grid.pointOf(startOf(march))} class={css.own}>
              <RichText
                name="herogroup"
                size="small"
                class={css.group}
                text={t.rich('siegebattle.部队数量', { num: group.length })}
              />
            </Pin>
          )
        );
      })}
    </>
  );
}

/** Mounts a board: its canvas, and the cards and marks above it. */
export function SiegeMap({ board, locked, onTap, onDragStart, children }: SiegeMapProps) {
  return (
    <MapView
      {...{ locked, onTap, onDragStart }}
      world={board.world}
      camera={board.camera}
      onFrame={() => board.update()}
    >
      <CellSpots board={board} onActivate={onTap} />
      {board.cells.value.filter(isSpawn).map((cell) => (
        <Pin key={cellKey(cell)} at={board.grid.pointOf(cell)}>
          <span class={css.exit}>突围点</span>
        </Pin>
      ))}
      <Cards board={board} />
      {board.results.value.map((result) => (
        <Pin key={result} at={board.grid.pointOf(result.cell)} class={css.front}>
          <div class={css.result}>
            <Proclamation win={result.win} />
          </div>
        </Pin>
      ))}
      {children}
    </MapView>
  );
}
