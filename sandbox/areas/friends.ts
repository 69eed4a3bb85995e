/*
 * Keeps each lord's friends and blacklist as arrays of player ids and answers the requests that
 * show, search and change them. Adding and deleting edit in place the array that relatedIds hands
 * out, then reply with the whole list, rebuilt as records by listReply.
 */
import { PlayerConstants } from '@/protocol';
import { area, type Lord, refuse } from '../core';
import { lordNamed, playerCard, relatedIds, relationRecord, relationRecords } from '../model';

const { RELATION_FRIENDS, RELATION_BLACKLIST } = PlayerConstants;
const MAX_RELATIONS = 300;
const MAX_FOUND = 20;
const OLD_FRIENDS = ['刘表', '马腾', '孔融', '陶谦', '卢植', '皇甫嵩'];

const listReply = (lord: Lord, relationType: number) => ({ relationType, beans: relationRecords(lord, relationType) });

export default area({
  newLord(lord) {
    if (lord.account === undefined || !lord.realm.seasoned) return;
    // A name that no lord bears yields an empty array, which flatMap drops, so only real ids are
    // pushed.
    relatedIds(lord, RELATION_FRIENDS).push(...OLD_FRIENDS.flatMap((name) => lord.realm.lordByName(name)?.id ?? []));
  },

  snapshot: (lord) => ({ blackList: relationRecords(lord, RELATION_BLACKLIST) }),

  requests: {
    user_getPlayerInfo: ({ lord }, name) => ({ bean: playerCard(lordNamed(lord, name)) }),

    friends_getRelationList: ({ lord }, kind) => listReply(lord, kind),

    friends_findPlayerRelation({ realm }, name) {
      // The match is by substring, so an empty name matches every lord and the reply holds the
      // first 20.
      const found = realm.lords.filter((other) => other.name.includes(name));
      return { beans: found.slice(0, MAX_FOUND).map(relationRecord) };
    },

    friends_addOrUpdatePlayerRelation({ lord }, name, kind) {
      const other = lordNamed(lord, name);
      const ids = relatedIds(lord, kind);
      if (other === lord) refuse('不能添加自己');
      if (ids.includes(other.id)) refuse(kind === RELATION_FRIENDS ? '对方已经是您的好友' : '对方已在黑名单中');
      if (ids.length >= MAX_RELATIONS) refuse('名单已满');
      ids.push(other.id);
      return listReply(lord, kind);
    },

    friends_deletePlayerRelation({ lord }, playerId, kind) {
      const ids = relatedIds(lord, kind);
      if (!ids.includes(playerId)) refuse('对方不在名单中');
      // Without the check above, indexOf would give -1 for a stranger and splice would remove the
      // last id instead.
      ids.splice(ids.indexOf(playerId), 1);
      return listReply(lord, kind);
    },
  },
});
