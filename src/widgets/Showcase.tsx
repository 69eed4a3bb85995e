import type { ComponentChildren } from 'preact';
import { type BoxProps, box, Picture } from '@/ui';
import css from './Showcase.module.css';

interface ShowcaseProps extends BoxProps {
  /** The asset path of the backdrop. */
  scenery: string;
  /** The URL of a picture that stands on the view's lower edge, as large as fits. */
  subject?: string;
  /** Enlarges a subject whose picture has wide margins. */
  zoom?: number;
  grey?: boolean;
  /** On a dark strip under the view. */
  caption?: ComponentChildren;
  /** In the middle of the view. */
  children?: ComponentChildren;
}

/** A building, a person or an emblem in a setting of its own. */
export function Showcase(props: ShowcaseProps) {
  const { scenery, subject, zoom, grey, caption, children } = props;
  return (
    <div {...box(props, css.showcase)} data-surface="dark">
      <div class={css.view} data-grey={grey || undefined}>
        <Picture path={scenery} backdrop class={css.scenery} />
        {subject && <Picture src={subject} backdrop grey={grey} class={css.subject} style={{ scale: zoom }} />}
        {children}
      </div>
      {caption && <div class={css.caption}>{caption}</div>}
    </div>
  );
}
