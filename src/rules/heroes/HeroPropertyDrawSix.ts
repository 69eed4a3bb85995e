/** Each `…_Max` fills an axis of a hero's radar chart. `Hero_Legatus_Ratio` turns a deputy's share into a fraction. */
export const HeroPropertyDrawSix = {
  Power_Max: 285,
  Intelli_Max: 285,
  Manage_Max: 285,
  Glamour_Max: 285,
  Polotics_Max: 285,
  HP_Max: 150,
  Den_Max: 800,
  ATK_Max: 780,
  /** Up to each of these lord levels the axes are scaled by the matching `ratio`. */
  lv: [20, 40, 60],
  ratio: [1, 1, 1],
  Hero_Legatus_Ratio: 10_000,
} as const;

/** How far out a value is drawn on a radar axis, at most 1. */
export function radarFraction(value: number, axisMax: number, lordLevel: number): number {
  const { lv, ratio } = HeroPropertyDrawSix;
  const scale = lv.reduce((product, bound, band) => (bound >= lordLevel ? product * (ratio[band] ?? 1) : product), 1);
  return Math.min(value / Math.ceil(scale * axisMax), 1);
}
