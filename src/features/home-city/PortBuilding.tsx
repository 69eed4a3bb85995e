/*
 * Places the five buildings that lead into features outside the fief, such as the market and the
 * prison. `all` pairs each entry of `PORTALS` with the place of the same index, and that index
 * plus one becomes the row by which names, plate offsets and locks are looked up. Name, tap area
 * and action are fixed at creation. The lock is read anew each time figures or title are asked
 * for, so a portal loses its grey tint once its feature opens.
 */
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { enterPrison } from '@/game/heroes/enterPrison';
import { Player } from '@/game/player/Player';
import type { Point, Size } from '@/platform/canvas/geometry';
import { HeroConstants, OpenFunctionId } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { PORTAL_PLACES } from '@/rules/buildings/places';
import { openView, PanelConst } from '@/ui';
import { type Figure, lockable, lockOf, plateArea, type Site, shifted, type TapArea } from './Site';
import { NamePlate, Notice } from './titles';

const info = BuildingInfo.instance;

interface Portal extends Size {
  enter(): void;
}

/**
 * The check runs at the tap and not when the list is built, so a feature that opens later needs no
 * new portal. The arena and prison entries are not wrapped in it.
 */
const behind = (feature: string, enter: () => void) => () => {
  if (Player.instance.IsFunctionalOpenOfid(feature)) enter();
};

/** In the order of their places: market, drill ground, smithy, arena, prison. */
const PORTALS: Portal[] = [
  { width: 320, height: 250, enter: behind(OpenFunctionId.market, () => openView(PanelConst.MarketView)) },
  { width: 420, height: 210, enter: behind(OpenFunctionId.field_test, () => openView(PanelConst.HeroInjureView)) },
  { width: 260, height: 190, enter: behind(OpenFunctionId.equipHandle, () => openView(PanelConst.EquipHandleView)) },
  { width: 340, height: 240, enter: () => ArenaViewManager.instance.openArenaMainView() },
  { width: 280, height: 220, enter: () => enterPrison(HeroConstants.HERO_STATUS_MY_CAPTIVE) },
];

/** A building that is no part of the fief, but the way into a feature. */
export class PortBuilding implements Site {
  static all(): PortBuilding[] {
    // The order is binding: the market is row 1 and the prison row 5. A portal without a place is
    // dropped, and the others keep their numbers.
    return PORTALS.flatMap((portal, index) => {
      const at = PORTAL_PLACES[index];
      return at ? new PortBuilding(index + 1, at, portal) : [];
    });
  }

  readonly anchor = 'FiledMap/portal';
  readonly name: string;
  readonly tapArea: TapArea;
  readonly show: () => void;

  /**
   * Private, because row, place and size belong together only as `all` pairs them.
   */
  private constructor(
    readonly row: number,
    readonly at: Point,
    { width, height, enter }: Portal,
  ) {
    this.name = info.getPortBuildingName(row);
    this.tapArea = { width, height, centre: shifted(at, { y: 25 }) };
    this.show = enter;
  }

  get labelAreas(): TapArea[] {
    return [plateArea(this.plate)];
  }

  figures(): Figure[] {
    return lockable(`portal${this.row}`, this.at, this.lock !== undefined);
  }

  title() {
    const { at, lock } = this;
    return (
      <>
        <NamePlate at={this.plate} kind="landmark" name={this.name} />
        {lock !== undefined && <Notice at={shifted(at, { y: -90 })}>{lock}</Notice>}
      </>
    );
  }

  private get plate(): Point {
    return shifted(this.at, info.getPortBuildingTitlePosition(this.row));
  }

  private get lock(): string | undefined {
    // The lock shown comes from the row's function id, while `enter` tests the id written in
    // `PORTALS`, so the two have to be kept in step.
    return lockOf(info.getFuncId(this.row));
  }
}
