import { type Infer, int, list, record, reply } from '../wire';

/** The hero at position `col`, 1 to 5, of a formation. */
export const DeHeroBean = record('DeHeroBean', { col: int, id: int });
export type DeHeroBean = Infer<typeof DeHeroBean>;

/** Formation number `col`, 1 to 3. */
export const DeHeroListBean = record('DeHeroListBean', { col: int, heros: list(DeHeroBean) });
export type DeHeroListBean = Infer<typeof DeHeroListBean>;

/** The level at which `dmax` formation slots are open. */
export const DiListBean = record('DiListBean', { dmax: int, level: int });
export type DiListBean = Infer<typeof DiListBean>;

/** The player's formations. */
export const DeHeroListResponse = reply('DeHeroListResponse', {
  /** How many of the 15 slots are open. */
  colMax: int,
  list: list(DeHeroListBean),
  listmax: list(DiListBean),
});
export type DeHeroListResponse = Infer<typeof DeHeroListResponse>;
