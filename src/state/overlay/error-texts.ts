import { Error as errorKeys, responseStatus } from '#/constants';

const errorMessages = new Map<unknown, string>([
  [responseStatus.NOT_ACCEPTABLE, errorKeys.reset_new_password_text],
  [responseStatus.ORDER_CREDIT_BLOCKED, errorKeys.credit_blocked],
  [responseStatus.ORDER_CREDIT_LIMIT_EXCEEDED, errorKeys.credit_limit_exceeded],
  [responseStatus.CUSTOMER_BLOCKED, errorKeys.customer_blocked],
  [responseStatus.ORDER_SALES_BLOCKED, errorKeys.sales_blocked],
  [responseStatus.USER_ALREADY_EXISTS, errorKeys.customer_already_registered],
  [responseStatus.PASSWORD_CANNOT_BE_CURRENT_PASSWORD, errorKeys.error_title_129],
  [responseStatus.COMMONLY_USED_PASSWORD, errorKeys.error_title_128],
  [responseStatus.PASSWORD_USED_BEFORE, errorKeys.error_title_129],
  [responseStatus.INCORRECT_CURRENT_PASSWORD, errorKeys.error_title_130],
  [responseStatus.INVALID_RECOVERY_TOKEN_IN_FORGOT_PASS_131, errorKeys.error_title_123],
  [responseStatus.RECENTLY_USED_PASSWORD, errorKeys.error_title_132],
]);

/** True when there is a specific message for the backend's error code. */
export const isKnownError = (code: unknown): boolean => errorMessages.has(code);

/** Returns the text key for a backend's error code or an HTTP status. */
export function getAPIErrorMessage(code: unknown): string {
  return errorMessages.get(code) ?? errorKeys.something_went_wrong;
}

const notFoundText =
  "Sorry. we couldn't find the property information in our database. The error is reported and we are working to resolve the issue as soon as possible.";

export const baseMessages = {
  invalidRequestDetails: notFoundText,
  unAuthorized: 'User is not authorized to get this data.',
  notFound: notFoundText,
  requestTimeout: 'Request has taken too much time to get data.',
  networkError:
    "Sorry. It's not you, something is wrong on our side. We are working to resolve the issue as soon as possible.",
  serviceUnavailable: 'Service is not available for requested data.',
  /** This text key has another form than the others. */
  credentialsNotFound: 'authentication.number_password_wrong_error',
} as const;

const messagesByStatus = new Map<number | undefined, string>([
  [responseStatus.BAD_REQUEST, baseMessages.invalidRequestDetails],
  [responseStatus.UNAUTHORIZED, baseMessages.unAuthorized],
  [responseStatus.NOT_FOUND, baseMessages.notFound],
  [responseStatus.REQUEST_TIMEOUT, baseMessages.requestTimeout],
  [responseStatus.INTERNAL_SERVER_ERROR, baseMessages.networkError],
  [responseStatus.SERVICE_UNAVAILABLE, baseMessages.serviceUnavailable],
  [responseStatus.CREDENTIAL_NOTFOUND, baseMessages.credentialsNotFound],
]);

/** Returns the general message for the HTTP status of a failed request. */
export function getBaseMessage(status: number | undefined): string | undefined {
  return messagesByStatus.get(status);
}
