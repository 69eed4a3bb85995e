/*
 * Lays HTML text over the canvas: an initial and a bar for each soldier, and above them the loss
 * numbers and critical cries held by the field's effects. Place and content change by separate
 * paths. A write to drawnAt moves the labels through computed styles, while the troop count, the
 * shown flag and the floater list render again only what reads them.
 */
import { computed, untracked } from '@preact/signals';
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

interface FollowingProps {
  field: BattleField;
  soldier: Soldier;
  place: (soldier: Soldier) => Point;
  children: ComponentChildren;
}

/** Follows a place as the canvas shows it, without being rendered again. */
function Following({ field, soldier, place, children }: FollowingProps) {
  // The computed style is kept as long as these three inputs stay the same, so place has to be a
  // stable function. An arrow written inline by the caller would build a new signal on each
  // render.
  const style = useMemo(
    () =>
      computed(() => {
        // This read is the one subscription of the style. Whatever signals place touches are
        // untracked, so a label moves when a frame is drawn and not in between.
        void field.drawnAt.value;
        const { x, y } = flip(untracked(() => place(soldier)));
        // Nearer rows cover farther ones.
        return `translate: ${Math.round(x)}px ${Math.round(y)}px; z-index: ${Math.floor(y / CELL_SIZE)}`;
      }),
    [field, soldier, place],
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
  // Only the bar goes when this turns false; the initial is rendered by Unit and doesn't depend on
  // it.
  if (!soldier.shown.value) return null;
  // The share of the starting troops that is left, at most 1: 300 of 1200 gives 0.25. A hero
  // listed with no troops gets 0 and no division by zero.
  const style = { '--quality': qualityColor(heroQuality), '--filled': full > 0 ? Math.min(1, left / full) : 0 };
  return (
    <div class={css.unit} style={style} data-own={own} data-routed={left <= 0} data-anchor="unit" data-row={battleId}>
      {heroQuality !== PLAIN_QUALITY && (
        <Picture class={css.face} src={AssetConst.getHeroUrl(iconId)} size={46} round />
      )}
      <Label class={css.name} quality={heroQuality} truncate>
        {heroName}
      </Label>
      <span class={css.troops}>
        <Picture src={AssetConst.getTroopIdUrl2(troopId)} size={24} />
        {left}
      </span>
    </div>
  );
}

function Unit({ field, soldier }: { field: BattleField; soldier: Soldier }) {
  // Takes the first code point, so a character made of two UTF-16 units stays whole.
  const [initial] = soldier.hero.heroName;
  return (
    <>
      <Following field={field} soldier={soldier} place={roundelOf}>
        <span class={css.initial}>{initial}</span>
      </Following>
      <Following field={field} soldier={soldier} place={pointOf}>
        <UnitBar soldier={soldier} own={soldier.hero.attack === field.report.viewerIsAttack} />
      </Following>
    </>
  );
}

function Floaters({ field }: { field: BattleField }) {
  // A floater without a loss is a critical hit and gets the cry. A loss of 120 reads -120, and its
  // line number goes to the style sheet as --line.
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
          <Unit key={soldier.hero.battleId} soldier={soldier} field={field} />
        ))}
      </div>
      <Floaters field={field} />
    </>
  );
}
