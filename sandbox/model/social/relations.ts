/*
 * Keeps each lord's friends and blacklist as ids and builds their records from the profiles at
 * each request, so a changed name or level needs no update here.
 */
import { FriendRelationBean, PlayerConstants } from '@/protocol';
import { type Lord, lordState, refuse } from '../../core';
import { profileOf } from '../lord/profile';

const relationsOf = lordState('relations', () => ({ friends: [] as number[], blocked: [] as number[] }));

/** The ids in a lord's list of friends or his blacklist, to be changed in place. */
export function relatedIds(lord: Lord, kind: number): number[] {
  if (kind === PlayerConstants.RELATION_FRIENDS) return relationsOf(lord).friends;
  // Any other kind is refused, so callers never get a list that is not stored.
  return kind === PlayerConstants.RELATION_BLACKLIST ? relationsOf(lord).blocked : refuse('没有这种关系');
}

export function relationRecord(lord: Lord): FriendRelationBean {
  const { iconId, nationId, level } = profileOf(lord);
  return FriendRelationBean.create({ iconId, nationId, playerId: lord.id, playerLv: level, playerName: lord.name });
}

export function relationRecords(lord: Lord, kind: number): FriendRelationBean[] {
  // Ids whose lord is no longer found are left out of the records but stay in the list.
  return relatedIds(lord, kind)
    .flatMap((id) => lord.realm.lordById(id) ?? [])
    .map(relationRecord);
}

export const lordNamed = ({ realm }: Lord, name: string) => realm.lordByName(name) ?? refuse('该玩家不存在');
