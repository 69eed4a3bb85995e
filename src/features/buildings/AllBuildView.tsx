/*
 * Lists the fief's buildings by type on the left and, on the right, the buildings of the chosen
 * type above the details of the chosen one. The choices form a chain: the groups come from the
 * fief, the buildings from the chosen group, and the detail from the chosen building. That detail
 * is either the work now running, which can be stopped, or what the next level needs, which can
 * lead to an upgrade or a longer queue.
 */
import { computed } from '@preact/signals';
import { offerQueueItem } from '@/game/home/offerQueueItem';
import { atSameWork, isUpgrading } from '@/game/speedups/queueTimes';
import { FieldData } from '@/game/state/FieldData';
import { request } from '@/net';
import { AssetConst } from '@/platform/AssetConst';
import type { BuildingBean } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { texts } from '@/rules/text';
import { ask, BaseView, Choice, Column, Divider, Empty, Label, List, Picture, Plate, Row, Slot, Window } from '@/ui';
import { Showcase } from '@/widgets/Showcase';
import { type BuildingGroup, buildingGroups, type GroupStatus, groupStatus } from './buildingGroups';
import { NeedsPanel } from './NeedsPanel';
import { RunningPanel } from './RunningPanel';
import { requestUpgrade } from './upgradePlan';

const t = texts('ui-building');
const info = BuildingInfo.instance;
const fief = FieldData.instance;

/** The table has no word for a demolition. */
const statusText = (status: GroupStatus) => (status === '拆除中' ? status : t(`AllBuildView.${status}`));

/**
 * One status speaks for the whole group, worked out from its buildings together. Only an unmet
 * condition is red.
 */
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

/**
 * Passes the building as a group of one, so that a cell and its type's line get their words from
 * the same rule. An unmet condition leaves the caption blank here, and gold marks a building that
 * is in the build queue.
 */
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
  /**
   * Computed, so both lists and the choices below work from the same grouping, which is made again
   * when a signal it has read changes.
   */
  private readonly groups = computed(() => buildingGroups(fief.buildings));
  private readonly group = new Choice(
    () => this.groups.value,
    ({ type }) => type,
  );
  /**
   * Reads its list through the chosen group, so a change of group changes what a row means here.
   * With no group the list is empty, no building is chosen, and render shows the empty notice in
   * place of the detail.
   */
  private readonly building = new Choice(
    () => this.group.item?.buildings ?? [],
    ({ position }) => position,
  );

  override render() {
    const { group, building } = this;
    return (
      <Window title="建筑一览" size="large" height={940} row onClose={() => this.onClose()}>
        <Column width={450}>
          <List
            name="list"
            label="建筑类型"
            gap={8}
            items={this.groups.value}
            selected={group.row.value}
            onSelect={(_, row) => this.selectType(row)}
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
              items={group.item?.buildings ?? []}
              selected={building.row.value}
              onSelect={(_, row) => building.select(row)}
              render={(each, _, selected) => <BuildingCell building={each} selected={selected} />}
            />
          </Plate>
          <Plate grow padding={28}>
            {building.item ? this.renderDetail(building.item) : <Empty>没有可升级的建筑</Empty>}
          </Plate>
        </Column>
      </Window>
    );
  }

  /**
   * The build queue decides which panel is shown, so a building moves from needs to progress once
   * its work begins. The view closes after an upgrade only if requestUpgrade returns a true value;
   * otherwise it stays open on the same building.
   */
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

  /**
   * The group goes first because the list of buildings is drawn from it. The building's row then
   * goes back to 0, since the old row may lie beyond the end of the new group: row 4 means nothing
   * in a group of two.
   */
  private selectType(row: number) {
    this.group.select(row);
    this.building.select(0);
  }

  /**
   * An upgrade asks with the key building_speedup.加速建造.取消是否, and a demolition has 拆除 in place of
   * 建造.
   */
  private stop(building: BuildingBean) {
    this.confirm(t(`building_speedup.加速${isUpgrading(building) ? '建造' : '拆除'}.取消是否`), () => {
      // Checked when the player answers, not when the question opens, because the work may have
      // ended or changed in between. In that case nothing is cancelled, and the view closes all
      // the same.
      if (atSameWork(building)) ask(request.building_cancleBuilding(fief.lastId.value, building.position));
      this.onClose();
    });
  }
}
