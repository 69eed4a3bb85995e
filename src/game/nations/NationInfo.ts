/*
 * Keeps a table of nations by id, which a snapshot fills, and answers lookups from it. The text
 * getters share one private lookup, so they treat gaps alike. `init` must run before a snapshot
 * can reach the table.
 */
import { onSnapshot } from '@/game/snapshot';
import { playerState } from '@/game/state/playerState';
import { type NationBean, present } from '@/protocol';

const UNKNOWN = '?';

/** The nations as the last login told of them. Of a nation that it does not know, every answer is "?". */
export class NationInfo {
  static readonly instance = new NationInfo();

  private readonly nations = playerState<ReadonlyMap<number, NationBean>>(new Map());

  init() {
    onSnapshot(this, ({ nationDatas }) => {
      // Builds a new map, so a nation that the snapshot leaves out is gone.
      this.nations.value = new Map(present(nationDatas).map((nation) => [nation.nationId, nation]));
    });
  }

  get table(): ReadonlyMap<number, NationBean> {
    return this.nations.value;
  }

  getFlag(nationId: number): string {
    return this.text(nationId, 'flag');
  }

  getName(nationId: number): string {
    return this.text(nationId, 'name');
  }

  getKing(nationId: number): string {
    return this.text(nationId, 'kingName');
  }

  getDesc(nationId: number): string {
    return this.text(nationId, 'desc');
  }

  getCapitalID(nationId: number): number | typeof UNKNOWN {
    // A known nation without a capital also gives "?", so check the type before using the result
    // as a number.
    return this.table.get(nationId)?.capitalCityId ?? UNKNOWN;
  }

  private text(nationId: number, field: 'flag' | 'name' | 'kingName' | 'desc'): string {
    const nation = this.table.get(nationId);
    // A known nation that lacks the field gives an empty text, not "?".
    return nation ? (nation[field] ?? '') : UNKNOWN;
  }
}
