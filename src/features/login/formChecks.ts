/*
 * Judges what was typed for a registration or a password change before anything is sent. Each
 * exported function lists its checks as pairs of outcome and message, and the first failed one
 * supplies the complaint; undefined means that the request may go out.
 */
import { TextUtils, texts } from '@/rules/text';

const t = texts('ui_login');

export const AccountConstants = {
  ACCOUNT_MIN_LENGTH: 4,
  ACCOUNT_MAX_LENGTH: 16,
  PASSWD_MIN_LENGTH: 6,
  PASSWD_MAX_LENGTH: 16,
} as const;

const ACCOUNT = { min: AccountConstants.ACCOUNT_MIN_LENGTH, max: AccountConstants.ACCOUNT_MAX_LENGTH };
const PASSWORD = { min: AccountConstants.PASSWD_MIN_LENGTH, max: AccountConstants.PASSWD_MAX_LENGTH };

export interface PasswordChange {
  account: string;
  oldPassword: string;
  newPassword: string;
  confirmation: string;
}

type Check = readonly [failed: boolean, complaint: string];

/**
 * The order of the list decides which message wins when several checks fail.
 */
const firstComplaint = (checks: readonly Check[]) => checks.find(([failed]) => failed)?.[1];

const accountLength = ({ length }: string): Check => [
  length < ACCOUNT.min || length > ACCOUNT.max,
  t('login.账号长度提示', ACCOUNT),
];

const passwordLength = ({ length }: string): Check => [
  length < PASSWORD.min || length > PASSWORD.max,
  t('login.密码长度提示', PASSWORD),
];

/** Why the registration cannot be sent, if it cannot. */
export function registrationComplaint(account: string, password: string): string | undefined {
  // Empty fields come first, since an empty string would fail the length check too and get the
  // vaguer message. "liu*bei" with "short" is told about the password's length, not about the
  // asterisk.
  return firstComplaint([
    [!account, t('login.账号为空提示')],
    [!password, t('login.密码为空提示')],
    accountLength(account),
    passwordLength(password),
    [TextUtils.filterSpecialSign(account), t('login.账户名含有特殊字符')],
  ]);
}

/** Why the password change cannot be sent, if it cannot. */
export function passwordChangeComplaint(change: PasswordChange): string | undefined {
  const { account, oldPassword, newPassword, confirmation } = change;
  // With "first1" as both old and new password and "second" as confirmation, the mismatch is
  // reported, as it stands before the check for an unchanged password.
  return firstComplaint([
    [!account, t('login.账号为空提示')],
    [!oldPassword, t('change_password.旧密码为空提示')],
    [!newPassword, t('change_password.新密码为空提示')],
    [!confirmation, t('change_password.新密码确认为空提示')],
    accountLength(account),
    passwordLength(oldPassword),
    passwordLength(newPassword),
    [confirmation !== newPassword, t('change_password.新密码确认失败')],
    [newPassword === oldPassword, t('change_password.新旧密码相同提示')],
  ]);
}
