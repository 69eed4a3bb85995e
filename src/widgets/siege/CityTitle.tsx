/*
 * Pins a city plate to a point of the siege map, passing everything but `at` on to the plate.
 */
import type { Point } from '@/platform/canvas/geometry';
import { CityPlate, type CityPlateProps } from '../map/CityPlate';
import css from './map.module.css';
import { Pin } from './Pin';

/** The name over the besieged city's seat. */
export function CityTitle({ at, ...plate }: CityPlateProps & { at: Point }) {
  return (
    <Pin at={at}>
      <div class={css.city}>
        <CityPlate {...plate} />
      </div>
    </Pin>
  );
}
