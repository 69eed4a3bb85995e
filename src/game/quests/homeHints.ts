import { GuideManager } from '@/game/guide/GuideManager';
import { type HomeMap, type HomePlace, homeMap } from '@/game/home/homeMap';
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { Player } from '@/game/player/Player';
import { FieldData } from '@/game/state/FieldData';
import { gameNet } from '@/net';
import { eventType, OpenFunctionId } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl, guide } from '@/ui';
import { buildingToRaise, isEmptyPlot, isLockedPlot } from './goToPlots';

const t = texts('questgps');

export const toast = (key: string) => DialogCtrl.instance.showMsg(t(key));

/** Glides to a place of the home city and reports the arrival. Without `gid` the last one stays. False if there is no such place. */
export function hintPlace(find: (map: HomeMap) => HomePlace | undefined, gid?: number): boolean {
  gameNet.emit(eventType.closeditu);
  const map = homeMap.current;
  const place = map && find(map);
  if (!place) return false;
  map.moveto(place.at, () => {
    if (gid !== undefined) GuideManager.instance.gid = gid;
    guide.report('QuestGPSManager', 'arrived', place);
  });
  return true;
}

export const hintPosition = (position: number, gid?: number) =>
  hintPlace((map) => map.getBuildingByPosition(position), gid);

export const hintPortal = (portal: number, gid?: number) => hintPlace((map) => map.getPortal(portal), gid);

/** The locked plot that is next to be fought for. */
export function hintLockedPlot(gid: number, noneKey: string) {
  if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.plotUnlock)) return;
  const next = FieldData.instance.buildings.find(
    (plot) => isLockedPlot(plot) && PlotUnlockManager.instance.isNext(plot),
  );
  if (next) hintPosition(next.position, gid);
  else toast(noneKey);
}

export function hintEmptyPlot(buildingType: number) {
  const plot = FieldData.instance.buildings.find(isEmptyPlot);
  if (plot) hintPosition(plot.position, buildingType);
  else hintLockedPlot(buildingType, 'quest_field.没有空地');
}

/** A building of this type below the bound, or else room for a new one. */
export function hintBuilding(type: number, levelBound: number) {
  const building = buildingToRaise(FieldData.instance.buildings, type, levelBound);
  if (building) hintPosition(building.position);
  else hintEmptyPlot(type);
}
