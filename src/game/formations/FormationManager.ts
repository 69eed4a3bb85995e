import { computed, signal } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { onOtherPlayer } from '@/game/snapshot';
import { gameNet, request } from '@/net';
import {
  type CommonResponse,
  type DeHeroBean,
  type DeHeroListBean,
  DeHeroListResponse,
  type HeroBean,
  NetConst,
  OK_DEFAULT,
  present,
} from '@/protocol';
import { guide, replyHandler, toastRefusal } from '@/ui';

/** Formation `col` (1 to 3), position `index` (1 to 5). */
export interface FormationSlotRef {
  col: number;
  index: number;
}

/** The player's three formations. Only the heroes who stand in one can be sent to battle. */
export class FormationManager {
  static readonly instance = new FormationManager();

  private readonly info = signal(DeHeroListResponse.create({}));
  private readonly placed = computed(() =>
    this.getDeHeroList().flatMap(({ col, heros }) => present(heros).map(({ id, col: index }) => ({ id, col, index }))),
  );
  private placedInTutorial = false;

  init() {
    onOtherPlayer(this, () => {
      this.info.value = DeHeroListResponse.create({});
      this.placedInTutorial = false;
    });
    gameNet.on(NetConst.Hero_getDeCommInfo_Reader, (reply) => this.takeFormations(reply), this);
    gameNet.on(NetConst.Hero_deCommission_Reader, (reply) => this.onPlaced(reply), this);
    // Heard here because the board may have closed by the time of the reply.
    gameNet.on(NetConst.Hero_unDeCommission_Reader, (reply) => this.onRearranged(reply), this);
    gameNet.on(NetConst.Hero_setTroop_Reader, replyHandler(), this);
  }

  getDeHeroList(): DeHeroListBean[] {
    return present(this.info.value.list);
  }

  /** How many of the fifteen slots are open. */
  getColMax(): number {
    return this.info.value.colMax;
  }

  /** The level at which so many slots are open. */
  getUnlockLVOfCol(slots: number): number | undefined {
    return present(this.info.value.listmax).find(({ dmax }) => dmax === slots)?.level;
  }

  /** The entries of a formation; their `col` is the position within it. */
  getDeHeroOfcol(formation: number): DeHeroBean[] {
    return present(this.getDeHeroList().find(({ col }) => col === formation)?.heros);
  }

  getDeHeroOfcol_index(formation: number, position: number): DeHeroBean | undefined {
    return this.getDeHeroOfcol(formation).find(({ col }) => col === position);
  }

  getColOfid(heroId: number): FormationSlotRef | undefined {
    const place = this.placed.value.find(({ id }) => id === heroId);
    return place && { col: place.col, index: place.index };
  }

  getDeheroid(): number[] {
    return this.placed.value.map(({ id }) => id);
  }

  /** The placed heroes whom the fief in view has, busy ones too. */
  getPlacedHeroes(): HeroBean[] {
    return this.getDeheroid().flatMap((id) => FieldManager.instance.getHeroBean(id) ?? []);
  }

  getHasById(heroId: number): boolean {
    return this.getColOfid(heroId) !== undefined;
  }

  getHasBycol(formation: number, position: number): boolean {
    return this.getDeHeroOfcol_index(formation, position) !== undefined;
  }

  getHas(): boolean {
    return this.placed.value.length > 0;
  }

  private takeFormations(reply: DeHeroListResponse) {
    if (reply.ok !== OK_DEFAULT) return;
    this.info.value = reply;
    if (!guide.running || !this.placedInTutorial) return;
    this.placedInTutorial = false;
    guide.report('FormationManager', 'placed');
  }

  private onPlaced(reply: CommonResponse) {
    if (reply.ok === OK_DEFAULT && guide.running) this.placedInTutorial = true;
    this.onRearranged(reply);
  }

  private onRearranged(reply: CommonResponse) {
    if (reply.ok === OK_DEFAULT) request.hero_getDeCommInfo();
    else toastRefusal(reply);
  }
}
