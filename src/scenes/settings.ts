import { WSConst } from '@/net';
import { CustomLocalStorage } from '@/platform/CustomLocalStorage';
import { GameConst, OWN_CHANNEL } from '@/platform/GameConst';
import { host } from '@/platform/host';
import { SoundUntils } from '@/platform/SoundUntils';
import { LocalStorageName } from '@/protocol';
import { Config } from '@/rules/Config';

/** Trimmed, since an operator's editor may end each line with a carriage return. */
const setting = (key: string) => Config.instance.getData(key)?.trim() ?? '';

export function applyConnectionSettings(): void {
  GameConst.ip = setting('ip');
  GameConst.port = setting('port');
  GameConst.port1 = setting('port1');
  GameConst.cp = host.isAndroid ? (host.call('getCp') ?? String(OWN_CHANNEL)) : setting('cp');
  GameConst.phoneType = setting('phoneType');
  GameConst.privateUrl = setting('private');
  GameConst.serviceUrl = setting('service');
  WSConst.ISWS = setting('ISWS') === 'true';
}

/** After the connection settings: the storage keys begin with the channel code. */
export function applySoundSettings(): void {
  const playing = CustomLocalStorage.instance.GetGameData(LocalStorageName.MusicPlay);
  const volume = Number.parseFloat(CustomLocalStorage.instance.GetGameData(LocalStorageName.MusicVolume) ?? '');
  if (playing) SoundUntils.isMusic = playing === '1';
  if (Number.isFinite(volume)) SoundUntils.setVolume(volume);
}
