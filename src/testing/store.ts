import { configureStore } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { ownTexts } from '#/i18n/own-texts';
import { setOwnTexts } from '#/i18n/own-wording';
import { rootReducer } from '#/state/root-reducer';
import type { RootState } from '#/state/root-state';
import { changeCurrentStore } from '#/state/store/actions';
import type { AppDispatch, AppThunk } from '#/state/thunk';
import type { StoreRecord } from '#/types/stores';
import { isRecord } from '#/utils/records';
import { texts } from '../../backend/texts';

setOwnTexts(ownTexts);

type Part<Value> = Value extends readonly (infer Item)[]
  ? Part<Item>[]
  : Value extends object
    ? { [Field in keyof Value]?: Part<Value[Field]> }
    : Value;

/** The parts of the state that a test sets. The rest is as after the first start of the app. */
export type TestState = Part<RootState>;

/** The state before any text was loaded. */
export const withoutTexts: TestState = { global: { currentLanguage: undefined, translation: {} } };

function mergeState(overrides: unknown, first: unknown): unknown {
  const isWhole = !isRecord(overrides) || !isRecord(first) || Array.isArray(overrides);
  if (isWhole || Object.keys(first).length === 0) return overrides;
  const changes = Object.entries(overrides).map(([key, value]) => [
    key,
    mergeState(value, first[key]),
  ]);
  return { ...first, ...Object.fromEntries(changes) };
}

function createState(overrides: TestState): RootState {
  const global = { currentLanguage: 'en', translation: texts, ...overrides.global };
  return mergeState(
    { ...overrides, global },
    rootReducer(undefined, { type: 'start' }),
  ) as RootState;
}

/** Creates the app's Redux store with English texts, and functions to run actions as screens do. */
export function createTestStore(state: TestState = {}, build: Partial<ApiConfig> = {}) {
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: createState(state),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const dispatch = store.dispatch as AppDispatch;
  const getConfig = () => {
    const STOREID = store.getState().store.currentStore?.storeId ?? '';
    return {
      API_SITE_ID: '10',
      PLATFORM: 'mobile',
      TOKEN: 'token',
      ...build,
      STOREID,
    } as ApiConfig;
  };
  return {
    ...store,
    dispatch,
    getConfig,
    goToStore: (storeId: string, details: Partial<StoreRecord> = {}) => {
      dispatch(changeCurrentStore({ ...details, storeId }));
    },
    run<Request, Result>(
      createAction: (request: Request, config: ApiConfig) => AppThunk<Result>,
      request: NoInfer<Request>,
      config: Partial<ApiConfig> = {},
    ): Result {
      return dispatch(createAction(request, { ...getConfig(), ...config }));
    },
  };
}

export type TestStore = ReturnType<typeof createTestStore>;
