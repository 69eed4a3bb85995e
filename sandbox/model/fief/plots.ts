/*
 * Lays out the building slots of a new fief and decides which stages guard which plot. Stages are
 * numbered in one run across the plots, so a plot's stages depend on how many the plots before it
 * hold. `firstBuildings` joins the four fixed buildings with the plots, each either empty or
 * locked.
 */
import { BuildingBean, BuildingConstants } from '@/protocol';
import { Plot } from '@/rules/buildings/places';
import { sum } from '@/rules/numbers';
import { upTo } from '../../../content/tables/rows';
import { NO_PLOT_STAGE } from '../lord/ladder';

export const PLOTS = upTo(36);

/** The plots up to each position are held by so many stages each. */
const GUARDS = [
  { lastPlot: 8, stages: 0 },
  { lastPlot: 12, stages: 1 },
  { lastPlot: 28, stages: 2 },
  { lastPlot: 36, stages: 3 },
];

/**
 * Takes the first row that reaches the plot, so `GUARDS` must stay sorted by `lastPlot`.
 */
const stageCount = (plot: number) => GUARDS.find(({ lastPlot }) => plot <= lastPlot)?.stages ?? 0;

/** The stages that open a plot; none for one that is open from the start. */
export function stagesOfPlot(plot: number): number[] {
  // For plot 13, plots 9 to 12 hold one stage each, so `before` is `NO_PLOT_STAGE` + 4 and the
  // plot's own two stages are + 5 and + 6.
  const before = NO_PLOT_STAGE + sum(upTo(plot - 1).map(stageCount));
  return upTo(stageCount(plot)).map((step) => before + step);
}

function wildPlot(position: number): BuildingBean {
  const stages = stagesOfPlot(position);
  if (stages.length === 0) return BuildingBean.create({ position, type: BuildingConstants.NULL_BUILDING_TYPE });
  return BuildingBean.create({ position, type: BuildingConstants.UNUSED_BUILDING_TYPE, t8: stages.join(',') });
}

export function firstBuildings(): BuildingBean[] {
  const fixed = [
    { position: Plot.hall, type: BuildingConstants.HALL_BUILDING_TYPE },
    { position: Plot.academy, type: BuildingConstants.ACADEMY_BUILDING_TYPE },
    { position: Plot.barracks, type: BuildingConstants.INFANTRY_BUILDING_TYPE },
    { position: Plot.hospital, type: BuildingConstants.GOD_BUILDING_TYPE },
  ];
  return [...fixed.map((building) => BuildingBean.create({ ...building, level: 1 })), ...PLOTS.map(wildPlot)];
}
