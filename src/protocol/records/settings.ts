import { bool, type Infer, int, list, record, reply, string } from '../wire';

/** March times and the cure fund's cap: `base` is added once, `step` per unit of distance. */
export const GameParamsBean = record('GameParamsBean', {
  move_base_city_seconds: int,
  move_base_fief_seconds: int,
  move_base_field_seconds: int,
  move_step_city_seconds: int,
  move_step_fief_seconds: int,
  move_step_field_seconds: int,
  cure_fund_level_rate: int,
});
export type GameParamsBean = Infer<typeof GameParamsBean>;

/** Unused: the device keeps its own sound settings. */
export const ConfigBean = record('ConfigBean', {
  volume: int,
  backgroudMusic: bool,
  battleEffect: bool,
  operateSound: bool,
});
export type ConfigBean = Infer<typeof ConfigBean>;

export const ConfigUpdate = record('ConfigUpdate', { config: ConfigBean });
export type ConfigUpdate = Infer<typeof ConfigUpdate>;

export const Dialogue = record('Dialogue', { content: string, id: string });
export type Dialogue = Infer<typeof Dialogue>;

export const ViewDialogue = record('ViewDialogue', { viewId: string, dialogue: list(Dialogue) });
export type ViewDialogue = Infer<typeof ViewDialogue>;

/** One of the numbers that the server stores beside the tutorial's chapter. */
export const GuideNoNumBean = record('GuideNoNumBean', { num: int });
export type GuideNoNumBean = Infer<typeof GuideNoNumBean>;

export const GuideResponse = reply('GuideResponse', {
  /** The next chapter to play, or 999 when none is left. */
  guideNum: int,
  list: list(GuideNoNumBean),
});
export type GuideResponse = Infer<typeof GuideResponse>;

/** A named flag; the names are in `GameEventConstants`. */
export const GameEventBean = record('GameEventBean', { eventName: string, value: bool });
export type GameEventBean = Infer<typeof GameEventBean>;

/** The flags that changed. */
export const GameEventUpdate = record('GameEventUpdate', { list: list(GameEventBean) });
export type GameEventUpdate = Infer<typeof GameEventUpdate>;

/** A time limit ran out, or began again. */
export const TimeOverUpdate = record('TimeOverUpdate', { updateType: int, over: bool });
export type TimeOverUpdate = Infer<typeof TimeOverUpdate>;
