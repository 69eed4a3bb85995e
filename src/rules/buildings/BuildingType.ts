import type { BuildingDataBean } from '@/protocol';

/** A building type with the rule of one of its levels. */
export interface BuildType {
  type: number;
  rule: BuildingDataBean;
}

/** How a building type is presented. */
export interface BuildingType {
  aniName: string;
  name: string;
  buildingDes: string;
  buildingEffect: string;
  type: number;
}
