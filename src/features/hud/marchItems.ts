/*
 * Turns enemy alarms and the player's own marches into rows of the queue list, and names the
 * cities where his troops are stationed. Each row starts from journey, which supplies the times
 * and the tap; alarmItem and marchItem spread it and add names, button and siege. Rows are built
 * from the managers' present state at each call, and the only thing remembered between calls is
 * which faulty marches were logged.
 */
import { BattleSituationManager } from '@/game/situation/BattleSituationManager';
import { BattleSituationViewManager } from '@/game/situation/BattleSituationViewManager';
import { playerRecord } from '@/game/state/playerRecord';
import { MapWindow } from '@/game/world/MapWindow';
import { MinMapData } from '@/game/world/MinMapData';
import { worldMap } from '@/game/world/worldMap';
import { request } from '@/net';
import {
  BattleConstants,
  type BattleStationBean,
  type MarchBean,
  queueType,
  type SimpleCityFieldBean,
} from '@/protocol';
import { texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { CityStanding, cityStanding } from '@/rules/world/cityStanding';
import { type Cell, cellKey } from '@/rules/world/MapConst';
import { askQuietly, DialogCtrl, openView, PanelConst } from '@/ui';
import { onOpenDiTu } from './mapSwitch';
import type { BusyItem } from './QueueItem';

const t = texts('ui_main');
const battleText = texts('ui-battle');
const situation = BattleSituationManager.instance;

const ownMarches = () => [...situation.getMilitarySituation(), ...situation.getArmyDefendedData()];
const isStationed = ({ type }: MarchBean) => type === BattleConstants.MARCH_STATUS_DEFENDED_MAP;

/** Logged once for a march, though its row is made anew every second. */
const reported = new WeakSet<MarchBean>();

/**
 * The end stays a timestamp while the total is in seconds: a start of 10000 and an end of 70000
 * give 60.
 */
function journey({ id, startTime, endTime }: MarchBean | BattleStationBean, target: Cell | undefined) {
  return {
    type: queueType.Battle,
    time: endTime,
    allTime: (endTime - startTime) / SECOND_MS,
    onTap() {
      // The world map is opened before the hero is sought on it. If no map is registered at that
      // moment, the move is skipped.
      onOpenDiTu();
      worldMap.current?.MoveHeroXY(id, target);
    },
  };
}

function alarmItem(station: BattleStationBean): BusyItem {
  const defend = () => openView(PanelConst.BattleInfoView, { battleStation: station, isAim: false });
  return {
    ...journey(station, BattleSituationViewManager.getBattleStationXYInfo(station)),
    name1: BattleSituationViewManager.getAttackerInfo(station),
    name2: BattleSituationViewManager.getBattleStationInfoName(station),
    button: { label: t('left_list_btn.防守'), kind: 'dark', onClick: defend },
  };
}

function isHostile(cityId: number): boolean {
  const city = MinMapData.instance.getCityNactionBeanById(cityId);
  // A city without nation data counts as hostile, so its row speaks of a siege.
  if (!city) return true;
  // Only the world map tells who is castellan.
  const { dukePlayerId = 0 } = MapWindow.cityBeans.value.get(cellKey(city)) ?? {};
  return cityStanding({ ...city, dukePlayerId }, playerRecord.value) === CityStanding.ENEMY;
}

/** The city on whose siege map a march stands, and what it does there. */
function siegeOf(march: MarchBean): BusyItem['siege'] {
  // The current target takes precedence, and the starting one is used only when there is none.
  const city = (march.target ?? march.startTarget)?.cityField;
  // A march is remembered by object, so a new bean for the same march would be logged again. A
  // city that exists but has no name is not logged; it just gives no siege.
  if (!city && !reported.has(march)) {
    reported.add(march);
    console.error('数据出错了：', march);
  }
  if (!city?.cityName) return undefined;
  return [city.cityName, isHostile(city.cityId) ? t('left_list_battle.攻城中') : '驻守中'];
}

/**
 * The request goes out only from the confirm dialog. A march without a starting fief is sent with
 * fief id 0.
 */
function recall({ startFief, id, firstHeroName: name }: MarchBean) {
  const send = () => askQuietly(request.hero_callBackMarch(startFief?.fiefId ?? 0, id));
  DialogCtrl.instance.showConfirmDialog(battleText('battle_situation.部队召回确认', { name }), send);
}

function marchItem(march: MarchBean): BusyItem {
  const label = t('left_list_btn.召回');
  const item: BusyItem = {
    ...journey(march, BattleSituationViewManager.getMarchXYInfo(march)),
    name1: BattleSituationViewManager.getMarchNameInfo(march),
    button: { label, kind: 'dark', onClick: () => recall(march) },
  };
  // A march on its way back keeps the button for its label, but the new button object has no
  // handler, so it cannot be recalled twice.
  if (march.type === BattleConstants.MARCH_STATUS_BACK) {
    return { ...item, name1: t('left_list_battle.回城中'), button: { label, kind: 'dark' } };
  }
  // A stationed march is shown by its hero, with the city and the deed in the siege field.
  if (isStationed(march)) return { ...item, name1: march.firstHeroName ?? '', siege: siegeOf(march) };
  return { ...item, name2: t('left_list_battle.出征中') };
}

/** The alarms, then the player's marches, then his garrisons. */
export function marchItems(): BusyItem[] {
  return [...situation.getAlarmStationBean().map(alarmItem), ...ownMarches().map(marchItem)];
}

/** The cities on whose siege maps the player has troops, each once. */
export function defendedCities(): SimpleCityFieldBean[] {
  // A march without a city yields an empty list, which flatMap drops.
  const cities = ownMarches()
    .filter(isStationed)
    .flatMap(({ startTarget }) => startTarget?.cityField ?? []);
  // Keeps a city only at the first index with its id, so 7, 3, 7 becomes 7, 3.
  return cities.filter((city, index) => cities.findIndex(({ cityId }) => cityId === city.cityId) === index);
}
