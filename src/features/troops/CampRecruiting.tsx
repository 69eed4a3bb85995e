/*
 * Decides what a barracks offers for one kind of troop and draws it: the level still needed, the
 * batch under way, or a form to order a new one. The production queue held by FieldManager settles
 * which of the last two appears, so nothing here remembers that an order was sent. Limits, cuts
 * and the order itself come from recruitTerms, shared with RecruitView. YanView also borrows the
 * queue and the unlock text for its lists.
 */
import { useState } from 'preact/hooks';
import { FieldManager } from '@/game/fief/FieldManager';
import { ResourceKeys } from '@/game/resources/ResourceKey';
import { isSameBatch } from '@/game/speedups/queueTimes';
import { SpeedUpManager } from '@/game/speedups/SpeedUpManager';
import { FieldData } from '@/game/state/FieldData';
import { secondsUntil } from '@/game/TimeManager';
import { request } from '@/net';
import { type BuildingBean, type ProduceBean, present, type TroopDataBean } from '@/protocol';
import { StringUtil, texts } from '@/rules/text';
import { SECOND_MS } from '@/rules/time';
import { recruitSeconds } from '@/rules/troops/recruiting';
import { ask, Button, CountPicker, DialogCtrl, Empty, everySecond, Fact, Row, Spacer } from '@/ui';
import { Amount } from './Amount';
import { CampProgress } from './CampProgress';
import { isUnlocked, recruit, recruitCuts, recruitRange } from './recruitTerms';

const buildingTexts = texts('ui-building');
const barracksTexts = texts('ui_barracks');

interface CampTroop {
  barracks: BuildingBean;
  troop: TroopDataBean;
}

/**
 * A building without production info yields what `present` makes of undefined, so callers can test
 * the result as a list without a check of their own.
 */
export function queueOf({ position }: BuildingBean): ProduceBean[] {
  return present(FieldManager.instance.getProduceInfo(FieldData.instance.lastId.value, position)?.produces);
}

export function unlockText({ buildingLevel }: TroopDataBean): string {
  return buildingTexts('building_level_dec').replace('{0}', String(buildingLevel));
}

/** One kind of troop at a barracks: locked, in training, or ready to be recruited. */
export function CampRecruiting({ barracks, troop }: CampTroop) {
  if (!isUnlocked(troop, barracks.type)) return <Empty>{unlockText(troop)}</Empty>;
  // The early returns are allowed because no hook is called in this component; the hooks live in
  // Order and Training, which mount and unmount whole.
  const queue = queueOf(barracks);
  // The batch shown is the head of the queue, even if the one for this troop waits further back,
  // because only the head is being worked on.
  const batch = queue.some(({ type }) => type === troop.id) ? queue[0] : undefined;
  if (batch) return <Training barracks={barracks} troop={troop} batch={batch} />;
  // Order keeps its range and count in state, so the key forces a fresh start when the barracks or
  // the troop changes; without it the old troop's limits would stay.
  return <Order key={`${barracks.position}/${troop.id}`} barracks={barracks} troop={troop} />;
}

/**
 * Keeps fractions of a second per troop until the count is multiplied in: ten troops at 9.5
 * seconds show 95 seconds.
 */
const unrounded = (seconds: number) => seconds;

function Order({ barracks, troop }: CampTroop) {
  // Computed on the first render only, so the picker's limits hold still while resources change.
  const [range] = useState(() => recruitRange(troop, barracks.type));
  const [count, setCount] = useState(range.cap);
  const unitSeconds = recruitSeconds(troop.time, recruitCuts(troop, barracks.type), unrounded);
  return (
    <>
      <Amount id={ResourceKeys.copper} amount={count * troop.copper} />
      <Amount id={ResourceKeys.food} amount={count * troop.food} />
      <Spacer />
      <CountPicker name="count" value={count} onChange={setCount} {...range} />
      <Row justify="between">
        <Fact label="用时">{StringUtil.getTime(count * unitSeconds)}</Fact>
        <Button name="btn_produce" onClick={() => recruit(barracks.position, troop.id, count)}>
          招 募
        </Button>
      </Row>
    </>
  );
}

function Training({ barracks, troop, batch }: CampTroop & { batch: ProduceBean }) {
  everySecond();
  // Only troops still to come are priced: a batch of 10 with 4 done shows the cost of 6, while the
  // bar below spans all 10.
  const awaited = batch.number - batch.curr;
  const cancel = () =>
    DialogCtrl.instance.showConfirmDialog(barracksTexts('ui_barracks.取消招募提示'), () => {
      // The next batch may have begun under the question.
      if (!isSameBatch(batch, queueOf(barracks)[0])) return;
      ask(request.troop_cancelProduce(FieldData.instance.lastId.value, barracks.position, 0));
    });
  return (
    <CampProgress
      troopId={batch.type}
      gain={1}
      copper={{ total: troop.copper * awaited, perMinute: troop.copper }}
      food={{ total: troop.food * awaited, perMinute: troop.food }}
      seconds={(batch.mills * batch.number) / SECOND_MS}
      secondsLeft={Math.max(secondsUntil(batch.allFinishTime), 0)}
    >
      <Button name="btn_b2" kind="lacquer" onClick={cancel}>
        取消训练
      </Button>
      <Button name="btn_b1" onClick={() => SpeedUpManager.instance.openSpeedProduce()}>
        加速训练
      </Button>
    </CampProgress>
  );
}
