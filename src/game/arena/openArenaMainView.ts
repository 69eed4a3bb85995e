import { Player } from '@/game/player/Player';
import { request } from '@/net';
import { OpenFunctionId } from '@/protocol';
import { DialogCtrl } from '@/ui';

/** Asks for the arena's rules, whose reply opens its screen. */
export function openArenaMainView() {
  if (!Player.instance.IsFunctionalOpenOfid(OpenFunctionId.arena)) return;
  DialogCtrl.instance.showLoading();
  request.athletics_rankRule();
}
