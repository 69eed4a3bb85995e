/** The chat channels. */
export const ChatConstant = {
  CHAT_WORLD: 1,
  CHAT_NATION: 2,
  CHAT_LEGION: 3,
  CHAT_PRIVATE: 4,
  CHAT_CITY: 5,
  CHAT_TECH_AND_PUPIL: 6,
  CHAT_BROTHERS: 7,
  CHAT_SYSTEM: 8,

  CHAT_WORD_NUM_LIMIT: 100,
} as const;

/** The types, senders and limits of mail. */
export const MailConstants = {
  TYPE_ALL: 0,
  TYPE_SYSTEM: 1,
  TYPE_BATTLE: 2,
  TYPE_PLAYER: 3,
  TYPE_GM: 4,
  TYPE_CITY: 5,
  TYPE_TEX: 6,
  TYPE_VISIT: 7,
  TYPE_LEGION_TEX: 8,

  SENDER_TYPE_PLAYER: 1,
  SENDER_TYPE_SYSTEM: 2,
  TYPE_LOOTRE_SOURCE_FIELD: 1,
  HAS_READ: 1,

  PAGE_SIZE: 999,
  SAVE_DAY: 10,
  MAIL_COUNT_LIMINT: 30,
  TITLE_LENGTH_LIMIT: 20,
  TITLE_LENGTH_LIMIT_VN: 40,
  CONTENT_LENGTH_LIMIT: 100,
  CONTENT_LENGTH_LIMIT_VN: 400,
} as const;

/** The kinds of ranking that can be asked for. */
export const RankConstants = {
  PLAYER_RANK_TYPE_LV: 1,
  HERO_RANK_TYPE_LE: 1,
  NATION_RANK_TYPE_MEMBER: 1,
  NATION_LEGION_TYPE: 1,
  WORLD_LEGION_TYPE: 2,
  MAX_RANK_COUNT: 500,
} as const;
