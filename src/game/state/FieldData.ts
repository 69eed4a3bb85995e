import { computed } from '@preact/signals';
import { playerState } from '@/game/state/playerState';
import { type BuildingBean, BuildingConstants, FiefDataBean, type HeroBean, present } from '@/protocol';
import { hallLevel } from '@/rules/buildings/FiefUtil';
import { playerRecord } from './playerRecord';

const LEVELS_PER_ACADEMY = 20;
const LEVELS_PER_BUILDING = 6;

export const fiefIdOf = (fief: FiefDataBean) => fief.fief?.fiefId;

/** The player's fiefs and which of them is in view. `FieldManager` keeps them current. */
export class FieldData {
  static readonly instance = new FieldData();

  readonly fields = playerState<readonly FiefDataBean[]>([]);
  readonly lastId = playerState(0);
  private readonly inView = computed(() => this.getField(this.lastId.value));

  /** The fief in view: always the record of `lastId`, the id that requests carry. */
  get curFiefDataBean(): FiefDataBean | undefined {
    return this.inView.value;
  }

  /** In the fief in view. */
  get buildings(): BuildingBean[] {
    return present(this.curFiefDataBean?.buildings);
  }

  /** In the fief in view. */
  get heros(): HeroBean[] {
    return present(this.curFiefDataBean?.heros);
  }

  /** The heroes of every fief. */
  get allHeros(): HeroBean[] {
    return this.fields.value.flatMap((fief) => present(fief.heros));
  }

  getField(fiefId: number): FiefDataBean | undefined {
    return this.fields.value.find((fief) => fiefIdOf(fief) === fiefId);
  }

  /** Puts a changed copy in the record's place, so that signals notice. An unknown id changes nothing. */
  change(fiefId: number, changes: Partial<FiefDataBean>) {
    this.fields.value = this.fields.value.map((fief) =>
      fiefIdOf(fief) === fiefId ? FiefDataBean.create({ ...fief, ...changes }) : fief,
    );
  }

  /** Counts the plots only: not the hall, nor the fixed buildings at negative positions. */
  getBuildingNum(type: number): number {
    return this.buildings.filter((building) => building.type === type && building.position > 0).length;
  }

  /** Looks at the hall and the plots, not at the fixed buildings. */
  getBuildingByType(type: number): BuildingBean | undefined {
    return this.buildings.find((building) => building.type === type && building.position >= 0);
  }

  getBuildingByPos(position: number): BuildingBean | undefined {
    return this.buildings.find((building) => building.position === position);
  }

  getHallLevel(): number {
    return hallLevel(this.curFiefDataBean);
  }

  /** Grows with the player's level. */
  getBuildMax(type: number): number {
    const step = type === BuildingConstants.ACADEMY_BUILDING_TYPE ? LEVELS_PER_ACADEMY : LEVELS_PER_BUILDING;
    return Math.ceil(playerRecord.value.level / step);
  }
}
