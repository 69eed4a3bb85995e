/*
 * Shows one bandit camp on the home map and, on a tap, opens the enemy view with a mission built
 * from its record. Name, row and tap area are fixed at creation; `HomeSites` makes new camps when
 * the enemy list changes.
 */
import { SweepInfo } from '@/game/home/SweepInfo';
import { SweepNewMission } from '@/game/missions/SweepNewMission';
import { Player } from '@/game/player/Player';
import type { Point } from '@/platform/canvas/geometry';
import { DropResult, type FieldEnemyBean, OpenFunctionId, present } from '@/protocol';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { openView, PanelConst } from '@/ui';
import { type Figure, type Site, shifted, type TapArea } from './Site';
import { Notice } from './titles';

/** A bandit camp. */
export class Sweep implements Site {
  readonly anchor = 'FiledMap/camp';
  readonly row: number;
  readonly name: string;
  readonly tapArea: TapArea;

  constructor(
    readonly data: FieldEnemyBean,
    readonly at: Point,
  ) {
    // The index that also chose the camp's place on the map.
    this.row = data.index;
    this.name = SweepInfo.getName(data.type);
    this.tapArea = { width: 160, height: 160, centre: shifted(at, { y: 10 }) };
  }

  figures(): Figure[] {
    // In the top figure layer, so neither buildings nor clouds cover a camp.
    return [{ art: `camp${this.data.type}`, at: this.at, layer: 'signs' }];
  }

  title() {
    return <Notice at={shifted(this.at, { y: -62 })}>{this.name}</Notice>;
  }

  show() {
    if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.sweep)) return;
    const { type, x, y, heros, terrainId, items, equips, copper, food, tech, dropTroops } = this.data;
    const name = FieldInfo.instance.getCampName(type);
    // Gathers the loot fields of the record into the one object that the mission takes.
    const drop = DropResult.create({ items, equips, copper, food, tech, dropTroops });
    openView(PanelConst.EnemyInfoResListView, {
      mission: new SweepNewMission(name, x, y, present(heros), terrainId, drop),
    });
  }
}
