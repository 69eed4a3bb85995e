/** What unlocks a feature. */
export interface OpenFunction {
  name: string;
  /** An `OpenFunctionType`: the hall must reach `openValue`, or the next ladder stage must exceed it. */
  openType: number;
  openValue: number;
  /** The stage to clear, as shown; only where the ladder unlocks the feature. */
  openName?: string;
}

declare module './tables/JsonLoad' {
  interface JsonTables {
    /** By feature id. A feature without an entry is always open. */
    openfunction: Record<string, OpenFunction>;
  }
}
