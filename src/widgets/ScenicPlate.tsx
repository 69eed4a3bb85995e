import type { ComponentProps } from 'preact';
import { classes, Picture, Plate } from '@/ui';
import css from './ScenicPlate.module.css';

/** A plate whose children stand before a dimmed landscape, given by its asset path. */
export function ScenicPlate({ scenery, children, ...plate }: ComponentProps<typeof Plate> & { scenery: string }) {
  return (
    <Plate {...plate} class={classes(css.plate, plate.class)}>
      <Picture path={scenery} backdrop class={css.scenery} />
      {children}
    </Plate>
  );
}
