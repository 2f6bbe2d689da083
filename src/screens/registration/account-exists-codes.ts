import { responseStatus } from '#/constants';

/** Error codes for users who already have an account. */
export const accountExistsCodes: readonly string[] = [
  responseStatus.USER_ALREADY_REGISTERED_103,
  responseStatus.PHONE_NO_ALREADY_REGISTERED_104,
  responseStatus.USER_ALREADY_REGISTERED_124,
  responseStatus.USER_ALREADY_REGISTERED_170,
  responseStatus.PHONE_NUMBER_ALREADY_REGISTERED_175,
];
