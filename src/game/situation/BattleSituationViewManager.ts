/*
 * Turns battle stations and marches into the short texts and map cells that name them. A battle's
 * target is a bundle of optional parts, and the first one set decides the result, so the order of
 * the checks matters. Nothing is stored here: names come from the rule tables, and whether a fief
 * or city counts as the player's own is asked anew on each call. A missing station or target gives
 * an empty text or no cell instead of an error.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import { homeMap } from '@/game/home/homeMap';
import { SweepInfo } from '@/game/home/SweepInfo';
import type { BattleStationBean, BattleTargetBean, MarchBean, SimpleFieldBean } from '@/protocol';
import { texts } from '@/rules/text';
import { CityInfo } from '@/rules/world/CityInfo';
import { FieldInfo } from '@/rules/world/FieldInfo';
import type { Cell } from '@/rules/world/MapConst';

const t = texts('ui-battle');

/**
 * A field of this type is a camp on the home map, so its name is found by position and not by
 * field type.
 */
const HOME_CAMP_FIELD = -1;

const cityName = (id: number) => CityInfo.instance.getName(id);
const fieldName = (type: number) => FieldInfo.instance.getName(type);

function marchFieldName({ type, x, y }: SimpleFieldBean): string {
  if (type !== HOME_CAMP_FIELD) return fieldName(type);
  const camp = homeMap.current?.getSweep(x, y);
  return camp ? FieldInfo.instance.getCampName(camp.type) : '流寇';
}

/**
 * A target with only a city field gives an empty text, so callers that want its name read
 * `cityName` themselves.
 */
function targetName({ fief, city, field, resourcePoint, sweep }: Partial<BattleTargetBean> = {}): string {
  if (fief) return fief.fiefName ?? '';
  if (city) return cityName(city.id);
  if (field) return fieldName(field.type);
  if (resourcePoint) {
    const { point, field: ground } = resourcePoint;
    // The holder is added in brackets, as in 农田(乙); a point without a player's name shows the
    // ground alone.
    const holder = point?.playerName ? `(${point.playerName})` : '';
    return point && ground ? fieldName(ground.type) + holder : holder;
  }
  return sweep ? SweepInfo.getName(sweep.type) : '';
}

/**
 * A resource point or a sweep has no cell here and gives undefined.
 */
function targetCell({ fief, city, cityField, field }: Partial<BattleTargetBean> = {}): Cell | undefined {
  const place = fief ?? city ?? (cityField && { x: cityField.cityX, y: cityField.cityY }) ?? field;
  return place && { x: place.x, y: place.y };
}

/** The short texts by which lists and screens name a battle station or a march. */
export const BattleSituationViewManager = {
  /** The headline: who attacks what. */
  getBattleStationInfo(station: BattleStationBean | undefined): string {
    if (!station?.target) return '';
    const { fief, city, cityField, field, resourcePoint, sweep } = station.target;
    const startName = station.startPlayer?.playerName ?? '';
    const form = station.startFief ? cityName(station.startFief.cityId) : '';
    const values = { startName, form, target: targetName(station.target) };
    const whose = (isMine: boolean) => (isMine ? '我的' : '他人');
    const fiefs = FieldManager.instance;
    if (fief) return t(`${whose(fiefs.isMyFief(fief.fiefId))}封地被掠夺`, { ...values, ownName: fief.ownerName });
    if (city) return t(`${whose(fiefs.haveFiefInCity(city.id))}城池被攻击`, values);
    if (cityField) {
      // Both halves of the key must match an entry in the text table, so 我的 and 他人 can't be
      // reworded here alone.
      const key = `${whose(fiefs.haveFiefInCity(cityField.cityId))}城池地块被攻击`;
      return t(key, { ...values, target: cityField.cityName });
    }
    if (field) return t('野地掠夺', values);
    if (resourcePoint) return resourcePoint.point ? `【占领】${startName}(${form})对${values.target}发起了占领` : '';
    return sweep ? `【扫荡】${startName}(${form})对${values.target}发起了扫荡` : '';
  },

  /** Who is coming, for an attack on the player. */
  getAttackerInfo: ({ startPlayer }: BattleStationBean): string => `${startPlayer?.playerName ?? '敌军'}来袭`,

  getBattleStationInfoName: (station: BattleStationBean | undefined): string => targetName(station?.target),

  getMarchNameInfo(march: MarchBean | undefined): string {
    // A march without a target is named after the city field it set out from.
    if (!march?.target) return march?.startTarget?.cityField?.cityName ?? '';
    const { field, fief, city, cityField } = march.target;
    if (field) return marchFieldName(field);
    return (fief || city ? targetName(march.target) : cityField?.cityName) ?? '';
  },

  getMarchXYInfo: (march: MarchBean | undefined) => targetCell(march?.target),
  getBattleStationXYInfo: (station: BattleStationBean | undefined) => targetCell(station?.target),
};
