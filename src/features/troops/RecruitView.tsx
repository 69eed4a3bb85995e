/*
 * Lets the player set how many troops of one kind to recruit, showing their stats, the cost and
 * the time before and after the cuts. Opening stores the troop, the building's position and the
 * range as one order, and puts a starting count in a second signal. Rendering derives costs and
 * times from those two, and the button passes both to the shared `recruit`. When the server
 * accepts, the view closes together with the barracks list, provided the same order is still on
 * screen.
 */
import { signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { QuestViewManager } from '@/game/quests/QuestViewManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import type { BuildingBean, TroopDataBean } from '@/protocol';
import { StringUtil } from '@/rules/text';
import { BarracksInfo } from '@/rules/troops/BarracksInfo';
import { recruitSeconds } from '@/rules/troops/recruiting';
import {
  BaseView,
  Button,
  Cells,
  Column,
  CountPicker,
  type CountRange,
  clampCount,
  closeView,
  Fact,
  Glyph,
  Heading,
  Label,
  PanelConst,
  Paper,
  Row,
  Spacer,
  Window,
} from '@/ui';
import { Amount } from './Amount';
import { buildingTypeOf, recruit, recruitCuts, recruitRange } from './recruitTerms';
import { TroopStand } from './TroopStand';

/** The main quest that asks for a single troop. */
const FIRST_RECRUIT_QUEST = 3;

/**
 * Only the building's position is used; limits and cuts go by the type of building that the troop
 * itself calls for.
 */
interface RecruitData {
  readonly building: BuildingBean;
  readonly bean: { readonly troopDataBean: TroopDataBean };
}

/**
 * A new object is made at each opening, and its identity later tells one opening from another.
 */
interface Order {
  readonly troop: TroopDataBean;
  readonly position: number;
  /** That of the opening: the slider does not shift under the player's finger. */
  readonly range: CountRange;
}

/** Picks how many troops of one kind to recruit. */
export class RecruitView extends BaseView<RecruitData> {
  private readonly order = signal<Order | undefined>(undefined);
  private readonly recruitCount = signal(0);

  override open({ building, bean: { troopDataBean: troop } }: RecruitData) {
    const range = recruitRange(troop, buildingTypeOf(troop));
    // For that quest the count starts at 1 instead of at everything the lord can afford.
    const isFirstRecruit = QuestViewManager.instance.getMainQuestBean()?.questId === FIRST_RECRUIT_QUEST;
    this.order.value = { troop, position: building.position, range };
    // The suggested 1 goes through `clampCount` as well, since the range may not have room for it.
    this.recruitCount.value = clampCount(isFirstRecruit ? 1 : range.cap, range);
  }

  override render() {
    const order = this.order.value;
    // Nothing can be drawn before `open` has set the order.
    if (!order) return null;
    const { troop, range } = order;
    const count = this.recruitCount.value;
    // Unlike the range, the cuts are read afresh on each render, so the real time follows a change
    // in them. Being per troop, the result is multiplied by the count below.
    const unitSeconds = recruitSeconds(troop.time, recruitCuts(troop, buildingTypeOf(troop)));
    return (
      <Window title={`${troop.name ?? ''}训练`} size="large" row onClose={() => this.onClose()}>
        <Column width={520}>
          <TroopStand troopId={troop.id} caption={<Label>{BarracksInfo.instance.getTroopDesc(troop.id)}</Label>} />
        </Column>
        <Paper grow gap={24}>
          <Heading>兵种属性</Heading>
          <Cells columns={2} gap={14}>
            {statsOf(troop).map(([icon, text]) => (
              <Row key={icon} gap={12}>
                <Glyph icon={icon} size={40} tone="gold" />
                <Label>{text}</Label>
              </Row>
            ))}
          </Cells>
          <Heading>征募数量</Heading>
          <Row gap={8}>
            <CountPicker name="count" grow value={this.recruitCount} {...range} />
            <Label tone="dim">{`/${range.max}`}</Label>
          </Row>
          <Heading>消耗</Heading>
          <Cells columns={3}>
            <Amount id={ResourceKeys.copper} amount={count * troop.copper} />
            <Amount id={ResourceKeys.food} amount={count * troop.food} />
            <Amount id={ResourceKeys.people} amount={count * troop.population} />
          </Cells>
          <Spacer />
          <Row justify="between">
            <Column gap={4}>
              <Fact label="原始用时">{StringUtil.getTime(count * troop.time)}</Fact>
              <Fact label="实际用时" tone="green">
                {StringUtil.getTime(count * unitSeconds)}
              </Fact>
            </Column>
            <Button name="btn_recruit" size="large" onClick={() => this.recruit(order, count)}>
              征 募
            </Button>
          </Row>
        </Paper>
      </Window>
    );
  }

  /**
   * The order and count come from the render in which the button was pressed, so moving the slider
   * afterwards does not alter what is sent.
   */
  private recruit(order: Order, count: number) {
    recruit(order.position, order.troop.id, count, () => {
      // The reply may come after the view was closed or opened again for another troop. Comparing
      // the order by identity keeps a late reply from closing the newer opening, even one for the
      // same troop.
      if (!this.shown || this.order.value !== order) return;
      closeView(PanelConst.BarracksListView);
      this.onClose();
    });
  }
}

function statsOf(troop: TroopDataBean): [icon: string, text: string][] {
  const ration = FieldManager.instance.getRuleByType(troop.id);
  // Scales the ration to 60 units of its `time` for the hourly figure: a count of 1 per 7 gives 60
  // / 7, shown as 8.57. A missing rule or a time of 0 shows dashes, which also avoids dividing by
  // zero.
  const upkeep = ration?.time ? Number(((ration.count * 60) / ration.time).toFixed(2)) : '--';
  return [
    ['sword', `攻 击：${troop.attack}`],
    ['shield', `防 御：${troop.defend}`],
    ['heal', `生 命：${troop.hp}`],
    ['fast', `攻 速：${troop.attackSpeed}`],
    ['march', `移 速：${troop.moveSpeed}`],
    ['food', `耗 粮：${upkeep}/小时`],
  ];
}
