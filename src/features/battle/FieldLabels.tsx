import { computed } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';
import { AssetConst } from '@/platform/AssetConst';
import { flip, type Point } from '@/platform/canvas/geometry';
import { Label, Picture, qualityColor } from '@/ui';
import { MapLabel } from '@/ui/map/MapLabel';
import { type BattleField, CELL_SIZE, PLAIN_QUALITY } from './BattleField';
import css from './Fight.module.css';
import type { Soldier } from './Soldier';
import { roundelOf } from './scene';

interface UnitProps {
  soldier: Soldier;
  own: boolean;
}

/** Follows a place that moves with the clock, without being rendered again. */
function Following({
  soldier,
  place,
  children,
}: {
  soldier: Soldier;
  place: (soldier: Soldier) => Point;
  children: ComponentChildren;
}) {
  const style = useMemo(
    () =>
      computed(() => {
        const { x, y } = flip(place(soldier));
        // Nearer rows cover farther ones.
        return `translate: ${Math.round(x)}px ${Math.round(y)}px; z-index: ${Math.floor(y / CELL_SIZE)}`;
      }),
    [soldier, place],
  );
  return (
    <div class={css.following} style={style}>
      {children}
    </div>
  );
}

const pointOf = ({ at }: Soldier) => at;

function UnitBar({ soldier, own }: UnitProps) {
  const { battleId, heroName, heroQuality, iconId, troopId, num: full } = soldier.hero;
  const left = soldier.num.value;
  if (!soldier.shown.value) return null;
  const style = { '--quality': qualityColor(heroQuality), '--filled': full > 0 ? Math.min(1, left / full) : 0 };
  return (
    <div class={css.unit} style={style} data-own={own} data-routed={left <= 0} data-anchor="unit" data-row={battleId}>
      {heroQuality !== PLAIN_QUALITY && (
        <Picture class={css.face} src={AssetConst.getHeroUrl(iconId)} size={40} round />
      )}
      <Label class={css.name} quality={heroQuality} truncate>
        {heroName}
      </Label>
      <span class={css.troops}>
        <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={22} />
        {left}
      </span>
    </div>
  );
}

function Unit({ soldier, own }: UnitProps) {
  const [initial] = soldier.hero.heroName;
  return (
    <>
      <Following soldier={soldier} place={roundelOf}>
        <span class={css.initial}>{initial}</span>
      </Following>
      <Following soldier={soldier} place={pointOf}>
        <UnitBar soldier={soldier} own={own} />
      </Following>
    </>
  );
}

function Floaters({ field }: { field: BattleField }) {
  return field.effects.floaters.value.map(({ id, at, loss }) => (
    <MapLabel key={id} at={at} side={loss && 'above'} bare>
      {loss ? (
        <span
          class={css.loss}
          style={{ '--line': loss.line }}
          data-own={loss.hero.attack === field.report.viewerIsAttack}
        >
          {-loss.count}
        </span>
      ) : (
        <span class={css.crit}>暴击</span>
      )}
    </MapLabel>
  ));
}

/** The writing on the field: each unit's bar and banner, and the numbers that float up from it. */
export function FieldLabels({ field }: { field: BattleField }) {
  return (
    <>
      <div class={css.units}>
        {field.soldiers.value.map((soldier) => (
          <Unit
            key={soldier.hero.battleId}
            soldier={soldier}
            own={soldier.hero.attack === field.report.viewerIsAttack}
          />
        ))}
      </div>
      <Floaters field={field} />
    </>
  );
}
