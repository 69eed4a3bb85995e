import { PlayerInfoBean } from '@/protocol';
import { type Lord, lordState } from '../../core';
import { lordExpFor } from './levels';
import { locationOf } from './location';

/** The player's card without the fields that follow from other state. Renown is `honor`, and merit `prestige`. */
type Profile = Omit<PlayerInfoBean, 'playerId' | 'playerName' | 'online' | 'needExp' | 'cityId' | 'filedName'>;

export const profileOf = lordState(
  'profile',
  ({ realm }): Profile =>
    PlayerInfoBean.create({
      level: 1,
      iconId: 1,
      fiefCount: 1,
      titleName: '平民',
      createtime: realm.now,
      lastlogintime: realm.now,
      revengeNum: 3,
      revengeGold: 20,
    }),
);

export function playerCard(lord: Lord): PlayerInfoBean {
  const profile = profileOf(lord);
  const { cityId, fiefName } = locationOf(lord);
  return PlayerInfoBean.create({
    ...profile,
    playerId: lord.id,
    playerName: lord.name,
    online: lord.online,
    needExp: lordExpFor(profile.level),
    cityId,
    filedName: fiefName,
  });
}

/** For the portrait, nation, legion and offices. After a change of `lord.name`, call it with no changes. */
export function updateProfile(lord: Lord, changes: Partial<Profile>): void {
  Object.assign(profileOf(lord), changes);
  lord.push('PlayerInfoUpdate', { playerInfo: playerCard(lord) });
}
