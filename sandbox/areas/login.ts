/*
 * Registers accounts, changes passwords and logs players in, with the accounts kept per site and
 * not per realm. Login ends with a token and the list of the site's realms, from which the client
 * can go on to one of them.
 */
import { area, refuse, type Site } from '../core';
import {
  type Account,
  createAccount,
  findAccount,
  hasPassword,
  inventCredentials,
  issueToken,
  setPassword,
} from '../login/accounts';
import { NOTICES } from '../login/notices';
import { serverBean } from '../login/servers';

const OWN_CHANNEL = 22101101;

/**
 * An unknown name and a wrong password give the same message, so the reply does not tell which was
 * at fault.
 */
function authenticate(site: Site, name: string, password: string): Account {
  const account = findAccount(site, name);
  if (!account || !hasPassword(account, password)) refuse('账号或密码错误');
  return account;
}

export default area({
  requests: {
    plat_testConnect: () => ({}),
    plat_version: (_, serverVersion) => ({ serverVersion }),
    plat_getActivityPages: () => ({ activityPages: NOTICES }),

    plat_register({ site }, name, password) {
      if (!name || !password) refuse('账号和密码不能为空');
      // A taken name is an ordinary reply with success false, while empty fields above are refused
      // as an error.
      if (findAccount(site, name)) return { success: false, failDesc: '该账号已被注册' };
      createAccount(site, name, password);
      return { success: true, account: name };
    },

    plat_quickRegister({ site }) {
      // The player has not chosen this password, so the reply has to carry it back, in passToken.
      const { name, password } = inventCredentials(site);
      createAccount(site, name, password);
      return { success: true, account: name, passToken: password };
    },

    plat_changePassword({ site }, name, oldPassword, newPassword) {
      // The old password is checked while the arguments are evaluated, so a wrong one refuses
      // before setPassword runs.
      setPassword(authenticate(site, name, oldPassword), newPassword);
    },

    plat_login({ site }, name, password, _version, channel) {
      // A partner vouches for its users, who never see a registration form.
      if (channel !== OWN_CHANNEL && name && !findAccount(site, name)) createAccount(site, name, password);
      const account = authenticate(site, name, password);
      return {
        success: true,
        account: name,
        passToken: issueToken(account),
        servers: Object.values(site.realms).map(serverBean),
        lastServer: account.lastRealm && serverBean(site.realms[account.lastRealm]),
      };
    },
  },
});
