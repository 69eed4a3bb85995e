import { SweepInfo } from '@/game/home/SweepInfo';
import { Player } from '@/game/player/Player';
import type { Point } from '@/platform/canvas/geometry';
import { type FieldEnemyBean, OpenFunctionId } from '@/protocol';
import { previewCamp } from './pending';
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
    this.row = data.index;
    this.name = SweepInfo.getName(data.type);
    this.tapArea = { width: 160, height: 160, centre: shifted(at, { y: 10 }) };
  }

  figures(): Figure[] {
    return [{ art: `camp${this.data.type}`, at: this.at, layer: 'signs' }];
  }

  title() {
    return <Notice at={shifted(this.at, { y: -62 })}>{this.name}</Notice>;
  }

  show() {
    if (Player.instance.IsFunctionalOpenOfid(OpenFunctionId.sweep)) previewCamp(this.data);
  }
}
