/** One way to get a thing that the player lacks. */
export interface ItemRoute {
  title: string;
  /** Where the go button leads, a `GPSType`. */
  mid: number;
  /** The target there: a field kind, a stage or a tab; 0 when there is none. */
  gid: number;
  /** The feature that must be open. */
  functional?: string;
}

declare module '../tables/JsonLoad' {
  interface JsonTables {
    /** By kind of thing, then by item id or resource key; equipment and heroes have the one key "all". */
    itemget: Record<string, Record<string, ItemRoute[]>>;
  }
}
