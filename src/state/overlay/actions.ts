import { createAction } from '@reduxjs/toolkit';
import type { LoadFailure } from '#/api/request-safely';
import { responseStatus } from '#/constants';
import { shouldShowOverlayAction } from '#/utils/api-responses';
import type { AppThunk } from '../thunk';
import { getAPIErrorMessage } from './error-texts';
import { isShownByPage } from './page-failures';

export const showOverlay = createAction<string>('overlay/showOverlay');
export const hideOverlay = createAction('overlay/hideOverlay');
/** Also removes the toast, which `hideOverlay` leaves to the user. */
export const withdrawOverlay = createAction('overlay/withdrawOverlay');

const showDelay = 500;
const hideDelay = 5_000;

function chooseText(message: unknown, isApiError: boolean): string {
  if (typeof message === 'string' && message && !isApiError) return message;
  const body = message as { msg?: string } | null | undefined;
  return getAPIErrorMessage(body?.msg || responseStatus.BAD_REQUEST);
}

/**
 * Shows an error message for a few seconds. `message` is a text key, or the body of an error
 * response if `isApiError` is true. `dispatchApi` passes its configuration as the second parameter,
 * which counts as true.
 */
export function showOverlayAction(message?: unknown, isApiError: unknown = false): AppThunk {
  return showMessage(chooseText(message, Boolean(isApiError)));
}

const showMessage =
  (text: string, showsError = () => false): AppThunk =>
  (dispatch) => {
    setTimeout(() => {
      if (!showsError()) dispatch(showOverlay(text));
    }, showDelay);
    setTimeout(() => dispatch(hideOverlay()), hideDelay);
  };

const loadFailureText = getAPIErrorMessage(responseStatus.BAD_REQUEST);

/**
 * Shows an error message for a failed load, unless the session guard handles it or the page shows
 * it.
 */
export const showLoadFailure =
  ({ status, errorCode }: LoadFailure): AppThunk =>
  (dispatch) => {
    const isGuarded = status === responseStatus.UNAUTHORIZED || !shouldShowOverlayAction(errorCode);
    if (!isGuarded) dispatch(showMessage(loadFailureText, isShownByPage));
  };

/** Hides the message about a failed load, for a page that shows the error itself. */
export const hideLoadFailure = (): AppThunk => (dispatch, getState) => {
  if (getState().overlay.errorMsg === loadFailureText) dispatch(withdrawOverlay());
};

export function hideOverlayAction(): AppThunk {
  return (dispatch) => {
    dispatch(hideOverlay());
  };
}
