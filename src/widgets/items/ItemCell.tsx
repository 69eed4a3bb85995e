import { describeThing, type ItemDetailInfo, kindOf, type ThingId } from '@/game/items/things';
import type { RewardLine } from '@/game/rewards/AwardManager';
import { describeLine } from '@/game/rewards/describeLine';
import { AssetConst } from '@/platform/AssetConst';
import type { ItmeType } from '@/protocol';
import { StringUtil } from '@/rules/text';
import { Slot, type SlotProps } from '@/ui';
import { ItemSelect } from './ItemSelect';

type Subject =
  | { line: RewardLine }
  /** `type` is needed for troops only: items, equipment and resources are known by their ids. */
  | { id: ThingId; type?: ItmeType }
  | { info: ItemDetailInfo };

type ItemCellProps = Subject &
  Omit<SlotProps, 'picture' | 'icon'> & {
    /** Writes the thing's name under it. */
    named?: boolean;
    /** Only a picture: no detail bubble. A cell with `onClick` has none either. */
    plain?: boolean;
  };

function describe(subject: Subject): { info: ItemDetailInfo; count?: number } {
  if ('line' in subject) return describeLine(subject.line);
  if ('info' in subject) return { info: subject.info };
  return { info: describeThing(subject.type ?? kindOf(subject.id), subject.id) };
}

/** The tap belongs to `ItemSelect`; a handler is what makes the slot a button. */
const leaveToItemSelect = () => {};

/** Any reward, cost or stored thing in its frame. A reward line brings its count. */
export function ItemCell(props: ItemCellProps) {
  const { info, count: lineCount } = describe(props);
  const count = props.count ?? lineCount;
  const slot: SlotProps = {
    quality: info.quality,
    label: info.name,
    caption: props.named ? info.name : undefined,
    ...props,
    picture: AssetConst.LoadSp(info.icon, info.type),
    count: typeof count === 'number' ? StringUtil.getNum(count) : count,
  };
  if (props.plain || props.onClick) return <Slot {...slot} />;
  return (
    <ItemSelect info={info}>
      <Slot {...slot} onClick={leaveToItemSelect} />
    </ItemSelect>
  );
}
