import { Error as ErrorKeys, responseStatus } from '#/constants';

export interface FailedResponse {
  status: number;
  data?: { errorCode?: string | number; msg?: string } | null;
  request?: { responseURL?: string; url?: string } | null;
  /** The refused token had just been renewed: another one would change nothing. */
  isTokenNew?: boolean;
}

/**
 * The session logic puts its handlers here, and the request clients call them: they lie below it and
 * cannot import it.
 */
export const setApiResponseRef: {
  authenticationCheck?: (response: FailedResponse) => unknown;
  /**
   * Called when a request goes out. Returns a function that gets a new token, if the request's user
   * is still there.
   */
  prepareRenewal?: (usedToken: string) => () => Promise<string | undefined>;
} = {};

/** Codes of refusals that the sign-in guard deals with by itself. */
const guardedCodes: readonly string[] = [
  responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117,
  responseStatus.ACCESS_TOKEN_EXPIRED_CODE_118,
  responseStatus.JWT_TOKEN_NOT_VALID_119,
  responseStatus.TERM_AND_CONDITIONS_UPDATE_133,
];

export function shouldShowOverlayAction(errorCode?: string | number | null): boolean {
  return !guardedCodes.includes(String(errorCode));
}

const errorKeys: Readonly<Record<string, string | undefined>> = ErrorKeys;

/** Text keys for the pop-up about a refused request; a code without texts of its own gets general ones. */
export async function getAPIErrorMessages(
  errorCode?: string | number | null,
): Promise<{ errorTitle: string; errorDescription: string }> {
  return {
    errorTitle: errorKeys[`error_title_${errorCode}`] ?? ErrorKeys.error_title_general,
    errorDescription:
      errorKeys[`error_description_${errorCode}`] ?? ErrorKeys.error_description_general,
  };
}
