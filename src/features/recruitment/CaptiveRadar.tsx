/*
 * Draws a captive's five attributes as a radar, each labelled with its name and value.
 */
import { playerRecord } from '@/game/state/playerRecord';
import type { HeroBean } from '@/protocol';
import { ATTRIBUTE_NAMES } from '@/rules/heroes/attributes';
import { HeroPropertyDrawSix, radarFraction } from '@/rules/heroes/HeroPropertyDrawSix';
import { Label } from '@/ui';
import { Radar } from '@/widgets/heroes/Radar';

/**
 * Each attribute has its own maximum, and this order is the order of the axes. `as const` keeps
 * the names literal, so they can index both the hero and `ATTRIBUTE_NAMES`.
 */
const AXES = [
  ['intelli', HeroPropertyDrawSix.Intelli_Max],
  ['power', HeroPropertyDrawSix.Power_Max],
  ['manage', HeroPropertyDrawSix.Manage_Max],
  ['glamour', HeroPropertyDrawSix.Glamour_Max],
  ['politics', HeroPropertyDrawSix.Polotics_Max],
] as const;

export function CaptiveRadar({ captive }: { captive: HeroBean }) {
  // The scale also depends on a level, which is the player's and not the captive's.
  const axes = AXES.map(([attribute, axisMax]) => ({
    fraction: radarFraction(captive[attribute], axisMax, playerRecord.value.level),
    label: (
      <Label>
        {ATTRIBUTE_NAMES[attribute]} <Label tone="green">{captive[attribute]}</Label>
      </Label>
    ),
  }));
  return <Radar axes={axes} radius={138} start={0.1 * Math.PI} />;
}
