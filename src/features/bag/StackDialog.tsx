/*
 * A template for small dialogs about one bag entry. Opening stores the entry, render draws its
 * card with the owned amount and a single button, and that button passes the entry's type to the
 * subclass. The subclass also decides when to close, since nothing here closes the window after
 * the action.
 */
import { signal } from '@preact/signals';
import type { ListedItem } from '@/game/items/ItemStorage';
import { describeThing } from '@/game/items/things';
import { ItmeType } from '@/protocol';
import type { ItemType } from '@/rules/items/ItemType';
import { BaseDialog, Button, Label, Plate, Window } from '@/ui';
import { ThingCard } from '@/widgets/items/ThingCard';

/** Shows one stack of the bag, with one thing to do to it. */
export abstract class StackDialog extends BaseDialog<ListedItem> {
  private readonly entry = signal<ListedItem | undefined>(undefined);
  protected abstract readonly title: string;
  protected abstract readonly action: string;

  protected abstract act(type: ItemType): void;

  override open(entry: ListedItem) {
    this.entry.value = entry;
  }

  override render() {
    const entry = this.entry.value;
    // No entry is stored until the first open.
    if (!entry) return null;
    const { item, type } = entry;
    // The icon comes after the spread so that it replaces the one from describeThing. The stack's
    // own icon is preferred, and the type's fills in when it has none.
    const info = { ...describeThing(ItmeType.item, type.itemId), icon: item.icon ?? type.icon };
    const footer = (
      <Button name="btn_sure" onClick={() => this.act(type)}>
        {this.action}
      </Button>
    );
    return (
      <Window title={this.title} size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate gap={24} padding={32}>
          <ThingCard info={info}>
            <Label>{`拥有：${info.num}`}</Label>
          </ThingCard>
        </Plate>
      </Window>
    );
  }
}
