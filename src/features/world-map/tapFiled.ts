/*
 * Decides what a tap on a city or a field leads to. A city is visited at once. A field is first
 * stored in ClickCityNode while its defenders are asked for, and the reply opens the preview only
 * if that same field is still stored there.
 */
import { GuideManager } from '@/game/guide/GuideManager';
import { FieldMission } from '@/game/missions/FieldMission';
import { Player } from '@/game/player/Player';
import { SiegeBattleManager } from '@/game/siege/SiegeBattleManager';
import { MapResourceDrop } from '@/game/world/MapResourceDrop';
import { MapWindow } from '@/game/world/MapWindow';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import { OpenFunctionId, present, type SimpleHerosResponse } from '@/protocol';
import { FieldInfo } from '@/rules/world/FieldInfo';
import { cellKey } from '@/rules/world/MapConst';
import { ask, guide, MainConst, MainType, openView, PanelConst } from '@/ui';
import { type Filed, hasRoom } from './Filed';

/**
 * A field without a record in filedBeans can't be attacked.
 */
function mayAttack(filed: Filed): boolean {
  const record = MapWindow.filedBeans.value.get(cellKey(filed));
  return Player.instance.IsFunctionalOpenOfid(OpenFunctionId.attack_fief) && record !== undefined && hasRoom(record);
}

function previewField(filed: Filed, { heros, terrainId }: SimpleHerosResponse): void {
  // The reply may come after the player has left the world or tapped elsewhere. The comparison is
  // by object, not by coordinates.
  if (MainConst.mainType !== MainType.WORLD || MapWindow.ClickCityNode.value !== filed) return;
  MapWindow.CloseClickCity();
  const { type, x, y } = filed;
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

/** A city opens, and of a field the defenders. */
export function tapFiled(filed: Filed) {
  const city = MapWindow.cityBeans.value.get(cellKey(filed));
  if (city) return SiegeBattleManager.instance.visit(city);
  // A running guide skips the mayAttack check, so its tap goes on to the request regardless.
  if (guide.running) GuideManager.instance.setClose();
  else if (!mayAttack(filed)) return;
  // Must be set before the reply arrives, since previewField compares against it.
  MapWindow.ClickCityNode.value = filed;
  // The battle may be over: no push puts a fire out.
  if (MapWindow.isFieldWarSituation(filed.x, filed.y)) worldMap.current?.refresh();
  ask(request.battle_viewMapPointDefends(filed.x, filed.y), (reply) => previewField(filed, reply));
}
