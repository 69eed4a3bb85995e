import { mayAnnounce } from '@/game/mayAnnounce';
import { VipData } from '@/game/player/VipData';
import { onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { playerRecord } from '@/game/state/playerRecord';
import { playerState } from '@/game/state/playerState';
import { CityUtil } from '@/game/world/CityUtil';
import { gameNet } from '@/net';
import {
  type AllTechInfoResponse,
  CityConstants,
  NetConst,
  present,
  TechConstants,
  type TechDataBean,
  type TechUpdate,
} from '@/protocol';
import { sumBy } from '@/rules/numbers';
import { TechInfo } from '@/rules/tech/TechInfo';
import { TechTypeManager } from '@/rules/tech/TechTypeManager';
import { DialogConst, openDialog } from '@/ui';
import { Tech } from './Tech';

/** The player's technologies, and the rules of each level. */
export class TechManager {
  static readonly instance = new TechManager();

  private readonly techs = playerState<readonly Tech[]>([]);
  private readonly techlevel = playerState(0);
  private readonly everyTechNum = playerState(0);

  init() {
    onSnapshot(this, ({ techs }) => this.takeTechs(techs));
    gameNet.follow(NetConst.Tech_alltechInfo_Reader, (reply) => this.takeAllTechInfo(reply), this);
    gameNet.on(NetConst.TechUpdate, (push) => this.changeTech(push), this);
  }

  getTechs(): readonly Tech[] {
    return this.techs.value;
  }

  getTech(type: number): Tech | undefined {
    return this.getTechs().find(({ bean }) => bean.type === type);
  }

  getRule(type: number, level: number): TechDataBean | undefined {
    return TechTypeManager.instance.getRule(type, level);
  }

  /** All rules of one technology, by level. */
  getRuleType(type: number): ReadonlyMap<number, TechDataBean> | undefined {
    return TechTypeManager.instance.getRuleType(type);
  }

  /** What the player's level of a technology gives: a percentage, or for army size a troop count. */
  getFuncValue(type: number): number {
    return TechTypeManager.instance.getFuncValue(type, this.getTech(type)?.bean.level ?? 0);
  }

  /** The research that runs in a fief. */
  getStudyingTech(fiefId: number): Tech | undefined {
    return this.getTechs().find(({ bean }) => bean.fiefId === fiefId);
  }

  /** Whether research runs anywhere. */
  getStudyingIng(): boolean {
    return this.getTechs().some(({ bean }) => bean.fiefId !== 0);
  }

  /** The best academy's level. No technology can rise above it. */
  getTechLevel(): number {
    return this.techlevel.value;
  }

  setTechLevel(level: number) {
    this.techlevel.value = level;
  }

  getAllTechLevel(): number {
    return sumBy(this.getTechs(), ({ bean }) => bean.level);
  }

  /** The seconds that the whole research takes, after the cuts of VIP level and city. */
  getTimeTech(tech: Tech): number {
    const fief = FieldData.instance.curFiefDataBean;
    const vip = 100 - VipData.instance.getLowerTechCdPercent();
    const city = 100 - CityUtil.getFiefEffect(fief, CityConstants.EFFECT_TYPE_TECHSPEED, playerRecord.value.nationId);
    // Despite its name, `startTime` is a duration.
    return (((tech.bean.startTime * vip) / 100) * city) / 100;
  }

  /** The technology points gained in an hour. */
  getTechNumAdd(): number {
    return this.everyTechNum.value;
  }

  private takeTechs(beans: AllTechInfoResponse['techs']) {
    if (!beans) return;
    this.techs.value = present(beans)
      .filter(({ type }) => type !== TechConstants.LEADERSHIP_TECH_TYPE)
      .map((bean) => new Tech(TechInfo.instance.getType(bean.type), bean));
  }

  private takeAllTechInfo({ everyTechNum, techs }: AllTechInfoResponse) {
    this.everyTechNum.value = everyTechNum;
    this.takeTechs(techs);
  }

  private changeTech({ tech: bean }: TechUpdate) {
    const tech = bean && this.getTech(bean.type);
    if (!tech) return;
    const isFinished = bean.level > tech.bean.level;
    tech.updateBean(bean);
    if (isFinished && mayAnnounce()) openDialog(DialogConst.TechSuccessDialog, tech);
  }
}
