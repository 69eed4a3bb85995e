import { Port } from './Port';

interface QuestNavigation {
  GPS(kind: number, gid: number): void;
}

/** Filled by `QuestGPSManager`. */
export const questNavigation = new Port<QuestNavigation>();

/** Takes the player to where a goal is reached. `kind` is a `GPSType`; `gid` names a stage, field or tab there. */
export function GPS(kind: number, gid = 0) {
  questNavigation.current?.GPS(kind, gid);
}
