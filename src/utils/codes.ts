/** Why a game or quiz warns. */
export const GAME_WARNING_TYPE = {
  QUIT: 'quit',
  WRONG_ANSWER: 'wrongAnswer',
  NOT_WIN: 'notWin',
  QUOTA_OVER: 'quotaOver',
} as const;

/** Endings of the text key that names the field in an invalid-format message. */
export const INVALID_FORMAT_FIELD = {
  CR_NUMBER: '_cr_number',
  CUSTOMER_ID: '_customer_id',
} as const;

/** What a store is told about while the channel is on. */
export const EmailSettings = ['orders', 'promotions', 'rewards', 'targets'];
export const SMSSettings = ['orders', 'promotions', 'rewards', 'targets'];
