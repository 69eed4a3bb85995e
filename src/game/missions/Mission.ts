import { playReport, type ReportPieces } from '@/game/battle/storedReports';
import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { TechManager } from '@/game/tech/TechManager';
import { worldMap } from '@/game/world/worldMap';
import type { Question } from '@/net';
import type { DropResult, HeroBean, SimpleHeroBean } from '@/protocol';
import { BattleInfo } from '@/rules/battle/BattleInfo';
import type { Cell } from '@/rules/world/MapConst';
import { type MarchPace, marchSeconds } from '@/rules/world/marchSeconds';
import { ask, DialogCtrl, toastRefusal } from '@/ui';

export type Defences = readonly (SimpleHeroBean | HeroBean)[];

/** What the preview and the picker tell of a mission's target. */
export interface MissionTarget {
  name?: string | undefined;
  info?: string | undefined;
  defences?: Defences | undefined;
  drops?: DropResult | undefined;
  /** Where the march leads, for a target on the world map. */
  cell?: Cell | undefined;
}

/** It may bring the report of a battle that has been fought at once. */
interface MissionReply {
  readonly ok: number;
  readonly errorMsg?: string | undefined;
  readonly contents?: ReportPieces | undefined;
  readonly battleReportContent?: ReportPieces | undefined;
  readonly battleReport?: ReportPieces | undefined;
}

/** Hears whether a mission was accepted, and returns whether the player has waited for that. */
export type Settle = (accepted: boolean) => boolean;

/** One way of sending heroes out. The hero picker submits it. */
export abstract class Mission {
  static readonly MISSION_CITY = 0;
  static readonly MISSION_FIEF = 1;
  static readonly MISSION_FIELD = 2;
  static readonly MISSION_RESOURCES = 3;
  static readonly MISSION_SWEEP = 4;
  static readonly MISSION_DISPATCH = 5;
  static readonly MISSION_EXER = 6;
  static readonly MISSION_GARRISON = 7;
  static readonly MISSION_ARENA_CHANLLENAGE = 8;
  static readonly MISSION_ARENA_SETTING = 9;
  static readonly MISSION_TOWER = 10;
  static readonly MISSION_AUTO_TOWER = 11;
  static readonly MISSION_LEGION_BATTLE = 12;
  static readonly MISSION_PVP_BATTLE = 13;
  static readonly MISSION_LOCKEXER = 14;
  static readonly MISSION_CHALLENGE_TITLE = 15;
  static readonly MISSION_DEFEND_TITLE = 16;
  static readonly MISSION_REVENGE = 17;
  static readonly MISSION_INTERNAL_UNLOCKHERO = 18;
  static readonly MISSION_INTERNAL_UP = 19;

  /** Those who garrison a place or join a battle under way are spared the base time of a march. */
  protected readonly hasBaseTime: boolean = true;

  constructor(
    readonly type: number,
    private readonly target: MissionTarget = {},
  ) {}

  /** Sends the heroes, in the order of their choosing. There is no question if the server need not hear of them yet. */
  protected abstract send(heroes: readonly HeroBean[]): Question<MissionReply> | undefined;

  /** Sends the heroes, and tells the player what comes of it. */
  submit(heroes: readonly HeroBean[], settle: Settle): void {
    const question = this.send(heroes);
    if (question)
      ask(
        question,
        (reply) => this.accept(reply, settle),
        (reply) => this.refuse(reply, settle),
      );
    else settle(true);
  }

  getMissioName(): string | undefined {
    return BattleInfo.getMissionName(this.type);
  }

  getActionName(): string | undefined {
    return BattleInfo.getActionName(this.type);
  }

  getActionDoneTip(): string | undefined {
    return BattleInfo.getActionDoneName(this.type);
  }

  getTargetName(): string | undefined {
    return this.target.name;
  }

  getMissionInfo(): string | undefined {
    return this.target.info;
  }

  getDefences(): Defences {
    return this.target.defences ?? [];
  }

  getDropResult(): DropResult | undefined {
    return this.target.drops;
  }

  getX(): number {
    return this.target.cell?.x ?? 0;
  }

  getY(): number {
    return this.target.cell?.y ?? 0;
  }

  isNeedStrength(): boolean {
    return this.type !== Mission.MISSION_ARENA_CHANLLENAGE && this.type !== Mission.MISSION_ARENA_SETTING;
  }

  /** How long these heroes would march from the fief in view. */
  getMarchSecondsNew(heroes: readonly HeroBean[]): number {
    const from = FieldData.instance.curFiefDataBean?.fief;
    const to = this.target.cell;
    if (!from || !to) return 0;
    const { step, base } = this.pace();
    const troopIds = heroes.map(({ troopId }) => troopId);
    const techValue = (type: number) => TechManager.instance.getFuncValue(type);
    return marchSeconds({ from, to, troopIds, techValue }, { step, base: this.hasBaseTime ? base : 0 });
  }

  /** Where an accepted mission leads a player who has waited for that. */
  protected leadOn(): void {}

  protected announce(tip: string): void {
    DialogCtrl.instance.showMsg(tip);
  }

  protected refuse(reply: MissionReply, settle: Settle) {
    toastRefusal(reply);
    settle(false);
  }

  private accept({ contents, battleReportContent, battleReport }: MissionReply, settle: Settle) {
    const isFought = playReport(contents ?? battleReportContent ?? battleReport);
    // The server need not push the march.
    if (this.target.cell && !isFought) worldMap.current?.refresh();
    const isAwaited = settle(true);
    // He may be about to send others elsewhere by now.
    const target = isAwaited ? undefined : this.getTargetName();
    if (!isFought) this.announce([target, this.getActionDoneTip()].filter(Boolean).join('：'));
    if (isAwaited) this.leadOn();
  }

  private pace(): MarchPace {
    switch (this.type) {
      case Mission.MISSION_CITY:
      case Mission.MISSION_GARRISON:
        return { step: FieldManager.UNIT_TIME_CITY, base: FieldManager.ADD_TIME_FOR_CITY };
      case Mission.MISSION_FIELD:
      case Mission.MISSION_RESOURCES:
        return { step: FieldManager.UNIT_TIME_FIELD, base: FieldManager.ADD_TIME_FOR_FIELD };
      case Mission.MISSION_FIEF:
      case Mission.MISSION_REVENGE:
        return { step: FieldManager.UNIT_TIME_FOR_FIEF, base: FieldManager.ADD_TIME_FOR_FIEF };
      default:
        return { step: 0, base: 0 };
    }
  }
}
