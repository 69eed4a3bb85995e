/*
 * Shows one building with what its next level brings, costs and takes in time, and offers the
 * button that fits its state. open stores the building and its effect lines; render makes a single
 * upgradePlan, which feeds the cost, the status line and the main button, so that the three agree.
 * While the view is in use, BuildingUpdate events for the same plot either refresh it through open
 * or close it.
 */
import { signal } from '@preact/signals';
import { offerQueueItem } from '@/game/home/offerQueueItem';
import { GPS } from '@/game/navigation';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { FieldData } from '@/game/state/FieldData';
import { askForRates } from '@/game/troops/hospital';
import { AssetConst } from '@/platform/AssetConst';
import { BuildingBean, BuildingConstants, GPSType, NetConst } from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { isInBuildQueue } from '@/rules/buildings/FieldInfoUtil';
import { cureChanges, nextLevel } from '@/rules/buildings/levelChanges';
import { StringUtil } from '@/rules/text';
import { BaseView, Button, DialogConst, guide, Heading, Label, openDialog, Paper, Row, Spacer, Window } from '@/ui';
import { type EffectLine, EffectTable } from '@/widgets/EffectTable';
import { CostLine } from '@/widgets/items/CostLine';
import { Showcase } from '@/widgets/Showcase';
import { cureLines, limitLine, ruleLines } from './effectLines';
import { requestUpgrade, type UpgradePlan, upgradePlan } from './upgradePlan';

/**
 * A limit that stays the same from this level to the next tells the player nothing, so its line is
 * left out. The hall keeps its line even then.
 */
export function upgradeLines({ type, level }: BuildingBean): EffectLine[] {
  const limit = limitLine(type, level, nextLevel(level));
  const showsLimit = type === BuildingConstants.HALL_BUILDING_TYPE || limit.before !== limit.after;
  return [...(showsLimit ? [limit] : []), ...ruleLines(type, level, nextLevel(level))];
}

/**
 * Names the obstacle if it is one of these three, and otherwise gives the time before and after
 * reductions on two lines. A queue with 2 running out of 2 reads 队列已满2/2, and a hall needed at
 * level 8 reads 官府8级解锁.
 */
export function statusLine({ obstacle, hall, queue, baseTime, time }: UpgradePlan): string {
  if (obstacle === 'maxLevel') return '建筑已满级';
  if (obstacle === 'hall') return `官府${hall?.level}级解锁`;
  if (obstacle === 'queue') return `队列已满${queue.running}/${queue.size}`;
  return `原始时间  ${StringUtil.getTime(baseTime)}\n实际时间  ${StringUtil.getTime(time)}`;
}

/** One building: what its next level brings and costs. */
export class BuildingView extends BaseView<BuildingBean> {
  /**
   * Also tells late answers apart: open compares the bean itself, not its type or position.
   */
  private readonly building = signal(BuildingBean.create({}));
  /** A hospital's are not known at once. */
  private readonly lines = signal<readonly EffectLine[] | undefined>(undefined);

  override init() {
    this.on(NetConst.BuildingUpdate, ({ fiefId, building }) => {
      const { type, position } = this.building.value;
      // Updates for another fief or another plot are ignored, and so is one that carries no
      // building.
      if (fiefId !== FieldData.instance.lastId.value || building?.position !== position) return;
      // The same type out of the queue means the work is over, so the view starts again with the
      // new bean. If work has just begun, or the plot now holds another type, what is shown no
      // longer fits and the view closes.
      if (building.type === type && !isInBuildQueue(building)) this.open(building);
      else this.onClose();
    });
  }

  override open(building: BuildingBean) {
    const lines = upgradeLines(building);
    this.building.value = building;
    // For this type the lines stay undefined until the rates arrive, so the table is not shown as
    // complete too early. Other types get their lines straight away.
    this.lines.value = building.type === BuildingConstants.GOD_BUILDING_TYPE ? undefined : lines;
    askForRates(building, ({ curebuilding, nextCurebuilding }) => {
      // Reopening with a newer bean of the same plot also makes an older answer void.
      if (this.building.value !== building) return;
      // Builds on the lines worked out above instead of the signal's value, so a second answer
      // would not add the cure lines twice. The rates run from this level to the next, where the
      // success dialog compares the last level with this one.
      this.lines.value = [...lines, ...cureLines(cureChanges(curebuilding, nextCurebuilding))];
    });
  }

  override render() {
    const { type, level } = this.building.value;
    const plan = upgradePlan(this.building.value);
    return (
      <Window title={BuildingInfo.instance.getName(type)} size="small" width={1520} row onClose={() => this.onClose()}>
        <Showcase
          scenery="scene/plot_tall"
          subject={AssetConst.getBuildUrl(type)}
          width={540}
          style={{ minHeight: '660px' }}
          caption={
            <Label name="txt_level" size="huge" tone="gold" bold>
              {level}级
            </Label>
          }
        />
        <Paper name="click" grow>
          <Label tone="dim">{BuildingInfo.instance.getDescription(type)}</Label>
          <EffectTable
            lines={this.lines.value}
            titles={['效果', '当前等级', '下一等级']}
            empty={plan.obstacle === 'maxLevel' ? '各项效果已达上限' : '暂无效果'}
          />
          <Heading>消耗</Heading>
          <Row gap={56}>
            <CostLine id={ResourceKeys.copper} amount={plan.cost.copper} framed />
            <CostLine id={ResourceKeys.food} amount={plan.cost.food} framed />
          </Row>
          <Row height={96}>
            <Label name="txt_status" tone={plan.obstacle && 'red'} bold={plan.obstacle !== undefined}>
              {statusLine(plan)}
            </Label>
            <Spacer />
            <Button name="btn_dismantle" kind="lacquer" onClick={() => this.dismantle()}>
              拆除
            </Button>
            {this.mainButton(plan)}
          </Row>
        </Paper>
      </Window>
    );
  }

  /**
   * Without an obstacle the button upgrades, and the view closes only if requestUpgrade returns a
   * true value. A hall that is too low gets a way to the hall instead.
   */
  private mainButton({ obstacle, queue }: UpgradePlan) {
    if (!obstacle) {
      return (
        <Button name="btn_up" onClick={() => requestUpgrade(this.building.value) && this.onClose()}>
          升 级
        </Button>
      );
    }
    if (obstacle === 'hall') {
      return (
        <Button name="btn_OpenFiefLobbyView" onClick={() => GPS(GPSType.OpenFiefLobbyView)}>
          前往官府
        </Button>
      );
    }
    // A longer queue is offered only while the queue has its size without a buff. At any other
    // size, or at the highest level, there is no main button.
    if (obstacle === 'maxLevel' || queue.size !== BuildingConstants.BUILDING_LIMIT_WITH_NO_BUFF) return null;
    return (
      <Button name="btn_addQueue" onClick={() => offerQueueItem()}>
        增加队列
      </Button>
    );
  }

  /**
   * Does nothing during the guide. This view stays open under the dialog, and the handler in init
   * closes it once the building enters the queue or the plot changes type.
   */
  private dismantle() {
    if (!guide.running) openDialog(DialogConst.DeleteDialog, { building: this.building.value });
  }
}
