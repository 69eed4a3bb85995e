/*
 * Works out the texts for the report on an absence. The server's summary says what was in the
 * queues, and the live state says what has become of it, so the managers read here must already be
 * up to date. Each entry of the summary yields a list of one line or none, which lets `flatMap`
 * drop whatever cannot be named.
 */
import { FieldManager } from '@/game/fief/FieldManager';
import type { ResourceKey } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { currentProduce, isUpgrading } from '@/game/speedups/queueTimes';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingConstants, type OffBuildingBean, type OffLinkBean, present } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { colored, type Markup, markup, texts } from '@/rules/text';
import { BarracksTypeManager } from '@/rules/troops/BarracksTypeManager';

const t = texts('ui_dialog');

/** What has become of one queue that ran while the player was away. */
export interface QueueNews {
  readonly picture: string;
  readonly text: Markup;
  readonly running: boolean;
}

/** The change of a resource since it stood at `before`. */
export function incomeText(key: ResourceKey, before: number): string {
  // A full store is reported as such, whatever the change. Below the limit, 1500 after 1200 gives
  // '+300' and 900 after 1200 gives '-300', where the minus comes from the number itself; no
  // change gives '+0'.
  const amount = Resources.instance.getResourcesBeanOFid(key);
  if (amount >= (Resources.instance.getResourcesMaxBeanOFid(key) ?? 0)) return t('offLineDialog.库存已满');
  return amount >= before ? `+${amount - before}` : String(amount - before);
}

/** A thing that the client has no name for gives no line. */
function news(queue: string, name: string | undefined, picture: string, running: boolean): QueueNews[] {
  if (!name) return [];
  // The key of the text is put together from `queue` and the state, for example
  // 'offLineDialog.研究队列中' while research runs. A new kind of queue therefore needs both of its
  // entries in the table.
  return [{ picture, running, text: t.rich(`offLineDialog.${queue}队列${running ? '中' : '完成'}`, { name }) }];
}

function troopNews(queue: string, troopId: number, running: boolean): QueueNews[] {
  const name = BarracksTypeManager.instance.getTroopData(troopId)?.name;
  return news(queue, name, AssetConst.getTroopIdUrl(troopId), running);
}

function buildingNews({ type, pos, level }: OffBuildingBean): QueueNews[] {
  const building = FieldData.instance.getBuildingByPos(pos);
  // Nothing is said when the position holds no building, or when the type lies outside the range
  // from hall to hospital.
  if (!building || type < BuildingConstants.HALL_BUILDING_TYPE || type > BuildingConstants.GOD_BUILDING_TYPE) return [];
  const name = BuildingInfo.instance.getName(type);
  const picture = AssetConst.getBuildSmallUrl(type);
  const running = isInBuildQueue(building);
  // In the queue, whatever is not an upgrade is a demolition. Once out of it, the building is
  // compared with the summary: a `level` of 5 there and 4 now means that it was torn down by a
  // level, while 5 or more means that it was built. A different type at the same place also counts
  // as demolition, which is why the name and picture come from the summary's `type`.
  const isDemolition = running ? !isUpgrading(building) : building.type !== type || building.level < level;
  if (!isDemolition) return news('建造', name, picture, running);
  // The table has no word for it.
  return [{ picture, running, text: markup`${colored('#6a97d0', name)}拆除${running ? '中' : '已完成'}` }];
}

export function queueNews(summary: OffLinkBean): QueueNews[] {
  const fiefs = FieldManager.instance;
  const techs = TechManager.instance;
  // Recruiting and research are judged as whole queues, so all lines of one kind agree. Buildings
  // and wounded are judged one by one; a cure counts as running while any of that troop are still
  // wounded.
  return [
    ...present(summary.offTroopList).flatMap(({ type }) => troopNews('招募', type, currentProduce() !== undefined)),
    ...present(summary.offTechList).flatMap(({ id }) =>
      news('研究', techs.getTech(id)?.type.name, AssetConst.getTechIdUrl(id), techs.getStudyingIng()),
    ),
    ...present(summary.offBuildingList).flatMap(buildingNews),
    ...present(summary.offInjureTroopList).flatMap(({ type }) =>
      troopNews('医疗', type, fiefs.getInjureTroopById(type) > 0),
    ),
  ];
}
