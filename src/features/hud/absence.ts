import { FieldManager } from '@/game/fief/FieldManager';
import type { ResourceKey } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { currentProduce, isUpgrading } from '@/game/speedups/queueTimes';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingConstants, type OffLinkBean, present } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { Plot } from '@/rules/buildings/places';
import { type Markup, texts } from '@/rules/text';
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
  const amount = Resources.instance.getResourcesBeanOFid(key);
  if (amount >= (Resources.instance.getResourcesMaxBeanOFid(key) ?? 0)) return t('offLineDialog.库存已满');
  return amount >= before ? `+${amount - before}` : String(amount - before);
}

/** A thing that the client has no name for gives no line. */
function news(queue: string, name: string | undefined, picture: string, running: boolean): QueueNews[] {
  if (!name) return [];
  return [{ picture, running, text: t.rich(`offLineDialog.${queue}队列${running ? '中' : '完成'}`, { name }) }];
}

function troopNews(queue: string, troopId: number, running: boolean): QueueNews[] {
  const name = BarracksTypeManager.instance.getTroopData(troopId)?.name;
  return news(queue, name, AssetConst.getTroopIdUrl(troopId), running);
}

function buildingNews(type: number, position: number): QueueNews[] {
  const building = FieldData.instance.getBuildingByPos(position);
  if (!building || type < BuildingConstants.HALL_BUILDING_TYPE || type > BuildingConstants.GOD_BUILDING_TYPE) return [];
  return news('建造', BuildingInfo.instance.getName(type), AssetConst.getBuildSmallUrl(type), isUpgrading(building));
}

export function queueNews(summary: OffLinkBean): QueueNews[] {
  const fiefs = FieldManager.instance;
  const techs = TechManager.instance;
  const hasRecruited =
    fiefs.getProduceInfo(FieldData.instance.lastId.value, Plot.barracks) !== undefined && !currentProduce();
  return [
    ...present(summary.offTroopList).flatMap(({ type }) => troopNews('招募', type, !hasRecruited)),
    ...present(summary.offTechList).flatMap(({ id }) =>
      news('研究', techs.getTech(id)?.type.name, AssetConst.getTechIdUrl(id), techs.getStudyingIng()),
    ),
    ...present(summary.offBuildingList).flatMap(({ type, pos }) => buildingNews(type, pos)),
    ...present(summary.offInjureTroopList).flatMap(({ type }) =>
      troopNews('医疗', type, fiefs.getInjureTroopById(type) > 0),
    ),
  ];
}
