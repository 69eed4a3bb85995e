import { classes, type FlexProps, Plate, qualityColor } from '@/ui';
import css from './Showcase.module.css';

/** A stage for one hero, lit in the colour of his quality. */
export function Showcase({ quality, children, ...layout }: FlexProps & { quality: number }) {
  return (
    <Plate
      align="center"
      justify="center"
      {...layout}
      class={classes(css.showcase, layout.class)}
      style={{ '--light': qualityColor(quality) }}
    >
      <span class={css.rays} />
      {children}
    </Plate>
  );
}
