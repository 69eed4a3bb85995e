import { playerState } from '@/game/state/playerState';
import { type FiledBean, type MapCityBean, type MapDataResponse, type PointBean, present } from '@/protocol';
import { type Cell, cellKey } from '@/rules/world/MapConst';

type ByCell<Bean> = ReadonlyMap<string, Bean>;

function byCell<Bean extends Cell>(beans: readonly (Bean | undefined)[] | undefined): ByCell<Bean> {
  return new Map(present(beans).map((bean) => [cellKey(bean), bean]));
}

/** What the server last said about the cells around the world map's camera, by cell key. */
export const MapWindow = {
  firePoints: playerState<ByCell<PointBean>>(new Map()),
  cityBeans: playerState<ByCell<MapCityBean>>(new Map()),
  filedBeans: playerState<ByCell<FiledBean>>(new Map()),
  /** The city or field that the player tapped last, until a city's screen closes. */
  ClickCityNode: playerState<Cell | undefined>(undefined),

  /** A cell on fire is being fought over. */
  isFieldWarSituation(x: number, y: number): boolean {
    return MapWindow.firePoints.value.has(cellKey({ x, y }));
  },

  CloseClickCity(): void {
    MapWindow.ClickCityNode.value = undefined;
  },

  replace({ battlePoints, citys, filedPoints }: Partial<MapDataResponse>): void {
    MapWindow.firePoints.value = byCell(battlePoints);
    MapWindow.cityBeans.value = byCell(citys);
    MapWindow.filedBeans.value = byCell(filedPoints);
  },

  setCityBean(city: MapCityBean): void {
    MapWindow.cityBeans.value = new Map(MapWindow.cityBeans.value).set(cellKey(city), city);
  },

  setFiledBean(field: FiledBean): void {
    MapWindow.filedBeans.value = new Map(MapWindow.filedBeans.value).set(cellKey(field), field);
  },
};
