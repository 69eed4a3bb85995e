import { type Infer, int, list, record, reply, string } from '../wire';

/** One trait of a hero: an effect that acts under a condition, mostly a weather. */
export const HeroSkillBean = record('HeroSkillBean', { condId: int, effectId: int, level: int });
export type HeroSkillBean = Infer<typeof HeroSkillBean>;

/** What a trait does. */
export const HeroSkillEffectBean = record('HeroSkillEffectBean', {
  /** Shown with the level's value in place of "${num}". */
  desc: string,
  icon: string,
  id: int,
  name: string,
  /** The value at each level, starting with level 1. */
  levels: list(int),
});
export type HeroSkillEffectBean = Infer<typeof HeroSkillEffectBean>;

/** Every trait effect. */
export const HeroSkillListResponse = reply('HeroSkillListResponse', { herosEffect: list(HeroSkillEffectBean) });
export type HeroSkillListResponse = Infer<typeof HeroSkillListResponse>;

export const HeroSkillUpdate = record('HeroSkillUpdate', { skill: HeroSkillBean, heroId: int });
export type HeroSkillUpdate = Infer<typeof HeroSkillUpdate>;
