import { FieldData } from '@/game/state/FieldData';
import { gameNet, request } from '@/net';
import { eventType, FieldConstant, present } from '@/protocol';
import { anchorOf, type Cell, distance } from '@/rules/world/MapConst';
import { ask, DialogCtrl, guide } from '@/ui';
import { viewedCell, worldMap } from './worldMap';

const FIRST_PAGE = 1;

/** Opens the world map, which glides on to the place that the reply names. In the tutorial a chapter points at it. */
function setOut(): number {
  guide.hinting = !guide.running;
  gameNet.emit(eventType.openditu);
  return FieldData.instance.lastId.value;
}

function giveUp(reason: string): void {
  guide.hinting = false;
  DialogCtrl.instance.showMsg(reason);
}

function pointAtCity(city: Cell | undefined): void {
  if (city) worldMap.current?.pointAt({ x: city.x, y: city.y, type: FieldConstant.TYPE_CITY });
  else giveUp('没有找到可以前往的城池');
}

/** As the map shows distances. Of two that are equally near, the earlier. */
function nearestTo<Place extends Cell>(home: Cell, places: readonly Place[]): Place | undefined {
  const way = (place: Cell) => distance(anchorOf(home), anchorOf(place));
  return places.toSorted((a, b) => way(a) - way(b))[0];
}

/** Leads to the first field around the fief that is not used up; without `type`, of whatever kind. */
export function goToField(type = 0): void {
  ask(request.map_aroundFields(setOut(), FIRST_PAGE), ({ fields }) => {
    const field = present(fields).find(({ num, max, ...other }) => num < max && (type === 0 || other.type === type));
    if (field) worldMap.current?.pointAt(field);
    else giveUp('附近没有可以攻打的野地');
  });
}

/** Leads to the nearest enemy city; without `type`, of whatever size. */
export function goToCity(type = 0): void {
  const fiefId = setOut();
  const home = FieldData.instance.curFiefDataBean?.fief ?? viewedCell.value;
  if (type === 0) ask(request.map_enemyAroundCitys(fiefId), ({ citys }) => pointAtCity(present(citys)[0]));
  else
    ask(request.map_getMapDataByType(type, home.x, home.y), ({ citys }) =>
      pointAtCity(nearestTo(home, present(citys))),
    );
}
