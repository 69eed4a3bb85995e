import { signal } from '@preact/signals';
import type { ListedItem } from '@/game/items/ItemStorage';
import { describeThing } from '@/game/items/things';
import { ItmeType } from '@/protocol';
import { BaseDialog, Button, Label, Plate, Window } from '@/ui';
import { ThingCard } from '@/widgets/items/ThingCard';

/** Shows one stack of the bag, with one thing to do to it. */
export abstract class StackDialog extends BaseDialog<ListedItem> {
  protected readonly entry = signal<ListedItem | undefined>(undefined);
  protected abstract readonly title: string;
  protected abstract readonly action: string;

  protected abstract act(entry: ListedItem): void;

  override open(entry: ListedItem) {
    this.entry.value = entry;
  }

  override render() {
    const entry = this.entry.value;
    if (!entry) return null;
    const { item, type } = entry;
    const footer = (
      <Button name="btn_sure" onClick={() => this.act(entry)}>
        {this.action}
      </Button>
    );
    return (
      <Window title={this.title} size="small" onClose={() => this.onClose()} footer={footer}>
        <Plate gap={24} padding={32}>
          <ThingCard info={{ ...describeThing(ItmeType.item, type.itemId), icon: item.icon ?? type.icon }}>
            <Label>{`拥有：${item.count}`}</Label>
          </ThingCard>
        </Plate>
      </Window>
    );
  }
}
