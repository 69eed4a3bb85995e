import { CommonResponse, LoginActivityResponse, SignInResponse, VersionResponse } from '../records';
import { int, string } from '../wire';
import { ask } from './ask';

/** The requests of the login server. */
export const loginRequests = {
  plat_testConnect: ask(202, CommonResponse),
  plat_version: ask(229, VersionResponse).with<[version: string, channel: number]>(string, int),
  plat_login: ask(196, SignInResponse).with<
    [account: string, password: string, version: string, channel: number, deviceType: number]
  >(string, string, string, int, int),
  /** `text` is empty in every call. */
  plat_register: ask(195, SignInResponse).with<
    [account: string, password: string, text: string, version: string, channel: number, deviceType: number]
  >(string, string, string, string, int, int),
  /** The server makes up the account and its password. */
  plat_quickRegister: ask(237, SignInResponse).with<[version: string, channel: number, deviceType: number]>(
    string,
    int,
    int,
  ),
  plat_changePassword: ask(236, CommonResponse).with<[account: string, oldPassword: string, newPassword: string]>(
    string,
    string,
    string,
  ),
  /** The notices shown before sign-in. */
  plat_getActivityPages: ask(390, LoginActivityResponse),
  plat_loginWithIdentity: ask(280, SignInResponse).with<
    [account: string, password: string, version: string, channel: number, deviceType: number, identity: string]
  >(string, string, string, int, int, string),
  plat_registerWithMobile: ask(238, SignInResponse).with<
    [
      account: string,
      password: string,
      text: string,
      version: string,
      channel: number,
      deviceType: number,
      mobile: string,
    ]
  >(string, string, string, string, int, int, string),
  plat_twRegister: ask(282, SignInResponse).with<
    [
      account: string,
      password: string,
      text: string,
      version: string,
      channel: number,
      deviceType: number,
      text1: string,
      text2: string,
      text3: string,
    ]
  >(string, string, string, string, int, int, string, string, string),
  plat_saveUserDeviceRegsiterId: ask(333, CommonResponse).with<[account: string, registerId: string]>(string, string),
};
