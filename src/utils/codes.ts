/** Reasons for a warning in a game or quiz. */
export const GAME_WARNING_TYPE = {
  QUIT: 'quit',
  WRONG_ANSWER: 'wrongAnswer',
  NOT_WIN: 'notWin',
  QUOTA_OVER: 'quotaOver',
} as const;

/** Suffixes for the text key of invalid-format messages, by field. */
export const INVALID_FORMAT_FIELD = {
  CR_NUMBER: '_cr_number',
  CUSTOMER_ID: '_customer_id',
} as const;

/** The topics that a store gets messages about while the channel is on. */
export const EmailSettings = ['orders', 'promotions', 'rewards', 'targets'];
export const SMSSettings = ['orders', 'promotions', 'rewards', 'targets'];
