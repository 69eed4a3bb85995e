import { signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { askForWounded, CURE_REPLIES } from '@/game/troops/hospital';
import { AssetConst } from '@/platform/AssetConst';
import {
  type BuildingBean,
  BuildingConstants,
  type InjurePlayerTroop,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  BaseView,
  Column,
  Countdown,
  Empty,
  Grid,
  Heading,
  Label,
  List,
  Picture,
  Plate,
  Row,
  Slot,
  Window,
} from '@/ui';
import { CampCuring } from './CampCuring';
import { CampRecruiting, queueOf, unlockText } from './CampRecruiting';
import { isUnlocked, troopRules } from './recruitTerms';
import { TroopStand } from './TroopStand';

const { INFANTRY_BUILDING_TYPE, ARCHER_BUILDING_TYPE, GOD_BUILDING_TYPE: HOSPITAL } = BuildingConstants;
const CAMP_TYPES: readonly number[] = [INFANTRY_BUILDING_TYPE, ARCHER_BUILDING_TYPE, HOSPITAL];

const nameOf = ({ position }: BuildingBean) => BuildingInfo.instance.getNameOfPosition(position);
const campBuildings = () =>
  FieldData.instance.buildings.filter(({ type, position }) => position < 0 && CAMP_TYPES.includes(type));

/** What the right side shows of the selected building. */
interface Page {
  readonly rows: readonly { troopId: number; status: ComponentChildren }[];
  readonly count: string;
  readonly details: ComponentChildren;
}

/** The camp: the barracks and the hospital on one screen. */
export class YanView extends BaseView {
  private readonly buildingIndex = signal(0);
  private readonly entryIndex = signal(0);
  private readonly wounded = signal<readonly InjurePlayerTroop[]>([]);

  override init() {
    const showAgain = () => this.selectBuilding(this.buildingIndex.value);
    this.onSuccess(NetConst.Troop_produceTroop_Reader, showAgain);
    // `SpeedUpManager` tells of a refused cancellation.
    this.on(NetConst.Troop_cancelProduce_Reader, ({ ok }) => ok === OK_DEFAULT && showAgain());
    this.on(NetConst.ProduceInfoUpdate, () => {
      this.removeLoading();
      showAgain();
    });
    this.onSuccess(NetConst.Troop_getInjureTroopsTime_Reader, ({ troops }) => {
      this.wounded.value = present(troops);
      showAgain();
    });
    for (const reply of CURE_REPLIES) this.onSuccess(reply, askForWounded);
    this.scope.every(1000, () => {
      const isStepOver = this.wounded.value.some(({ nextTime }) => nextTime <= serverNow());
      if (isStepOver && this.building?.type === HOSPITAL) askForWounded();
    });
  }

  override open() {
    askForWounded();
  }

  override render() {
    const { building } = this;
    return (
      <Window title="军营" size="full" row onClose={() => this.onClose()}>
        <Column width={440}>
          <List
            name="list"
            label="建筑"
            items={campBuildings()}
            selected={this.buildingIndex.value}
            onSelect={(_, index) => this.selectBuilding(index)}
            render={(each) => this.renderBuilding(each)}
          />
          {building && <Picture src={AssetConst.getBuildUrl(building.type)} size={440} />}
        </Column>
        {building &&
          this.renderPage(building, building.type === HOSPITAL ? this.hospitalPage() : this.barracksPage(building))}
      </Window>
    );
  }

  private get building(): BuildingBean | undefined {
    return campBuildings()[this.buildingIndex.value];
  }

  private selectBuilding(index: number) {
    this.buildingIndex.value = index;
    this.entryIndex.value = 0;
  }

  private renderBuilding(building: BuildingBean) {
    const [work, status] = building.type === HOSPITAL ? [this.wounded.value, '治疗中'] : [queueOf(building), '招募中'];
    return (
      <>
        <Picture src={AssetConst.getBuildSmallUrl(building.type)} size={130} />
        <Column gap={4} align="center">
          <Label tone="gold" bold>{`【${nameOf(building)}】`}</Label>
          {work.length > 0 ? <Label tone="green">{status}</Label> : <Label>空闲中</Label>}
        </Column>
      </>
    );
  }

  private renderPage(building: BuildingBean, { rows, count, details }: Page) {
    const selected = rows[this.entryIndex.value];
    return (
      <Column grow>
        <Grid
          name="list1"
          label="兵种"
          columns={4}
          height={296}
          style={{ flex: 'none' }}
          items={rows}
          selected={this.entryIndex.value}
          onSelect={(_, index) => {
            this.entryIndex.value = index;
          }}
          render={({ troopId, status }) => (
            <>
              <Slot picture={AssetConst.getTroopIdUrl(troopId)} size={100} />
              <Column gap={4}>
                <Label bold>{BarracksInfo.instance.getTroopName(troopId)}</Label>
                {status}
              </Column>
            </>
          )}
        />
        <Plate row grow align="stretch" gap={40} padding="24px 40px">
          {selected && (
            <Column width={380}>
              <TroopStand troopId={selected.troopId} />
            </Column>
          )}
          <Column grow>
            <Row>
              <Heading grow>{nameOf(building)}</Heading>
              <Label name="txt_num">{count}</Label>
            </Row>
            {details}
          </Column>
        </Plate>
      </Column>
    );
  }

  private hospitalPage(): Page {
    const wounded = this.wounded.value;
    const entry = wounded[this.entryIndex.value];
    return {
      rows: wounded.map(({ troopId, nextTime }) => ({
        troopId,
        status: <Countdown until={nextTime} now={serverNow} tone="green" />,
      })),
      count: entry ? `伤兵数量：${FieldManager.instance.getInjureTroopById(entry.troopId)}` : '伤兵数量：0',
      details: entry ? <CampCuring entry={entry} wounded={wounded} /> : <Empty>没有伤兵</Empty>,
    };
  }

  private barracksPage(barracks: BuildingBean): Page {
    const troops = troopRules(BarracksInfo.instance.getTiers().flat());
    const troop = troops[this.entryIndex.value];
    return {
      rows: troops.map((each) => ({
        troopId: each.id,
        status: isUnlocked(each, barracks.type) ? (
          <Label tone="green">已解锁</Label>
        ) : (
          <Label tone="red">{unlockText(each)}</Label>
        ),
      })),
      count: `兵种数量：${troop ? FieldManager.instance.getPlayerTroopById(troop.id) : 0}`,
      details: troop && <CampRecruiting barracks={barracks} troop={troop} />,
    };
  }
}
