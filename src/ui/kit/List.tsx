import type { ComponentChildren } from 'preact';
import { classes, px } from './box';
import { Empty } from './Empty';
import { columnTemplate } from './layout';
import css from './lists.module.css';
import { isSelected, type RowsProps, rowAttributes, useRowScroller } from './rows';
import { Scroll } from './Scroll';

export interface ItemsProps<T> extends RowsProps<T> {
  /** The content of one row, which lays its children side by side. */
  render: (item: T, index: number, selected: boolean) => ComponentChildren;
  /** Leaves out the card behind each item, for items that bring their own look. */
  bare?: boolean;
  gap?: number;
}

export const ROW_GAP = 12;

export function listAttributes<T>({ onSelect, label }: RowsProps<T>) {
  return { role: onSelect ? ('grid' as const) : ('list' as const), 'aria-label': label };
}

export function renderItem<T>(props: ItemsProps<T>, item: T, index: number) {
  const content = props.render(item, index, isSelected(props, item, index));
  const attributes = { role: 'listitem' as const, ...rowAttributes(props, item, index) };
  const cell = { role: props.onSelect && ('gridcell' as const) };
  return (
    <div
      key={props.keyOf?.(item) ?? index}
      {...attributes}
      class={classes(css.item, !props.bare && css.card)}
      data-surface={props.bare ? undefined : 'dark'}
    >
      <div {...cell} class={css.content} data-line>
        {content}
      </div>
    </div>
  );
}

interface ListProps<T> extends ItemsProps<T> {
  horizontal?: boolean;
  /** Equal gaps between the items and at both ends. */
  spread?: boolean;
}

/** A scrolling list with every row in the DOM. */
export function List<T>(props: ListProps<T>) {
  const layout = classes(css.items, props.horizontal && css.line, props.spread && css.spread);
  return <Items {...props} layout={layout} />;
}

interface GridProps<T> extends ItemsProps<T> {
  /** A count of equal columns, or a CSS template. */
  columns?: number | string;
  /** In place of `columns`: as many columns of at least this width as fit. */
  cellWidth?: number;
}

export function Grid<T>({ cellWidth = 140, columns, ...props }: GridProps<T>) {
  const template = columnTemplate(columns ?? `repeat(auto-fill, minmax(${cellWidth}px, 1fr))`);
  return <Items {...props} layout={css.grid} template={template} />;
}

function Items<T>(props: ListProps<T> & { layout?: string; template?: string }) {
  const { items = [], gap = ROW_GAP } = props;
  const element = useRowScroller(props);
  return (
    <Scroll {...props} element={element}>
      {items.length === 0 ? (
        props.items && <Empty>{props.empty}</Empty>
      ) : (
        <div
          {...listAttributes(props)}
          class={props.layout}
          style={{ gap: px(gap), gridTemplateColumns: props.template }}
        >
          {items.map((item, index) => renderItem(props, item, index))}
        </div>
      )}
    </Scroll>
  );
}
