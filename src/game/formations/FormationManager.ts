import { computed } from '@preact/signals';
import { FieldManager } from '@/game/fief/FieldManager';
import { FieldData } from '@/game/state/FieldData';
import { playerState } from '@/game/state/playerState';
import { gameNet, request } from '@/net';
import { type DeHeroBean, type DeHeroListBean, DeHeroListResponse, type HeroBean, NetConst, present } from '@/protocol';
import { ask, ignoreRefusal } from '@/ui';

/** Formation `col` (1 to 3), position `index` (1 to 5). */
export interface FormationSlotRef {
  col: number;
  index: number;
}

/** The player's three formations. Only the heroes who stand in one can be sent to battle. */
export class FormationManager {
  static readonly instance = new FormationManager();

  private readonly info = playerState(DeHeroListResponse.create({}));
  private readonly placed = computed(() =>
    this.getDeHeroList().flatMap(({ col, heros }) => present(heros).map(({ id, col: index }) => ({ id, col, index }))),
  );

  init() {
    gameNet.follow(
      NetConst.Hero_getDeCommInfo_Reader,
      (reply) => {
        this.info.value = reply;
      },
      this,
    );
  }

  /** Nothing can be tapped until the answer is there, so that no order goes by formations that have changed. */
  load() {
    ask(request.hero_getDeCommInfo(), undefined, ignoreRefusal);
  }

  place(heroId: number, { col, index }: FormationSlotRef) {
    ask(request.hero_deCommission(col, index, heroId), () => this.load());
  }

  vacate({ col, index }: FormationSlotRef) {
    ask(request.hero_unDeCommission(col, index), () => this.load());
  }

  /** Empties a hero's slot and sends his troops home. */
  dismiss({ id, fiefId, currTroop }: HeroBean) {
    const place = this.getColOfid(id);
    if (!place) return;
    this.vacate(place);
    if (currTroop > 0) ask(request.hero_relieveTroop(fiefId, id));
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

  /** He may be in another fief than the one in view. */
  getHeroAt({ col, index }: FormationSlotRef): HeroBean | undefined {
    const entry = this.getDeHeroOfcol_index(col, index);
    return entry && FieldData.instance.allHeros.find(({ id }) => id === entry.id);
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
}
