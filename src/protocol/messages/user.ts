import {
  CommonResponse,
  GuideResponse,
  LoginInfoResponse,
  PlayerInfoResponse,
  PlayerNameResponse,
  ServerTimeResponse,
  VersionResponse,
  VipInfoResponse,
} from '../records';
import { bool, int, string } from '../wire';
import { ask } from './ask';

/** The session, the lord and his settings. */
export const userRequests = {
  /** Head icons count from 1. */
  user_changeIcon: ask(448, CommonResponse).with<[icon: number]>(int),
  user_changePlayerName: ask(285, CommonResponse).with<[playerName: string]>(string),
  user_checkPlayerName: ask(120, PlayerNameResponse).with<[playerName: string]>(string),
  user_createPlayer: ask(119, LoginInfoResponse).with<
    [playerName: string, icon: number, nationId: number, flag: boolean]
  >(string, int, int, bool),
  /** The tutorial chapter that the server has saved. */
  user_getGuideNum: ask(383, GuideResponse),
  user_getPlayerInfo: ask(210, PlayerInfoResponse).with<[playerName: string]>(string),
  /** `flag` is false in every call. */
  user_getRandomPlayerName: ask(121, PlayerNameResponse).with<[flag: boolean]>(bool),
  user_login: ask(92, LoginInfoResponse).with<
    [account: string, playerName: string, passToken: string, deviceType: number]
  >(string, string, string, int),
  user_newCreatePlayer: ask(286, LoginInfoResponse).with<
    [playerName: string, icon: number, nationId: number, flag: boolean, serverId: number]
  >(string, int, int, bool, int),
  /** Enters the game. The reply is the snapshot from which every manager takes its state. */
  user_newLogin: ask(287, LoginInfoResponse).with<
    [account: string, playerName: string, passToken: string, deviceType: number, serverId: number]
  >(string, string, string, int, int),
  user_savePlayerDeviceResigterId: ask(330, CommonResponse).with<[registerId: string, device: string]>(string, string),
  user_savePlayerDeviceType: ask(331, CommonResponse).with<[deviceType: string]>(string),
  user_serverTime: ask(257, ServerTimeResponse),
  /** Beside the chapter, the server remembers single numbers, such as 666 for a won tutorial siege. */
  user_setGuideNoStr: ask(424, GuideResponse).with<[guideNo: number]>(int),
  user_setGuideNum: ask(384, GuideResponse).with<[chapter: number]>(int),
  user_testConnect: ask(200, CommonResponse),
  user_version: ask(114, VersionResponse).with<[version: string]>(string),
  user_vipInfo: ask(265, VipInfoResponse),

  config_backgroundMusic: ask(134, CommonResponse).with<[on: boolean]>(bool),
  config_battleEffect: ask(135, CommonResponse).with<[on: boolean]>(bool),
  config_operateSound: ask(136, CommonResponse).with<[on: boolean]>(bool),
  config_volume: ask(137, CommonResponse).with<[volume: number]>(int),

  view_getPlayerView: ask(289, CommonResponse).with<[view: string]>(string),
};
