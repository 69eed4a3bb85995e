import { type Infer, int, list, record, reply, string } from '../wire';

/** Not only a friend: also a blacklisted player, or one whom a search found. */
export const FriendRelationBean = record('FriendRelationBean', {
  iconId: int,
  nationId: int,
  playerId: int,
  playerLv: int,
  playerName: string,
  sex: string,
});
export type FriendRelationBean = Infer<typeof FriendRelationBean>;

/** The whole list of one relation, or the players that a search found. */
export const FriendRelationResponse = reply('FriendRelationResponse', {
  /** A relation of `PlayerConstants`. */
  relationType: int,
  beans: list(FriendRelationBean),
});
export type FriendRelationResponse = Infer<typeof FriendRelationResponse>;

export const FriendRelationUpdate = record('FriendRelationUpdate', {
  bean: FriendRelationBean,
  relationType: int,
  updateType: int,
});
export type FriendRelationUpdate = Infer<typeof FriendRelationUpdate>;
