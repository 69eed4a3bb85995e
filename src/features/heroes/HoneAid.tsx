import type { ComponentChildren } from 'preact';
import { ItemStorage } from '@/game/items/ItemStorage';
import { Column, Label, Plate } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';
import { itemName } from './wording';

interface HoneAidProps {
  itemId: string;
  /** How many are set aside for the attempt. */
  used: number;
  effect: string;
  /** The button that sets one aside. */
  children: ComponentChildren;
}

/** An item that helps a hone. */
export function HoneAid({ itemId, used, effect, children }: HoneAidProps) {
  return (
    <Plate row grow gap={14} padding={18}>
      <ItemCell id={itemId} size={88} selected={used > 0} count={ItemStorage.instance.getCount(itemId)} />
      <Column grow gap={0}>
        <Label tone={used > 0 ? 'green' : 'gold'} truncate>
          {used > 0 ? `${itemName(itemId)}×${used}` : itemName(itemId)}
        </Label>
        <Label size="small" tone="dim">
          {effect}
        </Label>
      </Column>
      {children}
    </Plate>
  );
}
