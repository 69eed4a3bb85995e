/** One kind of item. */
export interface ItemType {
  readonly itemId: string;
  readonly name: string;
  readonly des: string;
  /** What a single one costs in the shop; 0 if it has none. */
  readonly gold: number;
  /** Its place in the bag, ascending. */
  readonly sort: number;
  /** The bag tab, one of the `ItemConstants` types. */
  readonly bagType: number;
  readonly icon: string;
}
