/**
 * Describes the help table as sections of groups of leaves, and gives JsonLoad the type of its
 * 'help' entry.
 */
export interface HelpLeaf {
  readonly title: string;
  /** A `GPSType`, and its parameter. */
  readonly mid: number;
  readonly gid: number;
}

export interface HelpGroup {
  readonly title: string;
  readonly titlelist: readonly HelpLeaf[];
}

export interface HelpSection {
  /** An asset path. */
  readonly picture?: string;
  /**
   * Drawn on a bar whose full length is 100.
   */
  readonly recommendation: number;
  readonly title: string;
  readonly titlelist: readonly HelpGroup[];
}

declare module '@/rules/tables/JsonLoad' {
  interface JsonTables {
    help: readonly HelpSection[];
  }
}
