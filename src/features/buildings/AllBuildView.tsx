import { signal } from '@preact/signals';
import { offerQueueItem } from '@/game/home/offerQueueItem';
import { isUpgrading } from '@/game/speedups/queueTimes';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import { type BuildingBean, eventType, NetConst } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { texts } from '@/rules/text';
import { BaseView, Column, Divider, Empty, Label, List, Picture, Plate, Row, Slot, Window } from '@/ui';
import { Showcase } from '@/widgets/Showcase';
import { type BuildingGroup, buildingGroups, type GroupStatus, groupStatus } from './buildingGroups';
import { NeedsPanel } from './NeedsPanel';
import { RunningPanel } from './RunningPanel';
import { requestUpgrade } from './upgradePlan';

const t = texts('ui-building');
const info = BuildingInfo.instance;

const REFRESHING = [
  NetConst.Building_addBuildingLimit_Reader,
  NetConst.Building_newBuilding_Reader,
  NetConst.Building_destroyBuilding_Reader,
  NetConst.Building_destructBuilding_Reader,
  NetConst.Building_upgradeBuilding_Reader,
  NetConst.Building_cancleBuilding_Reader,
  NetConst.BuildingUpdate,
] as const;

/** The table has no word for a demolition. */
const statusText = (status: GroupStatus) => (status === '拆除中' ? status : t(`AllBuildView.${status}`));

function TypeLine({ type, buildings }: BuildingGroup) {
  const status = groupStatus(buildings);
  return (
    <>
      <Picture src={AssetConst.getBuildSmallUrl(type)} size={76} />
      <Label grow bold>
        【{info.getName(type)}】
      </Label>
      <Label size="small" tone={status === '条件不满足' ? 'red' : 'green'}>
        {statusText(status)}
      </Label>
    </>
  );
}

function BuildingCell({ building, selected }: { building: BuildingBean; selected: boolean }) {
  const status = groupStatus([building]);
  const caption = (
    <Label size="small" tone={isInBuildQueue(building) ? 'gold' : 'green'}>
      {status === '条件不满足' ? ' ' : statusText(status)}
    </Label>
  );
  const picture = AssetConst.getBuildSmallUrl(building.type);
  return <Slot size={132} picture={picture} count={building.level} selected={selected} caption={caption} />;
}

/** Every building that can still grow, so that a free queue is filled without a search of the map. */
export class AllBuildView extends BaseView {
  private readonly selectId = signal(0);
  private readonly selectId1 = signal(0);

  override init() {
    for (const event of REFRESHING) this.on(event, () => this.open());
    this.on(eventType.goGetIitem, () => this.onClose());
  }

  override open() {
    this.removeLoading();
    this.selectId1.value = 0;
  }

  override render() {
    const groups = buildingGroups(FieldData.instance.buildings);
    const typeIndex = Math.min(this.selectId.value, groups.length - 1);
    const buildings = groups[typeIndex]?.buildings ?? [];
    const chosen = buildings[this.selectId1.value];
    return (
      <Window title="建筑一览" size="large" height={940} row onClose={() => this.onClose()}>
        <Column width={450}>
          <List
            name="list"
            label="建筑类型"
            gap={8}
            items={groups}
            selected={typeIndex}
            onSelect={(_, index) => this.selectType(index)}
            render={(group) => <TypeLine {...group} />}
            empty="所有建筑均已满级"
          />
        </Column>
        <Column grow>
          <Plate height={224} padding={20}>
            <List
              name="list1"
              label="建筑"
              horizontal
              bare
              gap={20}
              items={buildings}
              selected={this.selectId1.value}
              onSelect={(_, index) => (this.selectId1.value = index)}
              render={(building, _, selected) => <BuildingCell building={building} selected={selected} />}
            />
          </Plate>
          <Plate grow padding={28}>
            {chosen ? this.renderDetail(chosen) : <Empty>没有可升级的建筑</Empty>}
          </Plate>
        </Column>
      </Window>
    );
  }

  private renderDetail(building: BuildingBean) {
    const { type, level } = building;
    return (
      <>
        <Row gap={24}>
          <Showcase
            scenery="scene/plot_wide"
            subject={AssetConst.getBuildUrl(type)}
            zoom={1.25}
            width={400}
            height={230}
          />
          <Column grow gap={8}>
            <Label size="large" tone="gold" bold>
              {t('AllBuildView.建筑名称格式', { name: info.getName(type) })}
              {t('building_level').replace('{0}', String(level))}
            </Label>
            <Label tone="dim">{info.getDescription(type)}</Label>
          </Column>
        </Row>
        <Divider />
        {isInBuildQueue(building) ? (
          <RunningPanel building={building} onStop={() => this.stop(building)} />
        ) : (
          <NeedsPanel
            building={building}
            onUpgrade={() => requestUpgrade(building) && this.onClose()}
            onAddQueue={() => offerQueueItem(() => this.onClose())}
          />
        )}
      </>
    );
  }

  private selectType(index: number) {
    this.selectId.value = index;
    this.selectId1.value = 0;
  }

  private stop(building: BuildingBean) {
    this.confirm(t(`building_speedup.加速${isUpgrading(building) ? '建造' : '拆除'}.取消是否`), () => {
      this.showLoading();
      request.building_cancleBuilding(FieldData.instance.lastId.value, building.position);
      this.onClose();
    });
  }
}
