/*
 * Maps numeric target ids to the action that takes the player there, along with the feature that
 * has to be open first. The table only states that condition: whoever looks up an entry must test
 * `feature` before calling `start`, since the functions written here do not.
 */
import { ArenaViewManager } from '@/game/arena/ArenaViewManager';
import { InternalManager } from '@/game/campaign/InternalManager';
import { openLadder } from '@/game/campaign/openLadder';
import { homeMap } from '@/game/home/homeMap';
import { HarryFiefManager } from '@/game/situation/HarryFiefManager';
import { goToCity, goToField } from '@/game/world/goTo';
import { gameNet, request } from '@/net';
import { BuildingConstants, eventType, LegionConstants, OpenFunctionId } from '@/protocol';
import { texts } from '@/rules/text';
import { ask, DialogCtrl, openView, PanelConst } from '@/ui';

const t = texts('language_fight');

interface CampaignTarget {
  /** What must be open before `start` runs. */
  feature?: OpenFunctionId;
  staysWhenLocked?: boolean;
  start(): void;
}

/**
 * Takes the first match only. A slot at position 0 or below is passed over even if it is unused;
 * when none is left, the player gets a message and the map does not move.
 */
function showHeldPlot() {
  const plot = homeMap.current?.slots.find(
    ({ bean }) => bean.type === BuildingConstants.UNUSED_BUILDING_TYPE && bean.position > 0,
  );
  if (!plot) return DialogCtrl.instance.showMsg(t('全部地块解锁'));
  gameNet.emit(eventType.closeditu);
  homeMap.current?.moveto(plot.at);
}

/**
 * The room list opens only when its first page has arrived, and gets that page as its argument.
 */
function openRooms() {
  const firstPage = request.pvpBattle_getPvpRoomInfoList(1, LegionConstants.PVPAGESIZE);
  ask(firstPage, (page) => openView(PanelConst.PVPRoomListView, page));
}

/** By the ids that the text table lists. */
export const TARGETS: Readonly<Record<number, CampaignTarget>> = {
  1: { feature: OpenFunctionId.practiseDefence, start: openLadder },
  2: { feature: OpenFunctionId.plotUnlock, start: showHeldPlot },
  3: { feature: OpenFunctionId.harry, start: HarryFiefManager.openEnemyFiefs },
  4: { feature: OpenFunctionId.attack_fief, staysWhenLocked: true, start: () => goToField() },
  5: { feature: OpenFunctionId.attack_city, staysWhenLocked: true, start: () => goToCity() },
  6: { feature: OpenFunctionId.pvpRoom, start: openRooms },
  7: { start: () => ArenaViewManager.instance.openArenaMainView() },
  8: { start: () => InternalManager.instance.openInternalView() },
};
