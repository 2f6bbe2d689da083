import { createAction } from '@reduxjs/toolkit';
import { responseStatus } from '#/constants';
import type { AppThunk } from '../thunk';
import { getAPIErrorMessage } from './error-texts';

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
  const text = chooseText(message, Boolean(isApiError));
  return (dispatch) => {
    setTimeout(() => dispatch(showOverlay(text)), showDelay);
    setTimeout(() => dispatch(hideOverlay()), hideDelay);
  };
}

export function hideOverlayAction(): AppThunk {
  return (dispatch) => {
    dispatch(hideOverlay());
  };
}
