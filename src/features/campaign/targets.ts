import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { InternalManager } from '@/game/campaign/InternalManager';
import { openLadder } from '@/game/campaign/openLadder';
import { GuideManager } from '@/game/guide/GuideManager';
import { homeMap } from '@/game/home/homeMap';
import { FieldData } from '@/game/state/FieldData';
import { gameNet, request } from '@/net';
import { BuildingConstants, eventType, LegionConstants, OpenFunctionId } from '@/protocol';
import { texts } from '@/rules/text';
import { DialogCtrl } from '@/ui';

const t = texts('language_fight');

interface CampaignTarget {
  /** What must be open before `start` runs. */
  feature?: OpenFunctionId;
  staysWhenLocked?: boolean;
  start(): void;
}

/** The reply opens the next screen. */
const asking = (send: () => void) => () => {
  DialogCtrl.instance.showLoading();
  send();
};

/** The target appears on the world map, so that is opened first. */
const searchingMap = (send: (fiefId: number) => void) => () => {
  GuideManager.instance.isguidTwo = true;
  GuideManager.instance.gid = null;
  gameNet.emit(eventType.openditu);
  DialogCtrl.instance.showLoading();
  send(FieldData.instance.lastId.value);
};

function showHeldPlot() {
  const plot = homeMap.current?.slots.find(
    ({ bean }) => bean.type === BuildingConstants.UNUSED_BUILDING_TYPE && bean.position > 0,
  );
  if (!plot) return DialogCtrl.instance.showMsg(t('全部地块解锁'));
  gameNet.emit(eventType.closeditu);
  homeMap.current?.moveto(plot.at);
}

/** By the ids that the text table lists. */
export const TARGETS: Readonly<Record<number, CampaignTarget>> = {
  1: { feature: OpenFunctionId.practiseDefence, start: openLadder },
  2: { feature: OpenFunctionId.plotUnlock, start: showHeldPlot },
  3: { feature: OpenFunctionId.harry, start: asking(() => request.map_getEnemyNationsGetFiefs()) },
  4: {
    feature: OpenFunctionId.attack_fief,
    staysWhenLocked: true,
    start: searchingMap((fiefId) => request.map_aroundFields(fiefId, 1)),
  },
  5: {
    feature: OpenFunctionId.attack_city,
    staysWhenLocked: true,
    start: searchingMap((fiefId) => request.map_enemyAroundCitys(fiefId)),
  },
  6: {
    feature: OpenFunctionId.pvpRoom,
    start: asking(() => request.pvpBattle_getPvpRoomInfoList(1, LegionConstants.PVPAGESIZE)),
  },
  7: { start: () => ArenaViewManager.instance.openArenaMainView() },
  8: { start: () => InternalManager.instance.openInternalView() },
};
