import { FieldManager } from '@/game/fief/FieldManager';
import { Player } from '@/game/player/Player';
import { FixtureConst, MainConst, screens } from '@/ui';

/** Unless a replay is on screen, the player hears of the heroes and levels that waited for its end. */
export function endBattle(): void {
  if (screens.isOpen(FixtureConst.Fight)) return;
  MainConst.isJoinBattleView = false;
  FieldManager.instance.showGetHero();
  Player.instance.showUpLvDialog();
}
