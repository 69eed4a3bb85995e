import { AssetConst } from '@/platform/AssetConst';
import type { BattleTargetBean, MarchHeroesBean, PlayerInfoBean } from '@/protocol';
import { CityInfo } from '@/rules/world/CityInfo';
import { FieldInfo } from '@/rules/world/FieldInfo';

export const GOLD_CAPTION = '#f6e492';
export const BLUE_CAPTION = '#6a97d0';

export function totalsOf(marches: readonly MarchHeroesBean[]) {
  return {
    heroes: marches.reduce((sum, { heroSum }) => sum + heroSum, 0),
    troops: marches.reduce((sum, { troopSum }) => sum + troopSum, 0),
  };
}

export function defenderName({ fief, field, city, cityField, resourcePoint }: Partial<BattleTargetBean> = {}): string {
  if (fief) return fief.ownerName ?? '';
  if (field) return FieldInfo.instance.getName(field.type);
  if (city) return CityInfo.instance.getName(city.id);
  if (cityField) return cityField.cityName ?? '';
  if (!resourcePoint?.field) return '';
  return resourcePoint.point
    ? (resourcePoint.point.playerName ?? '')
    : FieldInfo.instance.getName(resourcePoint.field.type);
}

export const halfLengthOf = (player: PlayerInfoBean | undefined) =>
  AssetConst.getPlayerHalfUrl(AssetConst.getPlayerIconNum(player?.iconId ?? 1));

/** The place that is attacked; for a fief, its owner if he is among the defenders. */
export function defenderPicture(target: BattleTargetBean | undefined, defenders: readonly MarchHeroesBean[]): string {
  const { fief, city, cityField, field = target?.resourcePoint?.field } = target ?? {};
  if (field) return AssetConst.getFiledUrl(field.type);
  const cityType = city?.type ?? cityField?.cityType;
  if (cityType !== undefined) return AssetConst.getCityUrl(cityType);
  const owner = defenders.find(({ playerInfo }) => playerInfo?.playerName === fief?.ownerName)?.playerInfo;
  return owner ? halfLengthOf(owner) : AssetConst.getBuildUrl(0);
}
