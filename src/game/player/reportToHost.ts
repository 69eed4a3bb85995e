import { host } from '@/platform/host';
import type { PlayerInfoBean } from '@/protocol';
import { UserData } from './UserData';
import { VipData } from './VipData';

/** Tells the host app who is playing. The report of a lord who has just been named also carries the account. */
export function reportToHost({ playerId, playerName, level, createtime }: PlayerInfoBean, isJustNamed = false) {
  const { serverId, serverName, accout } = UserData;
  const vipLevel = VipData.instance.getLevel();
  const fields = [playerId, serverId, serverName, playerName, level, createtime, isJustNamed, vipLevel];
  if (isJustNamed) fields.push(accout.replaceAll('@', '|'));
  host.call('setGameUserInfo', fields.join('#'));
}
