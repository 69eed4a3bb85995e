/** The status of a game server. */
export const ServerConstants = {
  SERVER_STATUS_NORMAL: 0,
  /** Under maintenance. */
  SERVER_STATUS_VINDICATE: 1,
  SERVER_STATUS_FULL: 2,
  SERVER_STATUS_BUSY: 3,
  SERVER_STATUS_INVISIBLE: 10,
} as const;

/** Why the server cuts a session. */
export const DisconnectConstants = {
  DISCONNECT_REASON_SERVER_MAINTAIN: 1,
  DISCONNECT_REASON_LOGIN_FORBIDDEN: 2,
  DISCONNECT_REASON_RE_LOGIN: 3,
  DISCONNECT_REASON_OTHER: 4,
} as const;

/** The kinds of client and of operator. */
export const GameConstants = {
  VERSION_PREFIX: '12.00.01',

  CLIENT_PLAT_ANDROID: 1,
  CLIENT_PLAT_KJAVA: 2,
  CLIENT_PLAT_IOS: 3,
  CLIENT_PLAT_WEB: 4,
  CLIENT_PLAT_MICRO: 5,
  CLIENT_PLAT_OTHER: 6,

  RUN_PLATFORM_SELF: 1,
  RUN_PLATFORM_TAIWAN: 2,
  RUN_PLATFORM_QQ: 3,
} as const;

/** Values shared with the account system. */
export const CommonConstants = {
  /** In milliseconds. */
  LOGIN_SSO_TIMEOUT: 60000,
  SEX_MALE: 0,
  SEX_FEMALE: 1,
} as const;

/** The login server has no constants of its own. */
export const PlatConstants = {} as const;

/** The `updateType` of a push: what to do with the entry that it carries. */
export const GeneralConstants = {
  ADD_CHANGE_TYPE: 1,
  UPDATE_CHANGE_TYPE: 2,
  REMOVE_CHANGE_TYPE: 3,
  /** Expired. Only PvP rooms look for it. */
  REMOVE_TIME_CHANGE_TYPE: 4,
} as const;

/** The names of the flags in a `GameEventUpdate`. */
export const GameEventConstants = {
  LEGION_APPLY: 'legionApply',
} as const;

/** The server's keys of the features. */
export const FunctionConstants = {
  Sweep: '1',
  map: '2',
  harry: '3',
  attackwild: '4',
  attackcity: '5',
  legion: '6',
  nation: '7',
  nationmission: '8',
  gratiswheel: '9',
  paywheel: '10',
} as const;
