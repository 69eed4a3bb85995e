import type { ComponentProps } from 'preact';
import { classes, Picture, Plate } from '@/ui';
import css from './ScenicPlate.module.css';

interface ScenicPlateProps extends ComponentProps<typeof Plate> {
  /** An asset path. */
  scenery: string;
  /** Leaves the picture as it was painted. */
  vivid?: boolean;
}

/** A plate whose children stand before a dimmed landscape. */
export function ScenicPlate({ scenery, vivid, children, ...plate }: ScenicPlateProps) {
  return (
    <Plate {...plate} class={classes(css.plate, plate.class)}>
      <Picture path={scenery} backdrop class={classes(css.scenery, !vivid && css.dimmed)} />
      {children}
    </Plate>
  );
}
