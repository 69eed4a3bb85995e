/*
 * Shows the current page between two arrow buttons, each of which passes the neighbouring page
 * number to the setter from `bound`. Nothing clamps that number: disabling the arrows at the ends
 * keeps it in range.
 */
import { IconButton } from './Button';
import { type BoundProps, bound } from './bound';
import type { BoxProps } from './box';
import { Row } from './layout';
import { Label } from './text';

interface PagerProps extends BoxProps, BoundProps<number> {
  pages: number;
}

/** Steps through pages numbered from 1. */
export function Pager({ value, onChange, pages, ...place }: PagerProps) {
  const [page, turnTo] = bound({ value, onChange });
  // With 0 pages, page 1 reads "1/1" and both arrows are disabled.
  const last = Math.max(pages, 1);
  return (
    <Row justify="center" {...place}>
      <IconButton name="btn_last" icon="left" label="上一页" disabled={page <= 1} onClick={() => turnTo(page - 1)} />
      <Label width={140} align="center">{`${page}/${last}`}</Label>
      <IconButton
        name="btn_next"
        icon="right"
        label="下一页"
        disabled={page >= last}
        onClick={() => turnTo(page + 1)}
      />
    </Row>
  );
}
