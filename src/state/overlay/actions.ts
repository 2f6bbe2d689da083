import { createAction } from '@reduxjs/toolkit';
import type { LoadFailure } from '#/api/request-safely';
import { responseStatus } from '#/constants';
import { shouldShowOverlayAction } from '#/utils/api-responses';
import type { AppThunk } from '../thunk';
import { getAPIErrorMessage } from './error-texts';
import { isToldByPage } from './page-failures';

export const showOverlay = createAction<string>('overlay/showOverlay');
export const hideOverlay = createAction('overlay/hideOverlay');

const showDelay = 500;
const hideDelay = 5_000;

function chooseText(message: unknown, isApiError: boolean): string {
  if (typeof message === 'string' && message && !isApiError) return message;
  const body = message as { msg?: string } | null | undefined;
  return getAPIErrorMessage(body?.msg || responseStatus.BAD_REQUEST);
}

/**
 * Tells the user about a failure for a few seconds. The message is a text key, or the body of an error
 * when the second argument is set, as it is for whoever comes through `dispatchApi`.
 */
export function showOverlayAction(message?: unknown, isApiError: unknown = false): AppThunk {
  return tell(chooseText(message, Boolean(isApiError)));
}

const tell =
  (text: string, isTold = () => false): AppThunk =>
  (dispatch) => {
    setTimeout(() => {
      if (!isTold()) dispatch(showOverlay(text));
    }, showDelay);
    setTimeout(() => dispatch(hideOverlay()), hideDelay);
  };

const loadFailureText = getAPIErrorMessage(responseStatus.BAD_REQUEST);

/** Tells the user about a failed load, unless the sign-in guard sees to it, or the page says so. */
export const showLoadFailure =
  ({ status, errorCode }: LoadFailure): AppThunk =>
  (dispatch) => {
    const isGuarded = status === responseStatus.UNAUTHORIZED || !shouldShowOverlayAction(errorCode);
    if (!isGuarded) dispatch(tell(loadFailureText, isToldByPage));
  };

/** Takes away what is told about a failed load, for a page that says the same. */
export const hideLoadFailure = (): AppThunk => (dispatch, getState) => {
  if (getState().overlay.errorMsg === loadFailureText) dispatch(hideOverlay());
};

export function hideOverlayAction(): AppThunk {
  return (dispatch) => {
    dispatch(hideOverlay());
  };
}
