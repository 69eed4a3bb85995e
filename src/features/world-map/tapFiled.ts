import { GuideManager } from '@/game/guide/GuideManager';
import { FieldMission } from '@/game/missions/FieldMission';
import { Player } from '@/game/player/Player';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MapWindow } from '@/game/world/MapWindow';
import { request } from '@/net';
import { type MapCityBean, OpenFunctionId, present, type SimpleHerosResponse } from '@/protocol';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { cellKey } from '@/rules/world/MapConst';
import { DialogCtrl, guide, openView, PanelConst } from '@/ui';
import { type Filed, hasRoom } from './Filed';

function openCity(city: MapCityBean): void {
  MapWindow.ClickCityNode.value = city;
  DialogCtrl.instance.showLoading();
  SiegeBattleManager.instance.setCityBean(city);
  SiegeBattleManager.instance.setIsOpenCity(true);
  request.city_getCityMap(city.cityId);
}

function mayAttack(filed: Filed): boolean {
  const record = MapWindow.filedBeans.value.get(cellKey(filed));
  return Player.instance.IsFunctionalOpenOfid(OpenFunctionId.attack_fief) && record !== undefined && hasRoom(record);
}

/** A city opens; a field is handed to `scout`, which asks for its defenders. */
export function tapFiled(filed: Filed, scout: (filed: Filed) => void): void {
  const city = MapWindow.cityBeans.value.get(cellKey(filed));
  if (city) {
    openCity(city);
  } else if (guide.running) {
    GuideManager.instance.setClose();
    scout(filed);
  } else if (mayAttack(filed)) {
    scout(filed);
  }
}

export function previewField({ type, x, y }: Filed, { heros, terrainId }: SimpleHerosResponse): void {
  const name = `${FieldInfo.instance.getName(type)}（${x}，${y}）`;
  const mission = new FieldMission(
    name,
    x,
    y,
    present(heros),
    terrainId,
    MapResourceDrop.instance.getFieldDrop(type)?.drop,
  );
  openView(PanelConst.EnemyInfoResListView, { mission, filedtype: type });
}
