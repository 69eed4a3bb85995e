import { FormationManager } from '@/game/formations/FormationManager';
import { both, fail, hold, point, pointBare, resume, when } from './actions';
import { type Action, atStep, type Hook, on, onClose, onOpen, onTap } from './Chapter';

export const pointAtResult = pointBare('BattleResult/b2');

interface Battle {
  /** The step at the guard list's attack button. One step for each hero follows, and one at the picker's button. */
  readonly step: number;
  readonly heroes?: number;
  /** Comes before that first step. */
  readonly briefing?: (then: Action) => Action;
  readonly launch?: readonly Hook[];
  /** Follows a victory. */
  readonly result?: Action;
  readonly afterwards?: Action;
}

const isVictory = (result: unknown) => (result as { won: boolean }).won;

/** From the guard list to the end of the battle. */
export function attacking(battle: Battle): Hook[] {
  const { step, heroes = 1, briefing = (then) => then, result = pointAtResult, afterwards = resume } = battle;
  const { launch = [onTap('HeroSelectListView/btn_attack', hold)] } = battle;
  const haveTroops = () =>
    FormationManager.instance
      .getPlacedHeroes()
      .slice(0, heroes)
      .every(({ currTroop }) => currTroop > 0);
  // Refilled, the heroes are listed and chosen anew.
  const go = when(
    haveTroops,
    point(step + 1 + heroes, 'HeroSelectListView/btn_attack'),
    pointBare('HeroSelectListView/btn_refill'),
  );
  const pick = (row: number) => (row < heroes ? point(step + 1 + row, 'HeroSelectListView/list', row) : go);
  const picked = (row: number) => atStep(step + 1 + row, onTap('HeroSelectListView/list', pick(row + 1)));
  return [
    onOpen('EnemyInfoResListView', briefing(point(step, 'EnemyInfoResListView/btn_attack'))),
    on('HeroSelectListView', 'rows', pick(0)),
    ...Array.from({ length: heroes }, (_, row) => picked(row)),
    ...launch,
    onOpen('BattleResult', (play, data) => (isVictory(data) ? result : both(fail, pointAtResult))(play)),
    onClose('BattleResult', afterwards),
  ];
}
