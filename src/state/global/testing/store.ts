import {
  combineReducers,
  configureStore,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import loads from '../../loads/reducer';
import type { RootState } from '../../root-state';
import { changeCurrentStore } from '../../store/actions';
import storeReducer from '../../store/reducer';
import type { AppThunk } from '../../thunk';
import userReducer from '../../user/reducer';
import { globalReducer } from '../reducer';

/** A state store with what the shared data needs, and a way to run an action as a screen would. */
export function createTestStore(build: Partial<ApiConfig> = {}) {
  const store = configureStore({
    reducer: combineReducers({
      global: globalReducer,
      loads,
      store: storeReducer,
      user: userReducer,
    }),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const dispatch = store.dispatch as ThunkDispatch<RootState, unknown, UnknownAction>;
  return {
    store,
    getGlobal: () => store.getState().global,
    goToStore: (storeId: string) => {
      store.dispatch(changeCurrentStore({ storeId }));
    },
    run<Request, Result>(
      createAction: (request: Request, config: ApiConfig) => AppThunk<Result>,
      request: NoInfer<Request>,
    ): Result {
      const STOREID = store.getState().store.currentStore?.storeId ?? '';
      return dispatch(createAction(request, { ...build, STOREID, TOKEN: 'token' } as ApiConfig));
    },
  };
}

/** An answer that comes when the test wants it. */
export function createAnswer<Value>() {
  let settle: { give: (value: Value) => void; fail: (error: unknown) => void };
  const promise = new Promise<Value>((resolve, reject) => {
    settle = { give: resolve, fail: reject };
  });
  return { promise, ...settle! };
}
