/** One kind of item. */
export interface ItemType {
  readonly itemId: string;
  readonly name: string;
  readonly des: string;
  /** The shop price of one piece; 0 when it is not sold. */
  readonly gold: number;
  /** Its place in the bag, ascending. */
  readonly sort: number;
  /** The bag tab, one of the `ItemConstants` types. */
  readonly bagType: number;
  readonly icon: string;
}
