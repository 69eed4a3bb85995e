import { bool, type Infer, int, list, long, record, reply, string } from '../wire';
import { SimpleCityBean } from './cities';
import { KeyValueBean, PlayerItem } from './common';
import { NationBean } from './nations';

/** A nation in the making. */
export const CreateNationBean = record('CreateNationBean', {
  finishTime: long,
  nationBean: NationBean,
  nextNpcTime: long,
  protectTime: long,
  remainNpcAttacks: int,
  startTime: long,
});
export type CreateNationBean = Infer<typeof CreateNationBean>;

/** Rebels invade this long after a founding begins. */
export const CreateNationTime = record('CreateNationTime', { hour: int, min: int });
export type CreateNationTime = Infer<typeof CreateNationTime>;

/** An item that a founding needs: `count` of `max` are donated. */
export const DonationBean = record('DonationBean', { count: int, itemId: string, max: int });
export type DonationBean = Infer<typeof DonationBean>;

export const CreateNationResponse = reply('CreateNationResponse', {
  createNeedGold: int,
  /** Absent unless the player's side is founding a nation. */
  myCreateNation: CreateNationBean,
  inLegion: bool,
  joinNeedGold: int,
  desc: string,
  createAtk: int,
  memeberAtk: int,
  createNations: list(CreateNationBean),
  createNeedItems: list(PlayerItem),
  /** The legion's, not only the player's own. */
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
