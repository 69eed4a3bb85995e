import { box, classes } from './box';
import { type FlexProps, flexStyle } from './layout';
import css from './panels.module.css';

interface PanelProps extends FlexProps {
  /** Lays the children side by side; otherwise a panel is a column. */
  row?: boolean;
}

/** A dark panel: the ground for the game's bright text colours. `glow` lights the middle, for a showpiece. */
export function Plate(props: PanelProps & { glow?: boolean }) {
  const own = classes(css.panel, css.plate, props.glow && css.glow);
  return (
    <div {...box(props, own, flexStyle(props))} data-surface="dark" data-line={props.row || undefined}>
      {props.children}
    </div>
  );
}

/** A sheet of paper, for fixed text. Tones darken on it by themselves. */
export function Paper(props: PanelProps) {
  const own = classes(css.panel, css.paper);
  return (
    <div {...box(props, own, flexStyle(props))} data-surface="paper" data-line={props.row || undefined}>
      {props.children}
    </div>
  );
}
