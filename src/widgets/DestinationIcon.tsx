/*
 * Turns the number of a destination into a glyph and draws it in a slot, by searching a small
 * table that groups several destinations under one glyph.
 */
import { GPSType } from '@/protocol';
import { Slot } from '@/ui';

/**
 * Each row is a glyph followed by the kinds that share it. List a kind once, because the first
 * matching row wins.
 */
const GLYPHS: readonly (readonly [icon: string, ...kinds: GPSType[]])[] = [
  ['build', GPSType.OpenBuildView, GPSType.OpenHouseView, GPSType.OpenArcherView, GPSType.OpenInfantryView],
  ['gate', GPSType.OpenFiefLobbyView],
  ['food', GPSType.OpenFarmView],
  ['bamboo', GPSType.OpenTechView, GPSType.OpenTechListView],
  ['spears', GPSType.OpenBarracksListView],
  ['battle', GPSType.OpenPractiseDefenceView, GPSType.OpenPlotUnlock],
  ['helmet', GPSType.OpenHeroIncludingView, GPSType.OpenHeroClassifyView],
  ['prisoner', GPSType.OpenHeroCaptureView],
  ['anvil', GPSType.OpenEquipHandleView],
  ['shop', GPSType.OpenMarketView, GPSType.OpenShopView],
  ['camp', GPSType.AttackSweep],
  ['march', GPSType.AttackFiled],
  ['city', GPSType.AttackCity],
  ['heal', GPSType.OpenGodView],
  ['fast', GPSType.OpenSpeedBuilding, GPSType.OpenSpeedTech, GPSType.OpenSpeedbarrack],
  ['lantern', GPSType.OpenActivity],
];

/** The glyph of the place that a go button leads to, by its `GPSType`. */
export function destinationGlyph(mid: number): string {
  // `GPSType.OpenTechListView` matches the fourth row and gives `bamboo`; a number in no row gives
  // `scroll`.
  return GLYPHS.find(([, ...kinds]) => kinds.some((kind) => kind === mid))?.[0] ?? 'scroll';
}

export function DestinationIcon({ mid, size }: { mid: number; size?: number }) {
  return <Slot icon={destinationGlyph(mid)} size={size} />;
}
