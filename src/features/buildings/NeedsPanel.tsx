/*
 * Lists what the next level of an idle building costs and requires, with each need marked green or
 * red, above the time it takes and two buttons. All figures come from a single upgradePlan call
 * per render. Resource cells compare their amount with the player's stock themselves, while the
 * queue and hall arrive already judged. The buttons work whatever the marks say, so refusing an
 * upgrade is left to the caller's onUpgrade.
 */
import { type ResourceKey, ResourceKeys } from '@/game/resources/ResourceKey';
import { Resources } from '@/game/resources/Resources';
import { AssetConst } from '@/platform/AssetConst';
import { type BuildingBean, BuildingConstants, queueType } from '@/protocol';
import { StringUtil } from '@/rules/text';
import { Button, Cells, Glyph, Label, Mark, Picture, Row, Spacer } from '@/ui';
import { upgradePlan } from './upgradePlan';

function Need({
  picture,
  label,
  value,
  met,
}: {
  picture: string;
  label: string;
  value: string | number;
  met: boolean;
}) {
  // Colours the value and the mark alike, so the two can't disagree.
  const tone = met ? 'green' : 'red';
  return (
    <Row gap={10}>
      <Picture src={picture} size={60} />
      <Label>{label}</Label>
      <Label tone={tone}>{value}</Label>
      <Label tone={tone}>
        <Mark icon={met ? 'check' : 'close'} />
      </Label>
    </Row>
  );
}

function ResourceNeed({ id, label, amount }: { id: ResourceKey; label: string; amount: number }) {
  // Having exactly the amount is enough: 500 in stock meets a cost of 500, 499 does not.
  const met = Resources.instance.getResourcesBeanOFid(id) >= amount;
  return <Need picture={AssetConst.getMoneyUrl(id)} label={label} value={amount} met={met} />;
}

/** What an idle building's next level needs, each need marked as met or not. */
export function NeedsPanel(props: { building: BuildingBean; onUpgrade: () => void; onAddQueue: () => void }) {
  // hall is undefined when the building is the hall itself, and its cell is then left out. The
  // queue cell shows free places over size, held at zero: with 3 running in a queue of 2 it reads
  // 0/2, not -1/2.
  const { hall, queue, cost, time } = upgradePlan(props.building);
  const hallPicture = AssetConst.getBuildSmallUrl(BuildingConstants.HALL_BUILDING_TYPE);
  const queuePicture = AssetConst.getArrayListUrl(queueType.build);
  return (
    <>
      <Cells columns={2}>
        <ResourceNeed id={ResourceKeys.food} label="粮食：" amount={cost.food} />
        <ResourceNeed id={ResourceKeys.copper} label="铜币：" amount={cost.copper} />
        <Need
          picture={queuePicture}
          label="空闲队列："
          value={`${Math.max(queue.size - queue.running, 0)}/${queue.size}`}
          met={queue.met}
        />
        {hall && <Need picture={hallPicture} label="官府：" value={hall.level} met={hall.met} />}
      </Cells>
      <Spacer />
      <Row>
        <Glyph icon="time" size={44} tone="gold" />
        <Label grow size="large">
          {StringUtil.getTime(time)}
        </Label>
        <Button name="btn_addkong" kind="lacquer" onClick={props.onAddQueue}>
          增加队列
        </Button>
        <Button name="btn_up" onClick={props.onUpgrade}>
          升 级
        </Button>
      </Row>
    </>
  );
}
