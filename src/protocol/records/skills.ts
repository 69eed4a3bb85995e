import { bool, type Infer, int, list, record, string } from '../wire';

/** A lord skill, which heroes of one troop kind can learn. */
export const SkillBean = record('SkillBean', {
  /** The requirement, in words. */
  conDesc: string,
  desc: string,
  id: int,
  name: string,
  requireExerId: int,
  requireHonor: int,
  requireTechId: int,
  requireTechLevel: int,
  troopId: int,
});
export type SkillBean = Infer<typeof SkillBean>;

/** A lord skill, and what the player has made of it. */
export const PlayerSkillBean = record('PlayerSkillBean', {
  skill: SkillBean,
  /** The requirement is met. */
  able: bool,
  heroIds: list(int),
});
export type PlayerSkillBean = Infer<typeof PlayerSkillBean>;

/** One lord skill changed. */
export const PlayerSkillUpdate = record('PlayerSkillUpdate', { skill: PlayerSkillBean });
export type PlayerSkillUpdate = Infer<typeof PlayerSkillUpdate>;
