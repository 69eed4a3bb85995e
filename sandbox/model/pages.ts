import { clamp } from '@/rules/numbers';

/** One page of a list, counted from 1. A page beyond either end gives the nearest. */
export function pageOf<Row>(all: readonly Row[], page: number, size: number) {
  const maxPage = Math.max(Math.ceil(all.length / size), 1);
  const currPage = clamp(page, 1, maxPage);
  return { currPage, maxPage, rows: all.slice((currPage - 1) * size, currPage * size) };
}
