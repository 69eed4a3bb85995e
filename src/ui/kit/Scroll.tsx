import type { RefObject } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { box, classes } from './box';
import { dragScroll } from './dragScroll';
import { type FlexProps, flexStyle } from './layout';
import css from './lists.module.css';
import { watchEdges } from './watchEdges';

export interface EdgeProps {
  /** The player scrolled to the top, or pulled beyond it. */
  onReachStart?: () => void;
  /** The player scrolled to the bottom, or pulled beyond it. */
  onReachEnd?: () => void;
}

interface ScrollProps extends FlexProps, EdgeProps {
  horizontal?: boolean;
  element?: RefObject<HTMLDivElement | null>;
}

/** A column that takes the free room and scrolls: by wheel, finger, keys or a pull of the mouse. */
export function Scroll(props: ScrollProps) {
  const own = useRef<HTMLDivElement>(null);
  const element = props.element ?? own;
  const latest = useRef(props);
  latest.current = props;

  useLayoutEffect(() => {
    if (!element.current) return;
    const stopDragging = dragScroll(element.current);
    const stopWatching = watchEdges(element.current, (edge) =>
      edge === 'start' ? latest.current.onReachStart?.() : latest.current.onReachEnd?.(),
    );
    return () => {
      stopDragging();
      stopWatching();
    };
  }, [element]);

  const attributes = box(props, classes(css.scroll, props.horizontal && css.horizontal), flexStyle(props));
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard must be able to scroll it
    <div {...attributes} ref={element} tabIndex={0}>
      {props.children}
    </div>
  );
}
