import { TroopConstants } from '@/protocol/constants';
import { hue, placed } from '../paint/paint';
import { weapon } from '../paint/weapons';
import { horse } from './beasts';
import { catapult, shield } from './objects';
import { pennant } from './writings';

/** The device, the colour and the troop type of each arm. */
export const ARMS = {
  infantry: {
    type: TroopConstants.TYPE_INFANTRY,
    color: hue.blue,
    device: placed(0, 0, 0.92, weapon('sword'), 42) + placed(-4, 6, 0.8, shield(hue.red)),
  },
  archers: { type: TroopConstants.TYPE_ARCHERS, color: hue.green, device: placed(4, 4, 0.8, weapon('bow'), 45) },
  cavalry: { type: TroopConstants.TYPE_CAVALRY, color: hue.red, device: horse(hue.white) },
  machines: { type: TroopConstants.TYPE_MECHANICS, color: hue.purple, device: catapult(hue.straw) },
  retinue: { type: TroopConstants.TYPE_HEROATK, color: hue.orange, device: pennant(hue.red, '帅') },
};
