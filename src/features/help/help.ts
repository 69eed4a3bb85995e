import { GPSType } from '@/protocol';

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
  readonly recommendation: number;
  readonly title: string;
  readonly titlelist: readonly HelpGroup[];
}

declare module '@/rules/JsonLoad' {
  interface JsonTables {
    help: readonly HelpSection[];
  }
}

const DESTINATION_ICONS = new Map<number, string>([
  [GPSType.OpenBuildView, 'build'],
  [GPSType.OpenBarracksListView, 'spears'],
  [GPSType.OpenPractiseDefenceView, 'march'],
  [GPSType.OpenHeroIncludingView, 'wine'],
  [GPSType.OpenHeroClassifyView, 'helmet'],
  [GPSType.OpenMarketView, 'vase'],
  [GPSType.OpenEquipHandleView, 'anvil'],
  [GPSType.AttackFiled, 'camp'],
  [GPSType.OpenTechListView, 'book'],
  [GPSType.AttackCity, 'gate'],
  [GPSType.OpenQuestView, 'scroll'],
  [GPSType.OpenActivity, 'gift'],
  [GPSType.OpenHeroCaptureView, 'prisoner'],
  [GPSType.OpenPlotUnlock, 'flag'],
]);

export const iconOf = ({ mid }: HelpLeaf) => DESTINATION_ICONS.get(mid) ?? 'compass';
