/*
 * Copies the connection settings from Config into the constants the network reads, so Config must
 * be loaded first; a missing key becomes an empty string.
 */
import { WSConst } from '@/net';
import { GameConst, OWN_CHANNEL } from '@/platform/GameConst';
import { host } from '@/platform/host';
import { Config } from '@/rules/Config';

/** Trimmed, since an operator's editor may end each line with a carriage return. */
const setting = (key: string) => Config.instance.getData(key)?.trim() ?? '';

export function applyConnectionSettings(): void {
  GameConst.ip = setting('ip');
  GameConst.port = setting('port');
  GameConst.port1 = setting('port1');
  // On Android the host's code comes first and the own channel fills in; elsewhere the table
  // decides.
  GameConst.cp = host.isAndroid ? (host.call('getCp') ?? String(OWN_CHANNEL)) : setting('cp');
  GameConst.phoneType = setting('phoneType');
  GameConst.privateUrl = setting('private');
  GameConst.serviceUrl = setting('service');
  // Anything but exactly `true`, even a missing key, means false.
  WSConst.ISWS = setting('ISWS') === 'true';
}
