import { bool, type Infer, int, list, record, string } from '../wire';

/** Unlike a trait, belongs to the lord, who teaches it to heroes of one profession. */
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

export const PlayerSkillUpdate = record('PlayerSkillUpdate', { skill: PlayerSkillBean });
export type PlayerSkillUpdate = Infer<typeof PlayerSkillUpdate>;
