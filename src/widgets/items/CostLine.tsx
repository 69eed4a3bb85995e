import { describeThing, kindOf, type ThingId } from '@/game/items/things';
import { listAmounts, type ResourceAmounts } from '@/game/resources/ResourceKey';
import { AssetConst } from '@/platform/AssetConst';
import { StringUtil } from '@/rules/text';
import { type FlexProps, Label, Picture, Row } from '@/ui';
import { ItemCell } from './ItemCell';

interface CostLook {
  /** Writes "owned/needed", both shortened; a cost by itself is written in full. */
  showOwned?: boolean;
  /** Puts the picture in a frame with the detail bubble; otherwise it is as small as the text. */
  framed?: boolean;
}

interface CostLineProps extends CostLook {
  /** A resource key, an item id or an equipment id. */
  id: ThingId;
  amount: number;
  name?: string;
}

/** What something costs in one resource or item: red for as long as the player has less. */
export function CostLine({ id, amount, showOwned, framed, name }: CostLineProps) {
  const info = describeThing(kindOf(id), id);
  return (
    <Row name={name} gap={framed ? 14 : 8}>
      {framed ? (
        <ItemCell info={info} size={84} />
      ) : (
        <Picture src={AssetConst.LoadSp(info.icon, info.type)} size={44} alt={info.name} />
      )}
      <Label tone={info.num < amount ? 'red' : undefined}>
        {showOwned ? `${StringUtil.getNum(info.num)}/${StringUtil.getNum(amount)}` : amount}
      </Label>
    </Row>
  );
}

/** A cost in several resources, as `requireResources` takes it. Those that cost nothing are left out. */
export function Costs({ cost, showOwned, framed, ...layout }: { cost: ResourceAmounts } & CostLook & FlexProps) {
  return (
    <Row gap={36} wrap {...layout}>
      {listAmounts(cost)
        .filter(({ amount }) => amount > 0)
        .map(({ key, amount }) => (
          <CostLine key={key} id={key} amount={amount} showOwned={showOwned} framed={framed} />
        ))}
    </Row>
  );
}
