import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { SimpleCityBean } from './cities';
import { KeyValueBean, PlayerItem } from './common';
import { NationBean } from './nations';

/** The founding of a nation, under way. */
export const CreateNationBean = record('CreateNationBean', {
  finishTime: long,
  nationBean: NationBean,
  nextNpcTime: long,
  protectTime: long,
  remainNpcAttacks: int,
  startTime: long,
});
export type CreateNationBean = Infer<typeof CreateNationBean>;

/** When rebels invade, counted from the start of a founding. */
export const CreateNationTime = record('CreateNationTime', { hour: int, min: int });
export type CreateNationTime = Infer<typeof CreateNationTime>;

/** An item that a founding needs: `count` of `max` are donated. */
export const DonationBean = record('DonationBean', { count: int, itemId: string, max: int });
export type DonationBean = Infer<typeof DonationBean>;

/** The page for founding a nation. */
export const CreateNationResponse = reply('CreateNationResponse', {
  createNeedGold: int,
  /** Present while the player's side is founding one. */
  myCreateNation: CreateNationBean,
  inLegion: bool,
  joinNeedGold: int,
  desc: string,
  createAtk: int,
  memeberAtk: int,
  createNations: list(CreateNationBean),
  createNeedItems: list(PlayerItem),
  /** Capitals in the hands of the player's legion. */
  myCapitalCitys: list(SimpleCityBean),
  allNation: list(NationBean),
  createEquip: list(KeyValueBean),
  createNationTimeList: list(CreateNationTime),
  donationList: list(DonationBean),
  memeberEquip: list(KeyValueBean),
});
export type CreateNationResponse = Infer<typeof CreateNationResponse>;

/** An item's entry after a donation. */
export const NationDonationResponse = reply('NationDonationResponse', { donationBean: DonationBean });
export type NationDonationResponse = Infer<typeof NationDonationResponse>;
