/*
 * Decides what a tap on a building opens. `tapBuilding` looks at running work first, then at the
 * type, and last at the position, which sends fixed buildings through a table and the rest to the
 * general building view. A plot held by bandits takes a longer way: its defenders are requested
 * from the server, and the enemy view opens with the reply.
 */
import { PlotUnlockManager } from '@/game/home/PlotUnlockManager';
import { LockExerMission } from '@/game/missions/LockExerMission';
import { Player } from '@/game/player/Player';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { type BuildingBean, BuildingConstants, type ExerBean, OpenFunctionId, present } from '@/protocol';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { Plot } from '@/rules/buildings/places';
import { texts } from '@/rules/text';
import { ask, DialogCtrl, FixtureConst, guide, openView, PanelConst } from '@/ui';

const t = texts('ui-building');
const isOpen = (feature: string) => Player.instance.IsFunctionalOpenOfid(feature);

function enterAcademy() {
  if (isOpen(OpenFunctionId.tech)) openView(PanelConst.TechListView);
}

function enterBarracks(building: BuildingBean) {
  if (isOpen(OpenFunctionId.barracksList)) openView(PanelConst.BarracksListView, { building });
}

function enterHospital(building: BuildingBean) {
  // The view opens only with wounded troops to treat; otherwise the guide is told and the player
  // sees a message.
  if (present(FieldData.instance.curFiefDataBean?.injureTroops).length > 0)
    return openView(PanelConst.GodView, building);
  guide.report(FixtureConst.FiledMap, 'noWounded');
  DialogCtrl.instance.showMsg(t('暂无伤兵医治'));
}

const FIXED_BUILDINGS: Record<number, (building: BuildingBean) => void> = {
  [Plot.academy]: enterAcademy,
  [Plot.barracks]: enterBarracks,
  [Plot.secondBarracks]: enterBarracks,
  [Plot.hospital]: enterHospital,
};

/** Shows who holds a plot, unless the player has tired of waiting: he may be busy elsewhere by then. */
function scout(stage: ExerBean) {
  // The request is kept in a variable because its `isAbandoned` flag is read again once the reply
  // is in.
  const look = request.building_viewNpc(stage.exerId);
  ask(look, ({ heroes }) => {
    const mission = new LockExerMission(FieldData.instance.lastId.value, stage, present(heroes));
    if (!look.isAbandoned) openView(PanelConst.EnemyInfoResListView, { mission });
  });
}

function approachPlot(plot: BuildingBean) {
  const [stage] = PlotUnlockManager.instance.getPendingExers(plot);
  // A plot with no pending stage ignores the tap.
  if (!stage || !isOpen(OpenFunctionId.plotUnlock)) return;
  // Plots are taken in order, so one that is not next gets a message and no request is sent.
  if (PlotUnlockManager.instance.isNext(plot)) scout(stage);
  else DialogCtrl.instance.showMsg(t('上个地块未解锁'));
}

/** Opens what a tap on this building leads to. */
export function tapBuilding(building: BuildingBean) {
  const { type, status, position } = building;
  // The order matters. A building under construction or in production opens its speed-up, whatever
  // its type, and only an idle one goes on to the type checks. Empty and locked plots must be
  // caught before the last branch, which would open the building view for them. A negative
  // position without an entry in the table does nothing.
  if (isInBuildQueue(building)) SpeedUpManager.instance.openSpeedBuilding(building);
  else if (status === BuildingConstants.PRODUCTION_BUILDING_STATUS) SpeedUpManager.instance.openSpeedProduce();
  else if (type === BuildingConstants.NULL_BUILDING_TYPE) openView(PanelConst.BuildView, { bean: building });
  else if (type === BuildingConstants.UNUSED_BUILDING_TYPE) approachPlot(building);
  else if (position < 0) FIXED_BUILDINGS[position]?.(building);
  else openView(PanelConst.BuildingView, building);
}
