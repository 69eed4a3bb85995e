/*
 * Simulates a siege on the client, with signals for the screen to read and a board that is redrawn
 * alongside them. attackFiled() sets a march fighting and starts a timer on the scope; when it
 * runs out, capture() garrisons the march, hands the cell over and announces the result. A march
 * has at most one fight pending, because a new attack cancels the one before.
 */
import { signal } from '@preact/signals';
import { serverNow } from '@/game/TimeManager';
import type { Cancel, Scope } from '@/platform/Scope';
import { CityMapInfoBean, MapMarchBean } from '@/protocol';
import { isSameCell, Relation, type RelationMap } from '@/rules/siege/cells';
import { FIGHTING, GARRISONED } from '@/rules/siege/marches';
import { SiegeConst } from '@/rules/siege/SiegeConst';
import { cellKey } from '@/rules/world/MapConst';
import type { SiegeBoard } from '@/widgets/siege/SiegeBoard';
import { enemyMarch, ownMarches } from './armies';
import { type Owner, openingCells, openingRelations } from './battlefield';
import type { Attack } from './script';

/**
 * Leaves the player time to send others into the fight. In the script a later attack by the same
 * march usually replaces it first: march 3 fights from step 11 and is filed again at step 19.
 */
const IN_PLACE_MS = 100_000;
const GAIN_SPEED = 500;

type Board = Pick<SiegeBoard, 'showCells' | 'showMarch' | 'showResult' | 'showGain'>;

/** The cells and marches of a siege that no server knows of, and in which every attack succeeds. */
export class MockBattle {
  readonly cells;
  readonly relations;
  /** The player's own. */
  readonly marches;

  /** The fights under way, by march id. */
  private readonly fights = new Map<number, Cancel>();

  constructor(
    private readonly scope: Scope,
    private readonly board: Board,
    player: Owner,
  ) {
    this.cells = signal<readonly CityMapInfoBean[]>(openingCells(player));
    // Derived from the cells just made, not from a second call: the opening deals owners out by
    // chance, and the two would disagree.
    this.relations = signal<RelationMap>(openingRelations(this.cells.value, player));
    this.marches = signal<readonly MapMarchBean[]>(ownMarches(player));
    board.showCells(this.cells.value, this.relations.value, true);
    for (const march of this.marches.value) board.showMarch(march);
  }

  marchOf(id: number): MapMarchBean {
    // An id outside the player's list, such as the script's ENEMY, gives a newly made enemy march
    // that starts from the city.
    return this.marches.value.find((march) => march.id === id) ?? enemyMarch();
  }

  /** Ends the march's unfinished fight, if it has one. `gained` follows when the point bar has taken the capture in. */
  attackFiled(attack: Attack, gained?: () => void) {
    const { target, inPlace } = attack;
    const [startTime, duration] = [serverNow(), inPlace ? IN_PLACE_MS : SiegeConst.STEP_MS];
    const fight = {
      marchType: FIGHTING,
      startTime,
      endTime: startTime + duration,
      targetX: target.x,
      targetY: target.y,
    };
    // The start is kept from the march's last rest, so it sets out from the cell it took before.
    const march = MapMarchBean.create({ ...this.marchOf(attack.march), ...fight });
    this.show(march, inPlace);
    this.fights.get(march.id)?.();
    this.fights.set(
      march.id,
      this.scope.after(duration, () => this.capture(march, attack, gained)),
    );
  }

  private capture(march: MapMarchBean, { target, relation, silent }: Attack, gained?: () => void) {
    const rest = {
      marchType: GARRISONED,
      startX: target.x,
      startY: target.y,
      nextTime: serverNow() + SiegeConst.REST_MS,
    };
    this.show(MapMarchBean.create({ ...march, ...rest }));

    const { hostId: host, playerId, playerName } = march;
    // The new holder is read off the march, so the enemy's sally gives a cell back to the
    // defenders by the same path.
    this.cells.value = this.cells.value.map((cell) =>
      isSameCell(cell, target) ? CityMapInfoBean.create({ ...cell, host, playerId, playerName }) : cell,
    );
    this.relations.value = new Map(this.relations.value).set(cellKey(target), { ...target, type: relation });
    this.board.showCells(this.cells.value, this.relations.value, true);

    // The cell has changed hands by now, but gained is never called. At step 19 marches 1 and 3
    // both take the gate, and march 3's silence keeps it from being announced twice.
    if (silent) return;
    const win = relation !== Relation.ENEMY;
    this.board.showResult(target, win);
    if (win) this.board.showGain(target, GAIN_SPEED, gained);
  }

  private show(march: MapMarchBean, inPlace = false) {
    // Replaces a listed march and adds none, so the enemy's is drawn on the board without joining
    // the player's list.
    this.marches.value = this.marches.value.map((other) => (other.id === march.id ? march : other));
    this.board.showMarch(march, inPlace);
  }
}
