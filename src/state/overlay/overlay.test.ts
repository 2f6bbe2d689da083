import { configureStore } from '@reduxjs/toolkit';
import { Error as errorKeys } from '#/constants';
import type { AppThunk } from '../thunk';
import { hideLoadFailure, hideOverlayAction, showOverlayAction } from './actions';
import { getAPIErrorMessage, getBaseMessage } from './error-texts';
import overlay from './reducer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function createStore() {
  const store = configureStore({ reducer: { overlay } });
  const dispatch = store.dispatch as (action: AppThunk) => void;
  const getState = () => store.getState().overlay;
  return { dispatch, getState };
}

test.each([
  [[], errorKeys.something_went_wrong],
  [[errorKeys.error_not_have_valid_delivery_date], errorKeys.error_not_have_valid_delivery_date],
  [[{ msg: 'CREDITBLOCKED' }, true], errorKeys.credit_blocked],
  [[{ msg: '999' }, true], errorKeys.something_went_wrong],
  [[new Error('Network Error'), true], errorKeys.something_went_wrong],
  [[{}, { API_URL: 'through dispatchApi' }], errorKeys.something_went_wrong],
])('%j shows %s for a while', (parameters, text) => {
  const { dispatch, getState } = createStore();
  dispatch(showOverlayAction(...parameters));
  jest.advanceTimersByTime(499);
  expect(getState().showOverlay).toBe(false);
  jest.advanceTimersByTime(1);
  expect(getState()).toEqual({ showOverlay: true, errorMsg: text });
  jest.advanceTimersByTime(4_500);
  expect(getState().showOverlay).toBe(false);
});

test('the end of the first message also ends the second one', () => {
  const { dispatch, getState } = createStore();
  dispatch(showOverlayAction('first'));
  jest.advanceTimersByTime(2_000);
  dispatch(showOverlayAction('second'));
  jest.advanceTimersByTime(500);
  expect(getState()).toEqual({ showOverlay: true, errorMsg: 'second' });
  jest.advanceTimersByTime(2_500);
  expect(getState().showOverlay).toBe(false);
});

test('a message can be hidden early', () => {
  const { dispatch, getState } = createStore();
  dispatch(showOverlayAction('text'));
  jest.advanceTimersByTime(500);
  dispatch(hideOverlayAction());
  expect(getState().showOverlay).toBe(false);
});

test.each([
  [undefined, false],
  ['text', true],
])(
  'a page that shows a failed load itself hides that message and no other: %s',
  (message, isLeft) => {
    const { dispatch, getState } = createStore();
    dispatch(showOverlayAction(message));
    jest.advanceTimersByTime(500);
    dispatch(hideLoadFailure());
    expect(getState().showOverlay).toBe(isLeft);
  },
);

test('error codes are strings, and statuses are numbers', () => {
  expect(getAPIErrorMessage(406)).toBe(errorKeys.reset_new_password_text);
  expect(getAPIErrorMessage('406')).toBe(errorKeys.something_went_wrong);
  expect(getAPIErrorMessage('127')).toBe(errorKeys.error_title_129);
  expect(getBaseMessage(404)).toBe(getBaseMessage(400));
  expect(getBaseMessage(402)).toBeUndefined();
});
