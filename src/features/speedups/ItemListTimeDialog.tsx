import { signal } from '@preact/signals';
import { requireGold } from '@/game/items/costs';
import { ItemStorage } from '@/game/items/ItemStorage';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { isUpgrading } from '@/game/speedups/queueTimes';
import { type SpeedupContext, SpeedupModel } from '@/game/speedups/SpeedupContext';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { request } from '@/net';
import { BuildingConstants, NetConst, OK_DEFAULT } from '@/protocol';
import { cureChanges } from '@/rules/buildings/levelChanges';
import type { ItemType } from '@/rules/items/ItemType';
import { StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import {
  BaseDialog,
  Button,
  Column,
  DialogCtrl,
  Heading,
  Label,
  List,
  Mark,
  Plate,
  ProgressBar,
  Row,
  Slot,
  Window,
} from '@/ui';
import { type EffectLine, EffectTable } from '@/widgets/EffectTable';
import { CostLine } from '@/widgets/items/CostLine';
import { ItemCell } from '@/widgets/items/ItemCell';
import { describeQueue, type QueueCard } from './describeQueue';
import { curePreview, previewLines } from './previewLines';

const t = texts('ui-item');
const buildingText = texts('ui-building');
const bag = ItemStorage.instance;

const SPEED_UP_REPLIES = [
  NetConst.Building_speedUpBuilding_Reader,
  NetConst.Tech_speedUpTech_Reader,
  NetConst.Troop_speedProduce_Reader,
] as const;

const heldItems = ({ items }: SpeedupContext) => items.filter(({ itemId }) => bag.getItem(itemId));

/** Speeds up one running queue, with items or with gold, or cancels it. */
export class ItemListTimeDialog extends BaseDialog<SpeedupContext> {
  private readonly context = signal<SpeedupContext | undefined>(undefined);
  private readonly preview = signal<readonly EffectLine[]>([]);
  private readonly secondsLeft = signal(0);
  /** The dialog's own idea of the end: an item moves it before the server has answered. */
  private endTime = 0;

  override init() {
    this.scope.every(SECOND_MS, () => this.tick());
    for (const reply of SPEED_UP_REPLIES) this.on(reply, ({ ok }) => ok !== OK_DEFAULT && this.followQueue());
    this.on(NetConst.PlayerItemUpdate, () => this.reportRows());
    this.on(NetConst.Building_getGodBuildingMsg_Reader, ({ ok, curebuilding, nextCurebuilding }) => {
      this.removeLoading();
      if (ok !== OK_DEFAULT || this.building?.type !== BuildingConstants.GOD_BUILDING_TYPE) return;
      this.preview.value = curePreview(cureChanges(curebuilding, nextCurebuilding));
    });
  }

  override open(context: SpeedupContext) {
    this.context.value = context;
    const { building } = this;
    const hasPreview = building !== undefined && isUpgrading(building);
    this.preview.value = hasPreview ? previewLines(building) : [];
    if (hasPreview && building.type === BuildingConstants.GOD_BUILDING_TYPE) {
      request.building_getGodBuildingMsg(FieldData.instance.lastId.value, building.position);
    }
    this.reportRows();
    this.followQueue();
  }

  override render() {
    const context = this.context.value;
    if (!context) return null;
    const card = describeQueue(context.queue);
    const left = this.secondsLeft.value;
    const cost = context.getGoldCost(left);
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.cancel(card)}>
          {card.cancelLabel}
        </Button>
        <Row>
          <Button name="btn_gold" onClick={() => this.finishWithGold(context, cost)}>
            直接完成
          </Button>
          <CostLine name="txt_cost" id={ResourceKeys.gold} amount={cost} />
        </Row>
      </>
    );
    return (
      <Window title="加 速" size="small" width={1200} footer={footer} onClose={() => this.onClose()}>
        <Plate row gap={28}>
          <Slot picture={card.picture} size={132} />
          <Column grow gap={14}>
            <Row gap={12}>
              <Label grow size="large" tone="gold" bold>
                {card.title}
              </Label>
              <Label>{card.steps[0]}</Label>
              {context.queue.type !== SpeedupModel.TROOP && <Mark icon="right" />}
              <Label tone="green">{card.steps[1]}</Label>
            </Row>
            <ProgressBar
              name="txt_time"
              value={context.allFinishTime - left}
              max={context.allFinishTime}
              caption={`剩余时间 ${StringUtil.getTime(left)}`}
            />
          </Column>
        </Plate>
        {this.preview.value.length > 0 && (
          <Plate padding={16} style={{ maxHeight: '280px' }}>
            <EffectTable
              lines={this.preview.value}
              titles={[buildingText(`building_speed_rule.${this.building?.type}`), '当前等级', '下一等级']}
            />
          </Plate>
        )}
        <Heading>点击道具加速</Heading>
        <Column height={236}>
          <List
            name="list"
            label="加速道具"
            horizontal
            spread
            items={heldItems(context)}
            empty="没有可用的加速道具"
            onSelect={(item) => this.use(context, item)}
            render={({ itemId, name }) => (
              <Column align="center" gap={2} width={156}>
                <ItemCell id={itemId} count={bag.getCount(itemId)} plain />
                <Label size="small">{name}</Label>
                <Label tone="green">{t(`${itemId}.物品时间`)}</Label>
              </Column>
            )}
          />
        </Column>
      </Window>
    );
  }

  private get building() {
    const queue = this.context.value?.queue;
    return queue?.type === SpeedupModel.BUILDING ? queue.building : undefined;
  }

  private reportRows() {
    if (this.context.value) this.report('rows', heldItems(this.context.value));
  }

  private followQueue() {
    const rest = this.context.value?.getRestTime() ?? 0;
    this.endTime = serverNow() + rest * SECOND_MS;
    this.tick();
  }

  /** The second that is running counts as spent. */
  private tick() {
    const left = secondsUntil(this.endTime);
    if (left > 0) this.secondsLeft.value = Math.max(left - 1, 0);
    else this.onClose();
  }

  private use(context: SpeedupContext, item: ItemType) {
    context.use(item, 1);
    this.endTime -= Number.parseInt(t(`${item.itemId}.时间`), 10) * SECOND_MS;
    this.tick();
  }

  private finishWithGold(context: SpeedupContext, price: number) {
    if (!requireGold(price)) return;
    const finish = () => {
      context.finishWithGold();
      this.onClose();
    };
    // The tutorial may take the question over, and finish without asking.
    if (this.report('askGold', finish)) return;
    // The work may end, and this dialog close, under the question. The answer still counts: the player is told.
    DialogCtrl.instance.showConfirmDialog(t('消耗确认', { price }), finish);
  }

  private cancel(card: QueueCard) {
    this.confirm(card.cancelQuestion, () => {
      card.cancel();
      this.onClose();
    });
  }
}
