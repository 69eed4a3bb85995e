import type { HeroBean, PlayerEquipBean } from '@/protocol';

/** One of a hero's five equipment slots. */
export interface HeroPart {
  readonly hero: HeroBean;
  /** What he wears there. */
  readonly equip?: PlayerEquipBean | undefined;
  readonly part: number;
}
