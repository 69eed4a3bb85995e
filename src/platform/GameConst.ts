/** The game's own channel. Any other code is a partner's, whose app signs the player in and takes payments. */
export const OWN_CHANNEL = 22101101;

/** What the client tells of itself, and where it connects. All but the versions comes from `ip.txt`. */
export const GameConst = {
  version: '1.80.',
  resVersion: '1.80.00',
  /** Whether the channel is a partner's. */
  isThree: false,
  ip: '',
  port: '',
  port1: '',
  /** The channel code, which also begins every local-storage key. */
  cp: '',
  phoneType: '',
  privateUrl: '',
  serviceUrl: '',
};

/** A setting as the number that goes on the wire: 0 when it is no number. */
export function settingAsInt(setting: string): number {
  return Number.parseInt(setting, 10) || 0;
}
