export type PackResource = 'copper' | 'food' | 'silver' | 'gold';

export interface ChestContents extends Partial<Record<PackResource, number>> {
  /** Counts by item id. */
  items?: Record<string, number>;
}

/** What using, opening or spending one piece does. */
type ItemEffect =
  | { kind: 'resource'; resource: PackResource; amount: number }
  | { kind: 'chest'; contents: ChestContents }
  /** One piece of equipment of that quality, drawn at random. */
  | { kind: 'equipment'; quality: number }
  /** One hero of that quality, drawn at random. */
  | { kind: 'hero'; quality: number }
  /** The build queue's items serve research too. */
  | { kind: 'speedUp'; queue: 'build' | 'recruit' | 'march'; seconds: number }
  /** `typeId` is one of `BuffConstants`; `percent` is 0 for a buff that is only on or off. */
  | { kind: 'buff'; typeId: number; percent: number; seconds: number }
  | { kind: 'heroExp' | 'stamina' | 'cureFund'; amount: number }
  /** Pays for one particular request, such as a refresh of the hire list. */
  | { kind: 'token' }
  | { kind: 'material' };

/** The tabs of the item shop, by their labels on the wire. */
const ShopTab = { produce: 0, speed: 1, treasure: 2, hot: 3 } as const;

interface Offer {
  gold: number;
  tab: number;
  /** Paid with the price's worth in silver. */
  useSilver: boolean;
}

export interface ItemDraft {
  id: string;
  name: string;
  desc: string;
  /** From 1 (common) to 6, for the colour of its icon. */
  grade: number;
  effect: ItemEffect;
  /** Where the icon is not named after the id. */
  icon?: string;
  shop?: Offer;
}

export interface Item extends ItemDraft {
  icon: string;
  bagType: number;
  sort: number;
}

export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export function durationText(seconds: number): string {
  if (seconds % DAY === 0) return `${seconds / DAY}天`;
  return seconds % HOUR === 0 ? `${seconds / HOUR}小时` : `${seconds / MINUTE}分钟`;
}

export function sold(gold: number, tab: keyof typeof ShopTab, item: ItemDraft, useSilver = false): ItemDraft {
  return { ...item, shop: { gold, tab: ShopTab[tab], useSilver } };
}

export const soldForSilver = (gold: number, tab: keyof typeof ShopTab, item: ItemDraft) => sold(gold, tab, item, true);
