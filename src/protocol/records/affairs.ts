import { type Infer, int, list, record, reply, string } from '../wire';
import { SimpleHeroBean } from './heroes';

/** One resource point of the internal affairs. */
export const MypBean = record('MypBean', {
  /** The bonus from the appointed hero's quality. */
  heroPer: int,
  /** 0 while the battle for the hero slot may not be fought. */
  isUnLockHero: int,
  /** 0 while the battle for the next level may not be fought. */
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

/** What a resource point's next level adds. */
export const MypUpDescBean = record('MypUpDescBean', {
  /** Output per hour, whatever the point produces. */
  food: int,
  level: int,
  pop: int,
  stock: int,
});
export type MypUpDescBean = Infer<typeof MypUpDescBean>;

/** The defenders of a resource point's battle. */
export const ViewMypNpcResponse = reply('ViewMypNpcResponse', {
  mypUpDescBean: MypUpDescBean,
  heroes: list(SimpleHeroBean),
});
export type ViewMypNpcResponse = Infer<typeof ViewMypNpcResponse>;
