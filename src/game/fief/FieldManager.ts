import { batch } from '@preact/signals';
import { isOnRoster } from '@/game/heroes/HeroInfo';
import { onSnapshot, type Snapshot } from '@/game/snapshot';
import { applyToEach } from '@/game/state/applyChange';
import { FieldData, fiefIdOf } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { serverNow } from '@/game/TimeManager';
import { CityUtil } from '@/game/world/CityUtil';
import { gameNet, request } from '@/net';
import {
  CityConstants,
  FiefDataBean,
  type FiefDataUpdate,
  GeneralConstants,
  HeroBean,
  HeroConstants,
  type HeroSkillEffectBean,
  NetConst,
  type PlayerTroopRule,
  type ProduceInfoBean,
  present,
} from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { HOUR_MS } from '@/rules/time';
import { askQuietly } from '@/ui';
import { FiefHeroes } from './FiefHeroes';
import { followFiefPushes } from './followFiefPushes';
import { hourlyCureCopper, hourlyFood } from './upkeep';

const STRENGTH_TO_FIGHT = 5;
const MAX_SKILL_LEVEL = 10;

/** Keeps the player's fiefs in `FieldData`, and answers questions about their heroes, troops and upkeep. */
export class FieldManager {
  static readonly instance = new FieldManager();

  /** Seconds per map step of a march, by the kind of its target. */
  static UNIT_TIME_CITY = 0;
  static UNIT_TIME_FIELD = 0;
  static UNIT_TIME_FOR_FIEF = 0;
  /** Seconds added to a march, by the kind of its target. */
  static ADD_TIME_FOR_CITY = 0;
  static ADD_TIME_FOR_FIELD = 0;
  static ADD_TIME_FOR_FIEF = 0;

  private readonly data = FieldData.instance;
  private readonly heroes = new FiefHeroes();
  private readonly troopsRules = playerState<readonly PlayerTroopRule[]>([]);
  private readonly skillData = playerState<readonly HeroSkillEffectBean[]>([]);
  private firstId = 0;

  init() {
    onSnapshot(this, (snapshot) => this.deal(snapshot));
    gameNet.on(NetConst.FiefDataUpdate, (push) => this.changeFief(push), this);
    gameNet.follow(
      NetConst.Troop_getTroopsRule_Reader,
      ({ playerTroops }) => (this.troopsRules.value = present(playerTroops)),
      this,
    );
    gameNet.follow(
      NetConst.Hero_getHeroSkillList_Reader,
      ({ herosEffect }) => (this.skillData.value = present(herosEffect)),
      this,
    );
    followFiefPushes(this);
    this.heroes.init();
  }

  getLastId(): number {
    return this.data.lastId.value;
  }

  /** Makes a fief the one in view, and tells the server. */
  setLastId(fiefId: number) {
    this.data.lastId.value = fiefId;
    request.fief_enterFief(fiefId);
  }

  getFirstId(): number {
    return this.firstId;
  }

  getFields(): readonly FiefDataBean[] {
    return this.data.fields.value;
  }

  getField(fiefId: number): FiefDataBean | undefined {
    return this.data.getField(fiefId);
  }

  isMyFief(fiefId: number): boolean {
    return this.getField(fiefId) !== undefined;
  }

  getFieldInCity(cityId: number): FiefDataBean | undefined {
    return this.getFields().find(({ fief }) => fief?.cityId === cityId);
  }

  haveFiefInCity(cityId: number): boolean {
    return this.getFieldInCity(cityId) !== undefined;
  }

  /** Puts the fiefs in the order of their ids. */
  getSortFields(): readonly FiefDataBean[] {
    this.data.fields.value = this.getFields().toSorted((a, b) => (fiefIdOf(a) ?? 0) - (fiefIdOf(b) ?? 0));
    return this.getFields();
  }

  /** Where the heroes from here can be sent. */
  getDispatchFields(): FiefDataBean[] {
    return this.getFields().filter((fief) => fiefIdOf(fief) !== this.getLastId());
  }

  getHeroBean(heroId: number): HeroBean | undefined {
    return this.data.heros.find(({ id }) => id === heroId);
  }

  isHeroHavePoint(): boolean {
    return this.data.heros.some((hero) => isOnRoster(hero) && hero.remainPoint > 0);
  }

  fiefCanBattle(needStrength: boolean): boolean {
    return this.data.heros.some(
      ({ status, strength }) =>
        status === HeroConstants.HERO_STATUS_IDLE && (!needStrength || strength >= STRENGTH_TO_FIGHT),
    );
  }

  fiefCanBattleNew(): boolean {
    return this.fiefCanBattle(true);
  }

  /** A copy in the order of the heroes' ids. */
  sortHerosByBean(heros: readonly HeroBean[]): HeroBean[] {
    return heros.toSorted((a, b) => a.id - b.id);
  }

  /** Asks anew for the heroes of the fief in view, which a PvP room may have held. */
  reloadHeroes() {
    const fiefId = this.getLastId();
    askQuietly(request.hero_getPlayerHeros(fiefId), ({ heros }) => this.data.change(fiefId, { heros }));
  }

