import { type Infer, int, list, record, reply } from '../wire';
import { KeyValueBean, PlayerItem } from './common';

export const SignDayBean = record('SignDayBean', {
  copper: int,
  exp: int,
  food: int,
  gold: int,
  /** The day of the month. */
  id: int,
  /** 1 once signed. */
  isget: int,
  silver: int,
  tech: int,
  awardList: list(PlayerItem),
  equips: list(KeyValueBean),
});
export type SignDayBean = Infer<typeof SignDayBean>;

/** A chest for signing in often enough. */
export const SignBaoBean = record('SignBaoBean', {
  copper: int,
  exp: int,
  food: int,
  gold: int,
  id: int,
  /** How many days must be signed first. */
  index: int,
  /** 1 once opened. */
  isget: int,
  silver: int,
  tech: int,
  awardList: list(PlayerItem),
  equips: list(KeyValueBean),
});
export type SignBaoBean = Infer<typeof SignBaoBean>;

/** Covers the current month. */
export const SignResponse = reply('SignResponse', {
  nowDay: int,
  /** Missed days made up so far; each makes the next dearer. */
  reSignNum: int,
  baolist: list(SignBaoBean),
  daylist: list(SignDayBean),
});
export type SignResponse = Infer<typeof SignResponse>;

/** The new state of the day that was signed or the chest that was opened. */
export const SignResultResponse = reply('SignResultResponse', { id: int, isget: int, type: int });
export type SignResultResponse = Infer<typeof SignResultResponse>;

/** A reward for signing in `addUpTimes` times. */
export const AddUpSignInBean = record('AddUpSignInBean', { addUpTimes: int, item: PlayerItem });
export type AddUpSignInBean = Infer<typeof AddUpSignInBean>;

/** A second form of the sign-in calendar, which no screen shows. */
export const MonthlySignInResponse = reply('MonthlySignInResponse', {
  addUpSignInTimes: int,
  curIndex: int,
  addUpSignInAwardList: list(AddUpSignInBean),
  signInAwardList: list(PlayerItem),
});
export type MonthlySignInResponse = Infer<typeof MonthlySignInResponse>;
