import { classes } from '@/ui';
import css from './Sunburst.module.css';

/** Golden rays that turn about a point. The class places that point. */
export function Sunburst(props: { class: string | undefined }) {
  return <div class={classes(css.centre, props.class)} />;
}
