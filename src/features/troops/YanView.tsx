/*
 * Puts the fief's barracks and hospital in one window: buildings on the left, and on the right the
 * troops of the selected one with details of a single kind. Two selections drive it, the building
 * and the kind last tapped, and each kind of building turns them into a Page that one method
 * draws. Barracks pages read the rules and queues already held by the client. The hospital page
 * waits for a list from the server, asked for on opening and again whenever a curing step runs out
 * while the hospital is selected.
 */
import { signal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { serverNow } from '@/game/TimeManager';
import { askForWounded } from '@/game/troops/hospital';
import { AssetConst } from '@/platform/AssetConst';
import { type BuildingBean, BuildingConstants, type InjurePlayerTroop, NetConst, present } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import {
  BaseView,
  Choice,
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
/**
 * The types that the left list accepts; whatever is not the hospital among them is drawn as a
 * barracks.
 */
const CAMP_TYPES: readonly number[] = [INFANTRY_BUILDING_TYPE, ARCHER_BUILDING_TYPE, HOSPITAL];

const nameOf = ({ position }: BuildingBean) => BuildingInfo.instance.getNameOfPosition(position);
/**
 * Both conditions must hold: a building at position 1 is left out even if its type is a barracks,
 * while one at position -2 is kept.
 */
const campBuildings = () =>
  FieldData.instance.buildings.filter(({ type, position }) => position < 0 && CAMP_TYPES.includes(type));

/** What the right side shows of the selected building. */
interface Page {
  /**
   * Undefined means that the rows are not known yet, which is not the same as an empty list.
   */
  readonly rows: readonly { troopId: number; status: ComponentChildren }[] | undefined;
  /**
   * Undefined when there is no kind to show, and then the soldier's picture is left out.
   */
  readonly selected: number | undefined;
  readonly count: string;
  readonly details: ComponentChildren;
}

/** The camp: the barracks and the hospital on one screen. */
export class YanView extends BaseView {
  /**
   * Buildings are told apart by position, since two of them may share a type.
   */
  private readonly building = new Choice(campBuildings, ({ position }) => position);
  /** The kind last tapped; else the first is shown. */
  private readonly troopId = signal<number | undefined>(undefined);
  /** Absent until the server has told. */
  private readonly wounded = signal<readonly InjurePlayerTroop[] | undefined>(undefined);

  override init() {
    // Each answer replaces the whole list, so a kind that has been cured disappears by being
    // absent from it.
    this.follow(NetConst.Troop_getInjureTroopsTime_Reader, ({ troops }) => (this.wounded.value = present(troops)));
    this.scope.every(1000, () => {
      // False both before the first answer and for an empty list, so neither leads to asking.
      const isStepOver = this.wounded.value?.some(({ nextTime }) => nextTime <= serverNow());
      // Repeats every second until a list with later times arrives. With a barracks selected
      // nothing is asked; an outdated list is then renewed at the first tick after returning to
      // the hospital.
      if (isStepOver && this.building.item?.type === HOSPITAL) askForWounded();
    });
  }

  override open() {
    // The answer does not come back here; the listener set up in `init` takes it.
    askForWounded();
  }

  override render() {
    const building = this.building.item;
    return (
      <Window title="军营" size="full" row onClose={() => this.onClose()}>
        <Column width={440}>
          <List
            name="list"
            label="建筑"
            items={campBuildings()}
            selected={this.building.row.value}
            onSelect={(_, row) => this.selectBuilding(row)}
            render={(each) => this.renderBuilding(each)}
          />
          {building && <Picture src={AssetConst.getBuildUrl(building.type)} size={440} />}
        </Column>
        {building &&
          this.renderPage(building, building.type === HOSPITAL ? this.hospitalPage() : this.barracksPage(building))}
      </Window>
    );
  }

  private selectBuilding(row: number) {
    this.building.select(row);
    // A kind tapped in one building would otherwise stay selected in the next if it is listed
    // there too; clearing it makes the new page begin with its first kind.
    this.troopId.value = undefined;
  }

  private renderBuilding(building: BuildingBean) {
    // Only the length of the work matters here. Until the server has answered, the hospital counts
    // as having none and is labelled idle.
    const [work, status] =
      building.type === HOSPITAL ? [this.wounded.value ?? [], '治疗中'] : [queueOf(building), '招募中'];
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

  /**
   * Tapping a row only sets `troopId`; the next render builds a new Page from it, so `selected`
   * and `details` cannot disagree.
   */
  private renderPage(building: BuildingBean, { rows, selected, count, details }: Page) {
    return (
      <Column grow>
        <Grid
          name="list1"
          label="兵种"
          columns={4}
          height={296}
          style={{ flex: 'none' }}
          items={rows}
          selected={({ troopId }) => troopId === selected}
          onSelect={({ troopId }) => (this.troopId.value = troopId)}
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
          {selected !== undefined && (
            <Column width={380}>
              <TroopStand troopId={selected} />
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
    // Falls back to the first entry when nothing was tapped, or when the tapped kind is fully
    // cured and gone from the list.
    const entry = wounded?.find(({ troopId }) => troopId === this.troopId.value) ?? wounded?.[0];
    // The details have three states: the curing of an entry, a note that nobody is wounded for an
    // empty list, and nothing at all while the list is unknown. The number in the heading comes
    // from FieldManager, not from the entry.
    return {
      rows: wounded?.map(({ troopId, nextTime }) => ({
        troopId,
        status: <Countdown until={nextTime} now={serverNow} tone="green" />,
      })),
      selected: entry?.troopId,
      count: `伤兵数量：${entry ? FieldManager.instance.getInjureTroopById(entry.troopId) : 0}`,
      details: entry ? <CampCuring entry={entry} /> : wounded && <Empty>没有伤兵</Empty>,
    };
  }

  private barracksPage(barracks: BuildingBean): Page {
    // Every barracks lists the same troops from all tiers; its own type only decides which of them
    // are marked as unlocked.
    const troops = troopRules(BarracksInfo.instance.getTiers().flat());
    // Undefined only if no troop has a rule, in which case the page shows a count of 0 and no
    // details.
    const troop = troops.find(({ id }) => id === this.troopId.value) ?? troops[0];
    return {
      rows: troops.map((each) => ({
        troopId: each.id,
        status: isUnlocked(each, barracks.type) ? (
          <Label tone="green">已解锁</Label>
        ) : (
          <Label tone="red">{unlockText(each)}</Label>
        ),
      })),
      selected: troop?.id,
      count: `兵种数量：${troop ? FieldManager.instance.getPlayerTroopById(troop.id) : 0}`,
      details: troop && <CampRecruiting barracks={barracks} troop={troop} />,
    };
  }
}
