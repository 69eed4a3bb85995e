import { type Infer, int, list, record, reply } from '../wire';

/** `col` is the hero's place in the formation, from 1. */
export const DeHeroBean = record('DeHeroBean', { col: int, id: int });
export type DeHeroBean = Infer<typeof DeHeroBean>;

/** One formation; here `col` is its number, from 1. */
export const DeHeroListBean = record('DeHeroListBean', { col: int, heros: list(DeHeroBean) });
export type DeHeroListBean = Infer<typeof DeHeroListBean>;

/** From this level on, `dmax` slots are open. */
export const DiListBean = record('DiListBean', { dmax: int, level: int });
export type DiListBean = Infer<typeof DiListBean>;

export const DeHeroListResponse = reply('DeHeroListResponse', {
  /** Open slots, out of 15 in three formations. */
  colMax: int,
  list: list(DeHeroListBean),
  listmax: list(DiListBean),
});
export type DeHeroListResponse = Infer<typeof DeHeroListResponse>;
