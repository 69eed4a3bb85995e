import { bool, type Infer, int, list, long, record, reply, string } from '../wire';

export const ServerBean = record('ServerBean', {
  id: int,
  ip: string,
  name: string,
  port: int,
  /** One of `ServerConstants`. */
  status: int,
  recommend: bool,
  /** The address for secure sockets, where `ip` and `port` do not count. */
  webip: string,
});
export type ServerBean = Infer<typeof ServerBean>;

/** Answers sign-ins and registrations alike. */
export const SignInResponse = reply('SignInResponse', {
  accessToken: string,
  account: string,
  /** Why a registration was refused, when `success` is false. */
  failDesc: string,
  lastServer: ServerBean,
  nickname: string,
  /** Admits the player to the game server. A quick registration sends the password here that it made up for him. */
  passToken: string,
  resIp: string,
  resPort: int,
  success: bool,
  test: bool,
  imeiExist: bool,
  newApkUrl: string,
  updateVersion: bool,
  offIosPay: bool,
  servers: list(ServerBean),
});
export type SignInResponse = Infer<typeof SignInResponse>;

export const VersionResponse = reply('VersionResponse', {
  changeLog: string,
  downloadUrl: string,
  serverVersion: string,
  /** No entry without an update. */
  strongUpdate: bool,
  updateAdvice: bool,
});
export type VersionResponse = Infer<typeof VersionResponse>;

/** One page of the notice board. */
export const LoginActivityPageBean = record('LoginActivityPageBean', {
  /** Bracket markup. */
  content: string,
  id: int,
  sort: int,
  title: string,
  url: string,
});
export type LoginActivityPageBean = Infer<typeof LoginActivityPageBean>;

/** The pages may come in any order. */
export const LoginActivityResponse = reply('LoginActivityResponse', { activityPages: list(LoginActivityPageBean) });
export type LoginActivityResponse = Infer<typeof LoginActivityResponse>;

export const ServerTimeResponse = reply('ServerTimeResponse', { serverTime: long });
export type ServerTimeResponse = Infer<typeof ServerTimeResponse>;

/** The last word before the server hangs up. */
export const DisconnectEvent = record('DisconnectEvent', {
  /** One of `DisconnectConstants`. */
  reason: int,
});
export type DisconnectEvent = Infer<typeof DisconnectEvent>;

export const ConnectLostEvent = record('ConnectLostEvent', { code: int });
export type ConnectLostEvent = Infer<typeof ConnectLostEvent>;

export const ServerInfoEvent = record('ServerInfoEvent', { currentTime: long, serverName: string });
export type ServerInfoEvent = Infer<typeof ServerInfoEvent>;

export const StatusUpdate = record('StatusUpdate', { accountId: string, stautsid: int, userName: string });
export type StatusUpdate = Infer<typeof StatusUpdate>;
