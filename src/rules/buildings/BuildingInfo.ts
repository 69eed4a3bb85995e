import { properties, texts } from '@/rules/text';
import { integerGroups, integerList } from '../tables/cells';

const layout = properties('properties_building');
const building = texts('building');
const effects = texts('language_building');

/** A place on the home-city map, or an offset from one; y points up. */
export interface LayoutPoint {
  x: number;
  y: number;
}

function point(key: string): LayoutPoint | undefined {
  const [x, y] = integerList(layout.maybe(key));
  return x === undefined || y === undefined ? undefined : { x, y };
}

/** The fixed layout of the home city and the texts of its buildings. */
export class BuildingInfo {
  static readonly instance = new BuildingInfo();

  getName(type: number): string {
    return building(`building.${type}.name`);
  }

  getDescription(type: number): string {
    return building(`building.${type}.desc`);
  }

  getFunction(type: number): string {
    return building(`building.${type}.func`);
  }

  /** For the fixed buildings, which have names of their own. */
  getNameOfPosition(position: number): string {
    return building(`position.${position}.name`);
  }

  getUnlocksucceed(): string {
    return building('building.解锁成功');
  }

  /** What the type produces. */
  getEffectName1(type: number): string {
    return effects(`建筑效果名称_1.${type}`);
  }

  /** The limit that the type raises. */
  getEffectName2(type: number): string {
    return effects(`建筑效果名称_2.${type}`);
  }

  /** A building without one is left off the map. */
  getBuildingPosition(position: number): LayoutPoint | undefined {
    return point(`建筑坐标.${position}`);
  }

  getBuildingTitlePosition(typeOrPosition: number, byPosition = false): LayoutPoint | undefined {
    return point(`建筑名称坐标.${byPosition ? 'pos' : 'type'}.${typeOrPosition}`);
  }

  /** The feature that locks a fixed building. */
  getBuildFuncId(position: number): string | undefined {
    return layout.maybe(`建筑.功能id.${position}`)?.trim();
  }

  getPortBuildingName(portal: number): string {
    return layout(`入口建筑.建筑名称.${portal}`);
  }

  getPortBuildingTitlePosition(portal: number): LayoutPoint | undefined {
    return point(`入口建筑.名称坐标.${portal}`);
  }

  /** The feature that locks a portal building. */
  getFuncId(portal: number): string | undefined {
    return layout.maybe(`入口建筑.功能id.${portal}`)?.trim();
  }

  /** Where a bandit camp stands. */
  getSweepPosition(index: number): LayoutPoint | undefined {
    return point(`流寇坐标.${index}`);
  }

  getSweepIds(): number[] {
    return integerList(layout.maybe('流寇.ids'));
  }

  /** The plots under each cloud; the first of a group decides when it lifts. */
  getCloudMask(): number[][] {
    return integerGroups(layout.maybe('云层遮挡'));
  }

  getNOHeroCapture(): string {
    return layout('无俘虏');
  }
}