  /** Moves the heroes with these comma-separated ids to the front of their fief's list. */
  sortHerosById(fiefId: number, ids: string) {
    const order = ids.split(',').map((id) => Number.parseInt(id, 10));
    const place = ({ id }: HeroBean) => (order.includes(id) ? order.indexOf(id) : order.length);
    this.data.change(fiefId, { heros: present(this.getField(fiefId)?.heros).toSorted((a, b) => place(a) - place(b)) });
  }

  /** Announces the hero last added, if there is one and it may be done now. Either way he is forgotten. */
  showGetHero() {
    this.heroes.announce();
  }

  /** Gives tired heroes their strength for every full hour since they last got some. Called as the resources grow. */
  restHeroes() {
    const now = serverNow();
    const rest = (hero: HeroBean) => {
      const since = hero.lastRegainStrengthTime;
      const hours = since > 0 ? Math.floor((now - since) / HOUR_MS) : 0;
      const strength = Math.min(hero.strength + hours * HeroConstants.PER_HOUR_REGAIN_STRENGTH, hero.strengthMax);
      if (!(strength > hero.strength)) return hero;
      return HeroBean.create({ ...hero, strength, lastRegainStrengthTime: since + hours * HOUR_MS });
    };
    if (this.data.allHeros.every((hero) => rest(hero) === hero)) return;
    this.data.fields.value = this.getFields().map((fief) =>
      FiefDataBean.create({ ...fief, heros: present(fief.heros).map(rest) }),
    );
  }

  /** The troops of one type that heroes lead. */
  getHeroTroopById(troopId: number): number {
    return sumBy(this.data.heros, (hero) => (hero.troopId === troopId ? hero.currTroop : 0));
  }

  /** The idle troops of one type. */
  getPlayerTroopById(troopId: number): number {
    return present(this.data.curFiefDataBean?.playerTroops).find((troop) => troop.troopId === troopId)?.count ?? 0;
  }

  getInjureTroopById(troopId: number): number {
    return present(this.data.curFiefDataBean?.injureTroops).find((troop) => troop.troopId === troopId)?.count ?? 0;
  }

  /** All troops of one type: led, idle and wounded. */
  getAllTroopById(troopId: number): number {
    return this.getHeroTroopById(troopId) + this.getPlayerTroopById(troopId) + this.getInjureTroopById(troopId);
  }

  getProduceInfo(fiefId: number, position: number): ProduceInfoBean | undefined {
    return present(this.getField(fiefId)?.produceInfos).find((queue) => queue.position === position);
  }

  getRuleByType(troopId: number): PlayerTroopRule | undefined {
    return this.troopsRules.value.find((rule) => rule.troopId === troopId);
  }

  /** What the current fief's troops eat in an hour. */
  getFoodNum(): number {
    const fief = this.data.curFiefDataBean;
    return fief ? hourlyFood(fief, (troopId) => this.getRuleByType(troopId)) : 0;
  }

  /** The copper that curing the wounded of the fief in view costs in an hour. */
  getCopperNum(): number {
    return hourlyCureCopper(present(this.data.curFiefDataBean?.injureTroops), (minutes) => this.getMaxTime(minutes));
  }

  /** Some cities let the wounded heal faster. */
  getMaxTime(minutes: number): number {
    const { nationId } = playerRecord.value;
    const cut = CityUtil.getFiefEffect(this.data.curFiefDataBean, CityConstants.EFFECT_TYPE_INJURE, nationId);
    return (minutes * (100 - cut)) / 100;
  }

  getSkillData(): readonly HeroSkillEffectBean[] {
    return this.skillData.value;
  }

  getSkillName(skillId: number): string | undefined {
    return this.getSkill(skillId)?.name;
  }

  /** A hero skill's description, and its value at a level. */
  get_Result_Of_Level(skillId: number, level: number) {
    const skill = this.getSkill(skillId);
    return skill && { des: skill.desc, num: skill.levels?.[Math.min(level, MAX_SKILL_LEVEL) - 1] };
  }

  private getSkill(skillId: number): HeroSkillEffectBean | undefined {
    return this.skillData.value.find(({ id }) => id === skillId);
  }

  private deal({ lastviewFiefId, fiefs, firstFief, gameParams }: Snapshot) {
    this.firstId = firstFief;
    batch(() => {
      this.data.fields.value = present(fiefs);
      this.data.lastId.value = lastviewFiefId;
    });
    if (gameParams) {
      FieldManager.UNIT_TIME_CITY = gameParams.move_step_city_seconds;
      FieldManager.UNIT_TIME_FIELD = gameParams.move_step_field_seconds;
      FieldManager.UNIT_TIME_FOR_FIEF = gameParams.move_step_fief_seconds;
      FieldManager.ADD_TIME_FOR_CITY = gameParams.move_base_city_seconds;
      FieldManager.ADD_TIME_FOR_FIELD = gameParams.move_base_field_seconds;
      FieldManager.ADD_TIME_FOR_FIEF = gameParams.move_base_fief_seconds;
    }
    request.troop_getTroopsRule();
  }

  private changeFief({ fiefData, updateType }: FiefDataUpdate) {
    if (!fiefData) return;
    batch(() => {
      this.data.fields.value = applyToEach(this.getFields(), updateType, fiefData, fiefIdOf);
      if (updateType === GeneralConstants.REMOVE_CHANGE_TYPE) this.data.lastId.value = this.firstId;
    });
    // A fief that has moved may yield other technology points.
    request.tech_alltechInfo();
  }
}
