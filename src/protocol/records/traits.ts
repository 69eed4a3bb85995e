import { type Infer, int, list, record, reply, string } from '../wire';

/** A trait. Its condition is mostly a weather. */
export const HeroSkillBean = record('HeroSkillBean', { condId: int, effectId: int, level: int });
export type HeroSkillBean = Infer<typeof HeroSkillBean>;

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

export const HeroSkillListResponse = reply('HeroSkillListResponse', { herosEffect: list(HeroSkillEffectBean) });
export type HeroSkillListResponse = Infer<typeof HeroSkillListResponse>;

export const HeroSkillUpdate = record('HeroSkillUpdate', { skill: HeroSkillBean, heroId: int });
export type HeroSkillUpdate = Infer<typeof HeroSkillUpdate>;
