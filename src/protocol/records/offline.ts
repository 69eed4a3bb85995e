import { type Infer, int, list, long, record, reply } from '../wire';

/** A building that was under construction. */
export const OffBuildingBean = record('OffBuildingBean', { level: int, pos: int, type: int });
export type OffBuildingBean = Infer<typeof OffBuildingBean>;

/** Wounded troops that were being cured; `type` is the troop id. */
export const OffInjureTroopBean = record('OffInjureTroopBean', { count: int, type: int });
export type OffInjureTroopBean = Infer<typeof OffInjureTroopBean>;

/** Research that was running; `id` is the technology type. */
export const OffTechBean = record('OffTechBean', { id: int, level: int });
export type OffTechBean = Infer<typeof OffTechBean>;

/** Troops that were being recruited; `type` is the troop id. */
export const OffTroopBean = record('OffTroopBean', { curcount: int, totcount: int, type: int });
export type OffTroopBean = Infer<typeof OffTroopBean>;

/** What the player left behind; the client works out the changes since. */
export const OffLinkBean = record('OffLinkBean', {
  copper: int,
  food: int,
  techNum: int,
  offBuildingList: list(OffBuildingBean),
  offInjureTroopList: list(OffInjureTroopBean),
  offTechList: list(OffTechBean),
  offTroopList: list(OffTroopBean),
});
export type OffLinkBean = Infer<typeof OffLinkBean>;

/** `time` is when the player left. */
export const OffLinkResponse = reply('OffLinkResponse', { oldbean: OffLinkBean, time: long });
export type OffLinkResponse = Infer<typeof OffLinkResponse>;
