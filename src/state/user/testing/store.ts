import {
  combineReducers,
  configureStore,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import cart from '../../cart/reducer';
import credit from '../../credit/reducer';
import { globalReducer } from '../../global/reducer';
import loads from '../../loads/reducer';
import modal from '../../modal/reducer';
import { orderReducer } from '../../order/reducer';
import overlay from '../../overlay/reducer';
import { productReducer } from '../../product/reducer';
import { productCartReducer } from '../../product-cart/reducer';
import { promotionReducer } from '../../promotion/reducer';
import rewardCart from '../../reward-cart/reducer';
import type { RootState } from '../../root-state';
import store from '../../store/reducer';
import type { AppThunk } from '../../thunk';
import user from '../reducer';

/** A state store with all that an account touches, and a way to run an action as a screen would. */
export function createAccountStore(build: Partial<ApiConfig> = {}) {
  const state = configureStore({
    reducer: combineReducers({
      cart,
      credit,
      global: globalReducer,
      loads,
      modal,
      order: orderReducer,
      overlay,
      product: productReducer,
      productCart: productCartReducer,
      promotion: promotionReducer,
      rewardCart,
      store,
      user,
    }),
    middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
  });
  const dispatch = state.dispatch as ThunkDispatch<RootState, unknown, UnknownAction>;
  return {
    state,
    dispatch,
    getState: state.getState,
    run<Request, Result>(
      createAction: (request: Request, config: ApiConfig) => AppThunk<Result>,
      request: NoInfer<Request>,
    ): Result {
      const STOREID = state.getState().store.currentStore?.storeId ?? '';
      const config = { API_SITE_ID: '10', PLATFORM: 'mobile', ...build, STOREID } as ApiConfig;
      return dispatch(createAction(request, config));
    },
  };
}
