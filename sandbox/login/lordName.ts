import type { Realm } from '../core';

const SURNAMES = ['司马', '诸葛', '夏侯', '公孙', '皇甫', '上官', '慕容', '令狐', '东方', '南宫'];
const FIRST_SIGNS = [...'子文元伯仲公云景'];
const SECOND_SIGNS = [...'昭远衡瑜明达岳舟川澜'];

/** A name that no lord of the realm has. */
export function freeLordName(realm: Realm): string {
  const name = [SURNAMES, FIRST_SIGNS, SECOND_SIGNS].map((signs) => realm.random.pick(signs)).join('');
  return realm.lordByName(name) ? `${name}${realm.nextId()}` : name;
}
