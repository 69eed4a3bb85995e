import { computed, signal } from '@preact/signals';
import { FieldData } from '@/game/state/FieldData';
import { assets } from '@/platform/assets';
import type { Camera } from '@/platform/canvas/Camera';
import type { FiefInfoBean } from '@/protocol';
import { cellIndex, cellKey } from '@/rules/world/MapConst';
import { MapData } from '@/rules/world/MapData';
import { type CellWindow, cellsIn, cellWindow, type Filed } from './Filed';

const NOWHERE: CellWindow = [0, -1, 0, -1];

/** What stands in and just around the camera's view. Its getters are reactive. */
export class Surroundings {
  private readonly layersLoaded = signal(0);
  private lastWindow = NOWHERE;

  /** Keeps its identity until the camera has moved by a cell, so that most frames redraw nothing. */
  private readonly window = computed(() => {
    const next = cellWindow(this.camera.view);
    if (next.some((edge, side) => edge !== this.lastWindow[side])) this.lastWindow = next;
    return this.lastWindow;
  });

  private readonly ownFief = computed(() => {
    const fief = FieldData.instance.curFiefDataBean?.fief;
    return fief && this.layersLoaded.value > 0 && MapData.instance.getData(cellIndex(fief)) === 0 ? fief : undefined;
  });

  private readonly occupied = computed(() => {
    if (this.layersLoaded.value === 0) return [];
    const built = this.fief && cellKey(this.fief);
    return cellsIn(this.window.value)
      .map((cell): Filed => ({ ...cell, type: MapData.instance.valueAt(cell) }))
      .filter((filed) => filed.type > 0 && cellKey(filed) !== built);
  });

  constructor(private readonly camera: Camera) {}

  async load(): Promise<void> {
    await MapData.instance.init(assets, () => this.layersLoaded.value++);
  }

  get fileds(): readonly Filed[] {
    return this.occupied.value;
  }

  /** The player's fief, unless a city or a field has its cell. */
  get fief(): FiefInfoBean | undefined {
    return this.ownFief.value;
  }
}
