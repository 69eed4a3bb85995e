import { type Infer, int, list, long, record, reply, string } from '../wire';

/** The weather, and when it changes next. */
export const WeatherResponse = reply('WeatherResponse', {
  nextTime: long,
  /** 1 rain, 2 sun, 3 cloud, 4 fog, 5 wind, 6 snow. */
  type: int,
});
export type WeatherResponse = Infer<typeof WeatherResponse>;

/** When one weather holds. Its times are texts. */
export const WeatherRuleBean = record('WeatherRuleBean', { desc: string, endTime: string, id: int, startTime: string });
export type WeatherRuleBean = Infer<typeof WeatherRuleBean>;

/** How a terrain modifies one kind of troops. */
export const TerrainTroopRuleBean = record('TerrainTroopRuleBean', { atk: int, def: int, hp: int, id: int });
export type TerrainTroopRuleBean = Infer<typeof TerrainTroopRuleBean>;

/** How a terrain modifies every kind of troops. */
export const TerrainRuleBean = record('TerrainRuleBean', { id: int, list: list(TerrainTroopRuleBean) });
export type TerrainRuleBean = Infer<typeof TerrainRuleBean>;

export const WeatherRuleResponse = reply('WeatherRuleResponse', {
  tlist: list(TerrainRuleBean),
  wlist: list(WeatherRuleBean),
});
export type WeatherRuleResponse = Infer<typeof WeatherRuleResponse>;
