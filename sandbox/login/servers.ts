/*
 * Describes a realm as a server list entry, joining its fixed id and name with its kept status and
 * its own port.
 */
import { ServerBean, ServerConstants } from '@/protocol';
import { HOST, type Realm, type RealmKey, realmState } from '../core';

export const SERVERS: Record<RealmKey, { id: number; name: string }> = {
  novice: { id: 1, name: '桃园结义' },
  seasoned: { id: 2, name: '群雄逐鹿' },
};

export const serverStateOf = realmState('server', (realm): { status: number } => ({
  status: realm.seasoned ? ServerConstants.SERVER_STATUS_BUSY : ServerConstants.SERVER_STATUS_NORMAL,
}));

export function serverBean(realm: Realm): ServerBean {
  const { key, port, seasoned } = realm;
  // Only a realm that is not seasoned is recommended.
  return ServerBean.create({ ...SERVERS[key], ...serverStateOf(realm), ip: HOST, port, recommend: !seasoned });
}
