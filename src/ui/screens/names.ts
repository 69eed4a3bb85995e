import type { DialogConst } from './DialogConst';
import type { FixtureConst } from './FixtureConst';
import type { PanelConst } from './PanelConst';

export type ViewName = keyof typeof PanelConst | keyof typeof FixtureConst;
export type DialogName = keyof typeof DialogConst;
export type ScreenName = ViewName | DialogName;

/** The screen classes by name. Each feature adds its own from its `screens.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Screens {}

/** The data that opens a screen. Nothing opens one that no `screens.ts` declares. */
export type DataOf<Name extends ScreenName> = Name extends keyof Screens
  ? Screens[Name] extends { prototype: { openData: infer Data } }
    ? Data
    : never
  : never;

/** The data as an argument, which may be left out where the screen can do without. */
export type DataArgument<Name extends ScreenName> =
  undefined extends DataOf<Name> ? [data?: DataOf<Name>] : [data: DataOf<Name>];
