/*
 * Renders a list of items as an HTML table inside a scroll area, one row per item and one cell per
 * column definition. The caller's remaining props go whole to the row scroller, the scroll area
 * and the attributes of each row, while the column definitions stay here and decide titles,
 * widths, alignment and colour.
 */
import type { ComponentChildren } from 'preact';
import { classes, type Length, px } from './box';
import { Empty } from './Empty';
import { type RowsProps, rowAttributes, useRowScroller } from './rows';
import { Scroll } from './Scroll';
import css from './Table.module.css';
import { type Tone, toneColor } from './tones';

export interface TableColumn<T> {
  title: ComponentChildren;
  cell: (item: T, index: number) => ComponentChildren;
  /** Columns without one share what is left. */
  width?: Length;
  /** Centred when absent. */
  align?: 'left' | 'center' | 'right';
  tone?: Tone;
}

interface TableProps<T> extends RowsProps<T> {
  columns: readonly TableColumn<T>[];
}

/** Rows in columns, scrolling under a header that stays. */
export function Table<T>({ columns, ...props }: TableProps<T>) {
  // The default lets an absent list draw no rows. The placeholder below tests `props.items`
  // itself, so it shows for an empty list but not for an absent one.
  const { items = [] } = props;
  const element = useRowScroller(props);
  return (
    <Scroll {...props} element={element} class={classes(css.view, props.class)} gap={0} padding={0}>
      <table class={css.table} role={props.onSelect && 'grid'} aria-label={props.label}>
        <thead>
          <tr>
            {columns.map(({ title, width, align }, column) => {
              // An empty title gets a plain cell, since a `th` without text would be a header that
              // names nothing.
              const Cell = title ? 'th' : 'td';
              return (
                <Cell key={column} style={{ width: px(width), textAlign: align }}>
                  {title}
                </Cell>
              );
            })}
          </tr>
        </thead>
        <tbody>
          {items.map((item, index) => (
            <tr key={props.keyOf?.(item) ?? index} {...rowAttributes(props, item, index)}>
              {columns.map(({ cell, align, tone }, column) => (
                <td key={column} style={{ textAlign: align, color: toneColor(tone) }}>
                  {cell(item, index)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      {props.items?.length === 0 && <Empty>{props.empty}</Empty>}
    </Scroll>
  );
}
