import type { PlayerEquipBean } from '@/protocol';

interface StrengthPrice {
  readonly currency: 'copper' | 'gold';
  readonly amount: number;
  readonly stones: number;
}

/** What a piece's next level costs: copper and stones, or gold alone for a fine piece that is far along. */
export function strengthPrice(piece: PlayerEquipBean, appointQuality: number): StrengthPrice {
  return piece.level >= piece.flagLv && piece.quality >= appointQuality
    ? { currency: 'gold', amount: piece.gold, stones: 0 }
    : { currency: 'copper', amount: piece.copper, stones: piece.itemCount };
}
