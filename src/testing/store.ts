import { configureStore, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { rootReducer } from '#/app/store';
import type { RootState } from '#/state/root-state';
import { changeCurrentStore } from '#/state/store/actions';
import type { StoreRecord } from '#/state/store/types';
import type { AppThunk } from '#/state/thunk';
import { texts } from '../../backend/texts';

/** What a test says about the state; the rest is as after the first start of the app. */
export type TestState = { readonly [Slice in keyof RootState]?: Partial<RootState[Slice]> };

function createState(parts: TestState): RootState {
  const first = rootReducer(undefined, { type: 'start' });
  const english = { currentLanguage: 'en', translation: texts };
  const told = { ...parts, global: { ...english, ...parts.global } };
  const slices = Object.entries(first).map(([name, slice]) => [
    name,
    { ...slice, ...told[name as keyof RootState] },
  ]);
  return Object.fromEntries(slices);
}

/** The app's store with English texts, and a way to run an action as a screen would. */
export function createTestStore(state: TestState = {}, build: Partial<ApiConfig> = {}) {
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: createState(state),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const dispatch = store.dispatch as ThunkDispatch<RootState, unknown, UnknownAction>;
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
    store,
    dispatch,
    getConfig,
    getState: store.getState,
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
