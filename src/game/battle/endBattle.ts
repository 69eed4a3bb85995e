import { FieldManager } from '@/game/fief/FieldManager';
import { Player } from '@/game/player/Player';
import { MainConst } from '@/ui';

/** No replay is on screen or to come any more: the player hears of the heroes and levels that waited for its end. */
export function endBattle(): void {
  MainConst.isJoinBattleView = false;
  FieldManager.instance.showGetHero();
  Player.instance.showUpLvDialog();
}
