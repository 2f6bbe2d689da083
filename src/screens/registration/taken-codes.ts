import { responseStatus } from '#/constants';

/** Codes that tell that somebody has an account already. */
export const takenCodes: readonly string[] = [
  responseStatus.USER_ALREADY_REGISTERED_103,
  responseStatus.PHONE_NO_ALREADY_REGISTERED_104,
  responseStatus.USER_ALREADY_REGISTERED_124,
  responseStatus.USER_ALREADY_REGISTERED_170,
  responseStatus.PHONE_NUMBER_ALREADY_REGISTERED_175,
];
