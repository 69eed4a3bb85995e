/*
 * Holds what the item pickers share: the data they were opened with, the index of the chosen row,
 * and the list that draws and changes it. A subclass places renderList in its own window and acts
 * on the chosen item. The items come from the opener and not from the bag, so a row may name
 * something that the player does not own.
 */
import { signal } from '@preact/signals';
import { ItemStorage } from '@/game/items/ItemStorage';
import type { ItemType } from '@/rules/items/ItemType';
import { TextUtils } from '@/rules/text';
import { BaseDialog, Column, Label, List, RichText } from '@/ui';
import { ItemCell } from '@/widgets/items/ItemCell';

export interface ItemChoice {
  readonly items: readonly ItemType[];
  /** Sends the action that the item pays for. */
  readonly fun1?: (item: ItemType) => void;
}

/** Lets the player pick one item of a group. The choice survives a second opening. */
export abstract class ItemChoiceDialog<Data extends ItemChoice> extends BaseDialog<Data> {
  protected readonly data = signal<Data | undefined>(undefined);
  /**
   * This is a position in the items and not an item id, so a second opening with other items keeps
   * the row, not the item.
   */
  private readonly seletedid = signal(0);

  override open(data: Data) {
    this.data.value = data;
    // With row 4 chosen, a new list of 5 items keeps it, while a list of 3 goes back to row 0.
    if (this.seletedid.value >= data.items.length) this.seletedid.value = 0;
  }

  /**
   * Undefined before the first open and for an empty list, so subclasses have to allow for having
   * no item.
   */
  protected get chosen(): ItemType | undefined {
    return this.data.value?.items[this.seletedid.value];
  }

  protected isInBag(item: ItemType): boolean {
    return ItemStorage.instance.holds(item.itemId);
  }

  protected renderList() {
    return (
      <List
        name="list"
        label="道具"
        items={this.data.value?.items ?? []}
        selected={this.seletedid.value}
        onSelect={(_, index) => {
          this.seletedid.value = index;
        }}
        empty="没有可用的道具"
        render={({ itemId, name, des }) => (
          <>
            <ItemCell id={itemId} count={ItemStorage.instance.getCount(itemId)} plain />
            <Column grow gap={6}>
              <Label size="large" tone="gold" bold>
                {name}
              </Label>
              <RichText text={TextUtils.interpret(des)} />
            </Column>
          </>
        )}
      />
    );
  }
}
