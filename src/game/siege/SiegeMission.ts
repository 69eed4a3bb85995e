import type { CityMapInfoBean, MapMarchBean } from '@/protocol';

/** An order given on a siege map, which only lacks the march that is to carry it out. */
export interface SiegeMission {
  submit(march: MapMarchBean): void;
}

/** An order that awaits the player's confirmation. */
export interface SiegeOrder<Mission extends SiegeMission = SiegeMission> {
  mission: Mission;
  march: MapMarchBean;
  filed: CityMapInfoBean;
  /** The length of the way, in cells. */
  road: number;
}
