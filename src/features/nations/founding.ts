import { type CreateNationResponse, LegionConstants, type NationBean, type PlayerInfoBean, present } from '@/protocol';
import { MINUTE_MS } from '@/rules/time';

/** The first invasion, in the order sent, that is still to come. */
export function nextInvasion({ myCreateNation, createNationTimeList }: CreateNationResponse, now: number) {
  if (!myCreateNation) return undefined;
  return present(createNationTimeList)
    .map(({ hour, min }) => myCreateNation.startTime + (hour * 60 + min) * MINUTE_MS)
    .find((moment) => moment > now);
}

/** Whether the player's legion holds a nation's capital. */
export const holdsCapital = ({ myCapitalCitys }: CreateNationResponse, { capitalCityId }: NationBean) =>
  present(myCapitalCitys).some(({ id }) => id === capitalCityId);

/** The key of the text that says why the player cannot found a nation, if he cannot. */
export function foundingObstacle(nation: NationBean, page: CreateNationResponse, player: PlayerInfoBean) {
  if (!holdsCapital(page, nation)) return 'nation_create.未占领都城提示';
  if (player.legionTitle !== LegionConstants.TITLE_LEADER) return 'nation_create.非军团长不能开启建国';
  if (nation.nationId === player.nationId) return 'nation_create.不能建立所属国家';
  return undefined;
}
