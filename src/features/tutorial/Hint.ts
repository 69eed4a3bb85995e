import type { GuideTarget } from '@/game/guide/guideOverlay';

/** The steps of the table `guide1`. */
export const HintStep = { control: 0, place: 1, controlFromAbove: 2 } as const;

export interface Hint extends GuideTarget {
  readonly step?: (typeof HintStep)[keyof typeof HintStep];
  /** What a tap on it brings: the next hint, or a screen that takes over. Otherwise the go-to ends there. */
  readonly leadsTo?: Hint | 'screen';
}

/** Gets the moment's data. With nothing to point at, the go-to ends. */
type HintRule = (data: never) => Hint | undefined;

/** By screen, then by moment. */
export type HintTable = Readonly<Record<string, Readonly<Record<string, HintRule>>>>;
