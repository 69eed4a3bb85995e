import { type Infer, int, list, long, record, reply, string } from '../wire';

/** How far the player has brought a technology. */
export const TechBean = record('TechBean', {
  /** The fief that is researching it; 0 when none is. */
  fiefId: int,
  fiefName: string,
  finishTime: long,
  level: int,
  type: int,
  needpoint: int,
  /** What the next level needs: "type,level" pairs joined by "#". */
  prepose: string,
  /** Misnamed: how many seconds the research takes. */
  startTime: long,
});
export type TechBean = Infer<typeof TechBean>;

/** Every technology of the player. */
export const AllTechInfoResponse = reply('AllTechInfoResponse', {
  /** Technology points gained per hour. */
  everyTechNum: int,
  techLastTime: long,
  techNum: int,
  techs: list(TechBean),
});
export type AllTechInfoResponse = Infer<typeof AllTechInfoResponse>;

/** One technology changed. */
export const TechUpdate = record('TechUpdate', { tech: TechBean, everyTechNum: int, techLastTime: long, techNum: int });
export type TechUpdate = Infer<typeof TechUpdate>;
