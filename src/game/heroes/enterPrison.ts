import { Player } from '@/game/player/Player';
import { FieldData } from '@/game/state/FieldData';
import { OpenFunctionId } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { DialogCtrl, openView, PanelConst } from '@/ui';

/** Shows the captives of this status, the lord's own or his legion's, or says why it cannot. */
export function enterPrison(heroType: number): void {
  if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.heroCapture)) return;
  const isOccupied = FieldData.instance.heros.some(({ status }) => status === heroType);
  if (isOccupied) openView(PanelConst.HeroCaptureView, { heroType });
  else DialogCtrl.instance.showMsg(BuildingInfo.instance.getNOHeroCapture());
}
