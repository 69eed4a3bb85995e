import { BuildingConstants } from '@/protocol';
import { area, refuse } from '../core';
import {
  buildingAt,
  campRecords,
  ladderOf,
  plotGuard,
  putBuilding,
  requireOwnFief,
  simpleHero,
  stagesOfPlot,
} from '../model';

/** The land around the home city: its locked plots and its bandit camps. */
export default area({
  requests: {
    sweep_getEnemyList: ({ lord }) => ({ enemyList: campRecords(lord) }),
    building_viewNpc: ({ realm }, stageId) => ({ heroes: plotGuard(realm, stageId).map(simpleHero), reports: [] }),
    building_openBuildingPos({ lord }, fiefId, position) {
      requireOwnFief(lord, fiefId);
      // The client asks again for every plot whose opening it has not yet heard of.
      if (buildingAt(lord, position).type !== BuildingConstants.UNUSED_BUILDING_TYPE) return;
      if (stagesOfPlot(position).some((stage) => stage > ladderOf(lord).clearedPlotStage))
        refuse('请先击败占据此地的贼寇');
      putBuilding(lord, position, { type: BuildingConstants.NULL_BUILDING_TYPE, t8: undefined });
    },
  },
});
