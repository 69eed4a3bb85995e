/*
 * Shows how long one queue still has to run and sends the orders that shorten, finish or cancel
 * it. `open` stores the context that the other methods read, then lists the items, fills the
 * preview and starts the countdown. The end time is read from the context again after pushes and
 * item answers, and a tick per second turns it into the seconds behind the bar and the gold cost.
 * With no time left the dialog closes itself. Orders go through the context they were drawn with,
 * so a question can outlive the dialog.
 */
import { signal } from '@preact/signals';
import { requireGold } from '@/game/items/costs';
import { ItemStorage } from '@/game/items/ItemStorage';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { isUpgrading } from '@/game/speedups/queueTimes';
import { type SpeedupContext, SpeedupModel } from '@/game/speedups/SpeedupContext';
import { secondsUntil, serverNow } from '@/game/TimeManager';
import { askForRates } from '@/game/troops/hospital';
import { NetConst } from '@/protocol';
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

/**
 * A row can outlast its last item; it is then greyed and deaf to taps.
 */
const isHeld = ({ itemId }: ItemType) => bag.holds(itemId);

/** Speeds up one running queue, with items or with gold, or cancels it. */
export class ItemListTimeDialog extends BaseDialog<SpeedupContext> {
  private readonly context = signal<SpeedupContext | undefined>(undefined);
  private readonly preview = signal<readonly EffectLine[]>([]);
  /** A kind that runs out keeps its row, or another would slide under the finger that taps again. */
  private readonly items = signal<readonly ItemType[]>([]);
  private readonly secondsLeft = signal(0);
  private endTime = 0;

  override init() {
    this.scope.every(SECOND_MS, () => this.tick());
    this.on(NetConst.PlayerItemUpdate, () => this.listItems());
    // The queue is a building's, a research or a recruitment, and these pushes cover the three.
    // Reading anew without a deduction also drops the time that an unanswered item had taken off.
    for (const push of [NetConst.BuildingUpdate, NetConst.TechUpdate, NetConst.ProduceInfoUpdate]) {
      this.on(push, () => this.countDown());
    }
  }

  override open(context: SpeedupContext) {
    this.context.value = context;
    // Emptied first, because `listItems` merges into the rows it finds and would keep those of the
    // queue shown before.
    this.items.value = [];
    this.listItems();
    this.showPreview(context);
    this.countDown();
  }

  override render() {
    const context = this.context.value;
    if (!context) return null;
    // Built at each render, since a batch's figures move on while the context stays the same.
    const card = describeQueue(context.queue);
    const left = this.secondsLeft.value;
    const cost = context.getGoldCost(left);
    const footer = (
      <>
        <Button name="btn_cancel" kind="lacquer" onClick={() => this.cancel(context, card)}>
          {card.cancelLabel}
        </Button>
        <Row>
          <Button name="btn_gold" onClick={() => this.finishNow(context, cost)}>
            {cost > 0 ? '直接完成' : buildingText('AllBuildView_btn.免费加速')}
          </Button>
          {cost > 0 && <CostLine name="txt_cost" id={ResourceKeys.gold} amount={cost} />}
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
            items={this.items.value}
            empty="没有可用的加速道具"
            onSelect={(item) => isHeld(item) && this.use(context, item)}
            render={(item) => (
              <Column align="center" gap={2} width={156}>
                <ItemCell id={item.itemId} count={bag.getCount(item.itemId)} grey={!isHeld(item)} plain />
                <Label size="small">{item.name}</Label>
                <Label tone="green">{t(`${item.itemId}.物品时间`)}</Label>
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

  private listItems() {
    const held = this.context.value?.items.filter(({ itemId }) => bag.getItem(itemId)) ?? [];
    // A `Set` keeps first positions: rows [A, B] with A used up and B held stay [A, B]. Once
    // nothing is held the list empties and its notice shows. Duplicates are told by identity, so
    // the context has to hand out the same `ItemType` objects.
    this.items.value = held.length > 0 ? [...new Set([...this.items.value, ...held])] : [];
    this.report('rows', this.items.value);
  }

  private showPreview({ queue }: SpeedupContext) {
    // Cleared before the early return, or a dismantle would show the lines of the last upgrade.
    this.preview.value = [];
    if (queue.type !== SpeedupModel.BUILDING || !isUpgrading(queue.building)) return;
    const { building } = queue;
    this.preview.value = previewLines(building);
    askForRates(building, ({ curebuilding, nextCurebuilding }) => {
      // The answer may come after another queue was opened; its figures are then dropped.
      if (this.building === building) this.preview.value = curePreview(cureChanges(curebuilding, nextCurebuilding));
    });
  }

  /** From the server's latest word, less what an item on its way is to take off. Tapped again, it is the same order. */
  private countDown(saved = 0) {
    const left = this.context.value?.getRestTime() ?? 0;
    // With 1000 s left and an item worth 900 s, the end moves to 100 s from now. `left` is read
    // afresh and not from `endTime`, so deductions do not add up over several taps.
    this.endTime = serverNow() + left * SECOND_MS - saved;
    this.tick();
  }

  /** The second that is running counts as spent. */
  private tick() {
    const left = secondsUntil(this.endTime);
    // A rest of 1 shows as 0 and the dialog stays for that second; at 0 it closes.
    if (left > 0) this.secondsLeft.value = Math.max(left - 1, 0);
    else this.onClose();
  }

  private use(context: SpeedupContext, item: ItemType) {
    // When this calls back, the rest is read without a deduction, so a refused item gives its time
    // back.
    context.use(item, () => this.countDown());
    this.countDown(Number.parseInt(t(`${item.itemId}.时间`), 10) * SECOND_MS);
  }

  /**
   * `price` is what the button showed when tapped. It is carried along so that the sum agreed to
   * can be compared with the sum due.
   */
  private finishNow(context: SpeedupContext, price: number) {
    const finish = () => {
      context.finishWithGold();
      this.onClose();
    };
    if (price === 0) return finish();
    // The tutorial may take the question over, and finish without asking.
    if (!requireGold(price) || this.report('askGold', finish)) return;
    // The work may end, and this dialog close, under the question. The answer still counts: the player is told.
    DialogCtrl.instance.showConfirmDialog(t('消耗确认', { price }), () => {
      // An item whose time was taken off may have been refused, or never have reached the server.
      const due = context.getGoldCost(context.getRestTime());
      // Agreeing to 5 does not cover 12: a higher sum is asked for again, with the new price. An
      // equal or lower one goes through.
      if (due > price) this.finishNow(context, due);
      else finish();
    });
  }

  /**
   * The context is the one the button was drawn with, so a yes goes to that queue even if the
   * dialog has moved on.
   */
  private cancel(context: SpeedupContext, { cancelQuestion }: QueueCard) {
    this.confirm(cancelQuestion, () => {
      context.cancel();
      this.onClose();
    });
  }
}
