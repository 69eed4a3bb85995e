/*
 * Keeps the player's pieces in a fixed order and answers questions about them and about
 * strengthening. A login snapshot replaces pieces and rules together, and later pushes change one
 * piece at a time. Both ways sort the pieces again, while local removals only filter and so keep
 * the order. The getters read this state without changing it.
 */
import { onSnapshot, type Snapshot } from '@/game/snapshot';
import { applyChange } from '@/game/state/applyChange';
import { playerState } from '@/game/state/playerState';
import { gameNet } from '@/net';
import {
  type EquipBaseRuleBean,
  type EquipStrenthBean,
  type EquipUpdate,
  NetConst,
  type PlayerEquipBean,
  present,
} from '@/protocol';
import { EquipTypeManager } from '@/rules/equipment/EquipTypeManager';
import { sortFromEnd } from '@/rules/exchangeSort';
import type { EquipType } from '@/rules/tables/EquipType';

/**
 * A hero id of 0 means that nobody wears the piece.
 */
const isWorn = (piece: PlayerEquipBean) => piece.heroId > 0;
const isIdle = (piece: PlayerEquipBean) => !isWorn(piece);

/**
 * Worn pieces are ordered by hero id and idle ones by their own id, so a piece changes its place
 * when it is put on or taken off.
 */
function sortPlayerEquips(pieces: readonly PlayerEquipBean[]): PlayerEquipBean[] {
  const worn = sortFromEnd(pieces.filter(isWorn), ({ heroId }) => heroId);
  const idle = sortFromEnd(pieces.filter(isIdle), ({ id }) => id);
  return [...worn, ...idle];
}

/** The player's equipment, worn pieces first, and the server's rules for strengthening it. */
export class EquipManager {
  static readonly instance = new EquipManager();

  private readonly equips = playerState<readonly PlayerEquipBean[]>([]);
  private readonly equipUpgradeTenTimesDesc = playerState('');
  /**
   * The rules below change only with a snapshot.
   */
  private equipBaseRuleBeans: EquipBaseRuleBean[] = [];
  private equipStrenthBeans: EquipStrenthBean[] = [];
  private qualityToStrengthItem: string[] = [];
  private appointQuality = 0;

  init() {
    onSnapshot(this, (snapshot) => this.deal(snapshot));
    gameNet.on(NetConst.EquipUpdate, (push) => this.changeEquip(push), this);
  }

  getType(equipId: string | undefined): EquipType | undefined {
    return EquipTypeManager.instance.getType(equipId);
  }

  getAllEquips(): readonly PlayerEquipBean[] {
    return this.equips.value;
  }

  getPlayerEquips(): PlayerEquipBean[] {
    // The copy lets a caller sort or cut the array without touching the shared state.
    return [...this.equips.value];
  }

  /** What a hero wears. */
  getEquips(heroId: number): PlayerEquipBean[] {
    // An id of 0 would match the idle pieces.
    return this.equips.value.filter((piece) => piece.heroId === heroId);
  }

  getPlayerEquip(id: number | undefined): PlayerEquipBean | undefined {
    return this.equips.value.find((piece) => piece.id === id);
  }

  getIdleEquips(): PlayerEquipBean[] {
    return this.equips.value.filter(isIdle);
  }

  /** Those that no hero wears. */
  getPlayerEquipsById(equipId: string | undefined): PlayerEquipBean[] {
    return this.getIdleEquips().filter((piece) => piece.equipId === equipId);
  }

  getPlayerEquipCount(equipId: string | undefined): number {
    return this.getPlayerEquipsById(equipId).length;
  }

  /** Counts the pieces of one template, worn or not. */
  getPlayerEquipsByIdCount(equipId: string | undefined): number {
    return this.equips.value.filter((piece) => piece.equipId === equipId).length;
  }

  /** The templates among the unworn pieces. */
  getClearEquipTypes(): Set<string> {
    // Pieces without a template id add nothing to the set.
    return new Set(this.getIdleEquips().flatMap(({ equipId }) => equipId ?? []));
  }

  /** The removals are local: nothing is sent. */
  removePlayerEquip(piece: PlayerEquipBean) {
    this.removePlayerEquipByMore([piece]);
  }

  removePlayerEquipByMore(pieces: readonly PlayerEquipBean[]) {
    // Pieces are matched by id, so an outdated object still removes its piece, and ids that are
    // not held are ignored.
    this.equips.value = this.equips.value.filter((held) => !pieces.some(({ id }) => id === held.id));
  }

  /** Removes the unworn pieces of these comma-separated templates. */
  removePlayerEquipById(equipIds: string) {
    // The pieces of every template are gathered first and then removed in a single change of
    // state.
    this.removePlayerEquipByMore(equipIds.split(',').flatMap((equipId) => this.getPlayerEquipsById(equipId)));
  }

  /** Below this quality a piece never costs gold to strengthen. */
  getAppointQuality(): number {
    return this.appointQuality;
  }

  /** What one try at strengthening the piece takes from the bag. */
  getItemidfromQuality({ quality }: PlayerEquipBean): string | undefined {
    const entries = this.qualityToStrengthItem.map((entry) => entry.split('#'));
    // An entry such as '3#jade' gives jade for quality 3. A quality without an entry takes the
    // first entry's item, and an empty list gives undefined.
    return (entries.find(([key = '']) => Number.parseInt(key, 10) === quality) ?? entries[0])?.[1];
  }

  getQualityToStrengthItem(): readonly string[] {
    return this.qualityToStrengthItem;
  }

  getEquipBaseRuleBean(): readonly EquipBaseRuleBean[] {
    return this.equipBaseRuleBeans;
  }

  getEquipUpgradeTenTimesDesc(): string {
    return this.equipUpgradeTenTimesDesc.value;
  }

  getUpgrageSuccessRate({ level }: PlayerEquipBean): number | undefined {
    const rules = this.equipBaseRuleBeans;
    // The level must match exactly. Otherwise the first rule applies, and without rules the rate
    // is undefined.
    return (rules.find((rule) => rule.level === level) ?? rules[0])?.successRate;
  }

  getsafeSuccessRatefromlevel({ level }: PlayerEquipBean): number | undefined {
    const rules = this.equipStrenthBeans;
    // Both ends of a range count: with startLv 5 and endLv 10, levels 5 and 10 both match. Where
    // ranges overlap, the earlier rule wins, and a level outside them all falls back to the first
    // rule.
    return (rules.find(({ startLv, endLv }) => startLv <= level && level <= endLv) ?? rules[0])?.safeSuccessRate;
  }

  private deal(snapshot: Snapshot) {
    // A snapshot without this text keeps the former one, whereas missing lists below become empty.
    this.equipUpgradeTenTimesDesc.value = snapshot.equipUpgradeTenTimesDesc ?? this.equipUpgradeTenTimesDesc.value;
    this.equipBaseRuleBeans = present(snapshot.equipBaseRuleBeans);
    this.equipStrenthBeans = present(snapshot.equipStrenthBeans);
    this.qualityToStrengthItem = present(snapshot.qualityToStrengthItem);
    this.appointQuality = snapshot.appointQuality;
    this.equips.value = sortPlayerEquips(present(snapshot.equips));
  }

  private changeEquip({ playerEquip, updateType }: EquipUpdate) {
    if (!playerEquip) return;
    // Sorting again is needed even for an update, because the piece may have a new wearer.
    this.equips.value = sortPlayerEquips(applyChange(this.equips.value, updateType, playerEquip, ({ id }) => id));
  }
}
