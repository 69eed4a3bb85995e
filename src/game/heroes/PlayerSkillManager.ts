/*
 * Holds the skill list that a snapshot brings, and lets later pushes swap single entries in it.
 * The lookups by hero and by troop read the same list.
 */
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import { NetConst, type PlayerSkillBean, present } from '@/protocol';

/**
 * An entry without a skill counts as id 0.
 */
const idOf = ({ skill }: PlayerSkillBean) => skill?.id ?? 0;

/** The lord's skills, and the heroes who carry them. */
export class PlayerSkillManager {
  static readonly instance = new PlayerSkillManager();

  private readonly skills = playerState<readonly PlayerSkillBean[]>([]);

  init() {
    onSnapshot(this, ({ skills }) => {
      if (skills) this.skills.value = present(skills);
    });
    gameNet.on(NetConst.PlayerSkillUpdate, ({ skill }) => skill && this.replace(skill), this);
  }

  getSkills(): readonly PlayerSkillBean[] {
    return this.skills.value;
  }

  getHeroSkill(heroId: number): PlayerSkillBean | undefined {
    return this.skills.value.find(({ heroIds }) => heroIds?.includes(heroId));
  }

  /** Sorted by id, but those that cannot be used yet come last. */
  getTroopSkill(troopIds: readonly number[]): PlayerSkillBean[] {
    // `filter` makes a new array, so the sort leaves the held order alone.
    return this.skills.value
      .filter(({ skill }) => skill && troopIds.includes(skill.troopId))
      .sort((a, b) => Number(b.able) - Number(a.able) || idOf(a) - idOf(b));
  }

  /**
   * An id that is not held is dropped, since a push never adds an entry.
   */
  private replace(changed: PlayerSkillBean) {
    this.skills.value = this.skills.value.map((held) => (idOf(held) === idOf(changed) ? changed : held));
  }
}
