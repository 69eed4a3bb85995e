/*
 * Opens the dialog in which the player names his lord, and gives it two callbacks: submit checks a
 * name and sends it, suggest fetches a random one. Both write UserData.playerName, but only once
 * the server has replied.
 */
import { Player } from '@/game/player/Player';
import { reportToHost } from '@/game/player/reportToHost';
import { UserData } from '@/game/player/UserData';
import { request } from '@/net';
import { PlayerConstants } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import { ask, DialogConst, DialogCtrl, guide, openDialog } from '@/ui';

const t = texts('ui_login');
const { PLAYER_NAME_MIN_LENGTH: min, PLAYER_NAME_MAX_LENGTH: max } = PlayerConstants;

/** Why a lord cannot bear this name, if he cannot. */
export function nameFault(name: string): string | undefined {
  // The empty name is tested first, to get its own message rather than the one about length. Both
  // length limits are themselves allowed.
  if (name === '') return t('create_role.角色名不为空提示');
  if (name.length < min || name.length > max) return t('create_role.角色名称长度提示', { min, max }).trim();
  return TextUtils.filterSpecialSign(name) ? t('create_role.角色名含有特殊字符提示') : undefined;
}

/**
 * A fault shows its message and returns before any request, with the dialog left open; close runs
 * only in the reply's callback.
 */
function submit(playerName: string, close: () => void) {
  const fault = nameFault(playerName);
  if (fault) return DialogCtrl.instance.showMsg(fault);
  ask(request.user_changePlayerName(playerName), () => {
    UserData.playerName = playerName;
    guide.report(DialogConst.ChangeNameDialog, 'named');
    // His record may bear the new name only after this reply.
    reportToHost({ ...Player.instance.getBean(), playerName }, true);
    close();
  });
}

/**
 * A reply without a name changes nothing and offers nothing.
 */
function suggest(offer: (name: string) => void) {
  ask(request.user_getRandomPlayerName(false), ({ playerName }) => {
    if (!playerName) return;
    UserData.playerName = playerName;
    offer(playerName);
  });
}

export function nameLord() {
  openDialog(DialogConst.ChangeNameDialog, { isRandom: true, fun: submit, fun1: suggest });
}
