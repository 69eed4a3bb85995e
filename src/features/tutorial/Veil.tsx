import { classes, Picture } from '@/ui';
import type { Cue } from './Cue';
import css from './GuideDialog.module.css';
import { clipAround, holeCorners } from './pointerLayout';

export interface Background {
  readonly index: number;
  readonly pans: boolean;
}

interface VeilProps {
  cue: Cue;
  background: Background | undefined;
  /** The armies of the opening chapter stand on the background. */
  troops: boolean;
}

/** The layer that swallows every touch outside the hole: darkness, or the step's painting. */
export function Veil({ cue, background, troops }: VeilProps) {
  const box = cue.kind === 'pointer' && cue.tracker.box;
  const clipPath = box ? clipAround(holeCorners(box, cue.diamond, cue.tracker.plaque)) : 'none';
  const transparent = cue.kind === 'block' && cue.transparent;
  return (
    <div class={classes(css.veil, transparent && css.transparent)} style={{ clipPath }} data-anchor="mask">
      {background && (
        <div key={background.index} class={classes(css.painting, background.pans && css.panning)}>
          <Picture path={`guide/bg${background.index}`} fit="cover" />
          {troops && <Picture path="guide/troops" fit="cover" />}
        </div>
      )}
    </div>
  );
}
