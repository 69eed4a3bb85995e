import { bool, type Infer, int, list, long, record, reply, string } from '../wire';

export const ServerBean = record('ServerBean', {
  id: int,
  ip: string,
  name: string,
  port: int,
  /** One of `ServerConstants`. */
  status: int,
  recommend: bool,
  /** Stands in for `ip` and `port` on secure sockets. */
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

/** The answer to the version check. */
export const VersionResponse = reply('VersionResponse', {
  changeLog: string,
  downloadUrl: string,
  serverVersion: string,
  /** This client must update before it may enter. */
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

/** The server's clock. */
export const ServerTimeResponse = reply('ServerTimeResponse', { serverTime: long });
export type ServerTimeResponse = Infer<typeof ServerTimeResponse>;

/** The last word before the server hangs up. */
export const DisconnectEvent = record('DisconnectEvent', {
  /** One of `DisconnectConstants`. */
  reason: int,
});
export type DisconnectEvent = Infer<typeof DisconnectEvent>;

/** The server reports a lost connection. */
export const ConnectLostEvent = record('ConnectLostEvent', { code: int });
export type ConnectLostEvent = Infer<typeof ConnectLostEvent>;

/** The server's name and time. */
export const ServerInfoEvent = record('ServerInfoEvent', { currentTime: long, serverName: string });
export type ServerInfoEvent = Infer<typeof ServerInfoEvent>;

/** The status of an account changed. */
export const StatusUpdate = record('StatusUpdate', { accountId: string, stautsid: int, userName: string });
export type StatusUpdate = Infer<typeof StatusUpdate>;
