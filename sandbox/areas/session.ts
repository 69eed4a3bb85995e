/*
 * Answers connection checks and logs a client into a realm. A login checks the account and its
 * token, then the server's state, finds or creates the lord, ties the session to him and returns
 * his whole snapshot.
 */
import { DisconnectConstants, LoginInfoResponse, ServerConstants } from '@/protocol';
import { area, refuse } from '../core';
import { findAccount, hasToken } from '../login/accounts';
import { freeLordName } from '../login/lordName';
import { SERVERS, serverStateOf } from '../login/servers';

/** A client keeps its earlier data where a list is absent, so a list that no area fills is sent empty. */
const EMPTY_LISTS = Object.fromEntries(
  Object.entries(LoginInfoResponse.fields).flatMap(([field, { kind }]) => (kind === 'list' ? [[field, []]] : [])),
);

export default area({
  requests: {
    user_testConnect: () => ({}),
    user_version: (_, serverVersion) => ({ serverVersion }),
    user_serverTime: ({ now }) => ({ serverTime: now }),

    user_newLogin({ site, realm, session, now }, accountName, _playerName, passToken) {
      const account = findAccount(site, accountName);
      if (!account || !hasToken(account, passToken)) refuse('登录已失效，请重新登录');
      if (serverStateOf(realm).status === ServerConstants.SERVER_STATUS_VINDICATE) refuse('服务器维护中');

      // The first login in a realm creates the lord under a free name; the player name that the
      // client sent is ignored.
      const lord =
        realm.lordByAccount(accountName) ?? realm.createLord({ name: freeLordName(realm), account: accountName });
      // The notice goes out before signIn, so that it is meant for the earlier connection and not
      // the new one. A repeated login on the same session skips both.
      if (lord.session !== session) {
        lord.push('DisconnectEvent', { reason: DisconnectConstants.DISCONNECT_REASON_RE_LOGIN });
        session.signIn(lord);
      }
      account.lastRealm = realm.key;
      const serverId = String(SERVERS[realm.key].id);
      // Later spreads win, so the empty lists must come first or they would wipe out the
      // snapshot's.
      return { ...EMPTY_LISTS, ...site.snapshot(lord), accountName, serverId, currTime: now };
    },
  },
});
