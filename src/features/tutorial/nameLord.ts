import { request } from '@/net';
import { PlayerConstants } from '@/protocol';
import { TextUtils, texts } from '@/rules/text';
import { DialogConst, DialogCtrl, openDialog } from '@/ui';

const t = texts('ui_login');
const dialogs = DialogCtrl.instance;
const { PLAYER_NAME_MIN_LENGTH: min, PLAYER_NAME_MAX_LENGTH: max } = PlayerConstants;

/** Why a lord cannot bear this name, if he cannot. */
export function nameFault(name: string): string | undefined {
  if (name === '') return t('create_role.角色名不为空提示');
  if (name.length < min || name.length > max) return t('create_role.角色名称长度提示', { min, max }).trim();
  return TextUtils.filterSpecialSign(name) ? t('create_role.角色名含有特殊字符提示') : undefined;
}

function submit(name: string) {
  const fault = nameFault(name);
  if (fault) return dialogs.showMsg(fault);
  dialogs.showLoading();
  request.user_changePlayerName(name);
}

function suggest() {
  dialogs.showLoading();
  request.user_getRandomPlayerName(false);
}

export function nameLord() {
  openDialog(DialogConst.ChangeNameDialog, { isRandom: true, fun: submit, fun1: suggest });
}
