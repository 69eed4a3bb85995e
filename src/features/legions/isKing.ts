import { NationManager } from '@/game/nations/NationManager';
import { Player } from '@/game/player/Player';

/** False until the nation's record has come: the server then has the last word. */
export const isKing = () => NationManager.instance.getMyNationBean()?.playerId === Player.instance.getBean().playerId;
