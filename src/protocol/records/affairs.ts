import { type Infer, int, list, record, reply, string } from '../wire';
import { SimpleHeroBean } from './heroes';

/** A resource point: it yields one thing by the hour, and a hero can work there. */
export const MypBean = record('MypBean', {
  /** What the quality of the hero at work adds. */
  heroPer: int,
  /** 0 until the lord may fight for the hero slot. */
  isUnLockHero: int,
  /** 0 until the lord may fight for the next level. */
  isUnLockUp: int,
  level: int,
  /** 1 means open. */
  lock: int,
  /** 0 until the hero slot is won. */
  lockHero: int,
  /** Whoever works here, or 0. */
  lockHeroId: int,
  name: string,
  popCur: int,
  popMax: int,
  resCur: int,
  resMax: int,
  speedCur: int,
  speedMax: int,
  /** One of `MypConstants`; it identifies the point. */
  type: int,
  unLockHeroDesc: string,
  unLockPlyerLv: int,
  unLockUpDesc: string,
});
export type MypBean = Infer<typeof MypBean>;

/** Shown in this order. */
export const MypResponse = reply('MypResponse', { list: list(MypBean) });
export type MypResponse = Infer<typeof MypResponse>;

/** What gathering a resource point gave. */
export const MypGetResponse = reply('MypGetResponse', { count: int, type: int });
export type MypGetResponse = Infer<typeof MypGetResponse>;

/** What a level-up is worth. */
export const MypUpDescBean = record('MypUpDescBean', {
  /** Output per hour, whatever the point produces. */
  food: int,
  level: int,
  pop: int,
  stock: int,
});
export type MypUpDescBean = Infer<typeof MypUpDescBean>;

/** Whom the lord would fight, and what for. */
export const ViewMypNpcResponse = reply('ViewMypNpcResponse', {
  mypUpDescBean: MypUpDescBean,
  heroes: list(SimpleHeroBean),
});
export type ViewMypNpcResponse = Infer<typeof ViewMypNpcResponse>;
