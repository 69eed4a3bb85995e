import { type Infer, int, list, long, record, reply, string } from '../wire';

/** Says whether a request went through. What it changed arrives in pushes. */
export const CommonResponse = reply('CommonResponse', {});
export type CommonResponse = Infer<typeof CommonResponse>;

export const IntValueResponse = reply('IntValueResponse', { intValue: int });
export type IntValueResponse = Infer<typeof IntValueResponse>;

/** So much of an item, owned or given. */
export const PlayerItem = record('PlayerItem', {
  count: int,
  /** Rewards in copper and the like put a key of `ResourceConstants` here. */
  itemId: string,
  sort: int,
  icon: string,
});
export type PlayerItem = Infer<typeof PlayerItem>;

/** Pieces of equipment of one kind, despite the name. */
export const KeyValueBean = record('KeyValueBean', {
  /** The kind. */
  id: string,
  value: int,
  icon: string,
});
export type KeyValueBean = Infer<typeof KeyValueBean>;

/** An effect that wears off. */
export const BufferBean = record('BufferBean', {
  endTime: long,
  totalTime: long,
  /** One of `BuffConstants`. Updates refer to a buff by it. */
  typeId: int,
});
export type BufferBean = Infer<typeof BufferBean>;

export const PlayerTroop = record('PlayerTroop', { count: int, troopId: int });
export type PlayerTroop = Infer<typeof PlayerTroop>;

/** Troops that may be won. */
export const DropTroop = record('DropTroop', {
  countE: int,
  /** The number that reward lists show. */
  countS: int,
  per: int,
  troopId: int,
});
export type DropTroop = Infer<typeof DropTroop>;

/** The spoils, whether promised before a fight or won in it. */
export const DropResult = record('DropResult', {
  battleType: int,
  copper: int,
  exp: int,
  food: int,
  /** Merit: `TYPE_CONTRIBUTION` of `ResourceConstants`. */
  prestige: int,
  gold: int,
  silver: int,
  tech: int,
  equips: list(KeyValueBean),
  items: list(PlayerItem),
  /** What an attack would bring. */
  dropTroops: list(DropTroop),
  /** What a battle brought. */
  troops: list(PlayerTroop),
});
export type DropResult = Infer<typeof DropResult>;
