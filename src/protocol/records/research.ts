import { type Infer, int, list, long, record, reply, string } from '../wire';

/** How far the player has brought a technology. */
export const TechBean = record('TechBean', {
  /** The fief that is at work on it, or 0. */
  fiefId: int,
  fiefName: string,
  finishTime: long,
  level: int,
  type: int,
  needpoint: int,
  /** What the next level needs, such as "3,5#8,2": technologies and their levels. */
  prepose: string,
  /** Misnamed: how many seconds the research takes. */
  startTime: long,
});
export type TechBean = Infer<typeof TechBean>;

export const AllTechInfoResponse = reply('AllTechInfoResponse', {
  /** Points an hour. */
  everyTechNum: int,
  techLastTime: long,
  techNum: int,
  techs: list(TechBean),
});
export type AllTechInfoResponse = Infer<typeof AllTechInfoResponse>;

export const TechUpdate = record('TechUpdate', { tech: TechBean, everyTechNum: int, techLastTime: long, techNum: int });
export type TechUpdate = Infer<typeof TechUpdate>;
