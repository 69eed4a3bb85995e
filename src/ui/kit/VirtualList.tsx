import { elementScroll, observeElementOffset, observeElementRect, Virtualizer } from '@tanstack/virtual-core';
import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { anchors } from '../anchors';
import { px } from './box';
import { Empty } from './Empty';
import { type ItemsProps, listAttributes, ROW_GAP, renderItem } from './List';
import { type RowAlign, useListHandle } from './ListHandle';
import { columnTemplate } from './layout';
import css from './lists.module.css';
import { Scroll } from './Scroll';
import { useRedraw } from './useRedraw';

interface VirtualListProps<T> extends ItemsProps<T> {
  /** A guess at a row's height; each is measured once shown. */
  rowHeight?: number;
  columns?: number;
}

/** Stands in while the element has no size, as when its screen is hidden. */
const ASSUMED_VIEW = { width: 1000, height: 700 };

/** Kept ready beyond each edge of the view, rounded up to whole rows. */
const SPARE_ITEMS = 3;

/** A long list or grid, of which only the rows in view are in the DOM. */
export function VirtualList<T>(props: VirtualListProps<T>) {
  const { items = [], columns = 1, rowHeight = 120, gap = ROW_GAP } = props;
  const element = useRef<HTMLDivElement>(null);
  const redraw = useRedraw();
  // Every size is a layout size, which the stage's transform leaves alone.
  const options: ConstructorParameters<typeof Virtualizer<HTMLDivElement, HTMLDivElement>>[0] = {
    count: Math.ceil(items.length / columns),
    gap,
    overscan: Math.ceil(SPARE_ITEMS / columns),
    initialRect: ASSUMED_VIEW,
    getScrollElement: () => element.current,
    estimateSize: () => rowHeight,
    measureElement: (line) => line.offsetHeight || rowHeight,
    observeElementRect: (instance, report) =>
      observeElementRect(instance, (rect) => report(rect.height > 0 ? rect : ASSUMED_VIEW)),
    // A row that changes height brings others into view. Mounted while the browser is still reporting sizes,
    // they could not be reported in the same frame, which it raises as an error.
    useAnimationFrameWithResizeObserver: true,
    observeElementOffset,
    scrollToFn: elementScroll,
    onChange: redraw,
  };
  const [virtualizer] = useState(() => new Virtualizer(options));
  virtualizer.setOptions(options);
  const scrollTo = (index: number, align: RowAlign) =>
    virtualizer.scrollToIndex(Math.floor(index / columns), { align });

  useLayoutEffect(() => virtualizer._didMount(), [virtualizer]);
  useLayoutEffect(() => virtualizer._willUpdate());
  useLayoutEffect(() => {
    if (element.current) return anchors.revealWith(element.current, (row) => scrollTo(row, 'auto'));
  }, [columns]);
  useListHandle(props.handle, items.length, scrollTo);

  const lines = virtualizer.getVirtualItems().map(({ index, start }) => (
    <div
      key={index}
      ref={virtualizer.measureElement}
      data-index={index}
      class={columns > 1 ? `${css.virtualLine} ${css.grid}` : css.virtualLine}
      style={{ top: px(start), gap: px(gap), gridTemplateColumns: columnTemplate(columns) }}
    >
      {items
        .slice(index * columns, (index + 1) * columns)
        .map((item, column) => renderItem(props, item, index * columns + column))}
    </div>
  ));

  return (
    <Scroll {...props} element={element}>
      {items.length === 0 ? (
        props.items && <Empty>{props.empty}</Empty>
      ) : (
        <div {...listAttributes(props)} class={css.virtual} style={{ height: px(virtualizer.getTotalSize()) }}>
          {lines}
        </div>
      )}
    </Scroll>
  );
}
