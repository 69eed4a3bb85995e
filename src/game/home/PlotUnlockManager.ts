import { computed } from '@preact/signals';
import { onSnapshot } from '@/game/snapshot';
import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import {
  type BuildingBean,
  BuildingConstants,
  type ExerBean,
  NetConst,
  type PlayerExerUpdate,
  PlayerLockExerBean,
} from '@/protocol';
import { BuildingInfo } from '@/rules/buildings/BuildingInfo';
import { integerList } from '@/rules/tables/cells';
import { StageKind } from '@/rules/tables/ExerRuleData';
import { GameRuleManager } from '@/rules/tables/GameRuleManager';
import { askQuietly, ignoreRefusal } from '@/ui';

const fief = FieldData.instance;

/** The battles that free the home city's locked plots: which comes next, and what the clouds still hide. */
export class PlotUnlockManager {
  static readonly instance = new PlotUnlockManager();

  private readonly playerBean = playerState(PlayerLockExerBean.create());
  private readonly minexerid = computed(() => {
    const pending = this.guardedPlots().flatMap((plot) => this.pendingIds(plot));
    return pending.length > 0 ? Math.min(...pending) : undefined;
  });

  private repeatsLeft = 0;

  init() {
    onSnapshot(this, ({ playerLockExer }) => {
      this.playerBean.value = playerLockExer ?? PlayerLockExerBean.create();
    });
    gameNet.on(NetConst.PlayerExerUpdate, (push) => this.takeProgress(push), this);
  }

  getplayerexerBean(): PlayerLockExerBean {
    return this.playerBean.value;
  }

  /** The next battle for land, while there is land to win. */
  getMinExerId(): number | undefined {
    return this.minexerid.value;
  }

  /** A plot does not open by itself when its last battle is won. */
  SetMinExerId() {
    this.repeatsLeft = this.guardedPlots().length;
    this.askForBeatenPlots();
  }

  /** A server that agrees without ever opening the plot must not be asked without end. */
  private askAgain() {
    if (this.repeatsLeft-- > 0) this.askForBeatenPlots();
  }

  private askForBeatenPlots() {
    for (const plot of this.guardedPlots()) {
      if (this.pendingIds(plot).length > 0) continue;
      const question = request.building_openBuildingPos(fief.lastId.value, plot.position);
      askQuietly(question, () => this.askAgain(), ignoreRefusal);
    }
  }

  getExerofId(id: number): ExerBean | undefined {
    return GameRuleManager.instance.getExer().find(({ type, exerId }) => type === StageKind.plot && exerId === id);
  }

  /** The stages that a plot still asks for, in its own order. */
  getPendingExers(plot: BuildingBean): ExerBean[] {
    return this.pendingIds(plot).flatMap((id) => this.getExerofId(id) ?? []);
  }

  /** Whether the next battle is for this plot. */
  isNext(plot: BuildingBean): boolean {
    const [first] = this.pendingIds(plot);
    return first !== undefined && first === this.getMinExerId();
  }

  /** A group of plots stays under clouds until the battles have reached its first plot. */
  IsCloudMask(position: number): boolean {
    const [head] = BuildingInfo.instance.getCloudMask().find((group) => group.includes(position)) ?? [];
    const [firstStage] = integerList(head === undefined ? undefined : fief.getBuildingByPos(head)?.t8);
    const next = this.getMinExerId();
    return firstStage !== undefined && next !== undefined && firstStage > next;
  }

  private guardedPlots(): BuildingBean[] {
    return fief.buildings.filter(({ type, t8 }) => type === BuildingConstants.UNUSED_BUILDING_TYPE && t8 !== undefined);
  }

  private pendingIds(plot: BuildingBean): number[] {
    return integerList(plot.t8).filter((id) => id > this.playerBean.value.maxExerId);
  }

  private takeProgress({ playerlockExer }: PlayerExerUpdate) {
    if (!playerlockExer) return;
    this.playerBean.value = playerlockExer;
    this.SetMinExerId();
  }
}
