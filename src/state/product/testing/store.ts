import {
  combineReducers,
  configureStore,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { permissions } from '#/constants';
import { digitalOrderReducer } from '../../digital-order/reducer';
import { globalReducer } from '../../global/reducer';
import loads from '../../loads/reducer';
import { orderReducer } from '../../order/reducer';
import overlayReducer from '../../overlay/reducer';
import { productCartReducer } from '../../product-cart/reducer';
import { productCategoriesReducer } from '../../product-categories/reducer';
import { promotionReducer } from '../../promotion/reducer';
import type { RootState } from '../../root-state';
import { searchReducer } from '../../search/reducer';
import { changeCurrentStore } from '../../store/actions';
import storeReducer from '../../store/reducer';
import type { AppThunk } from '../../thunk';
import { productReducer } from '../reducer';

/** A state store with all that a catalogue fills, and a way to run an action as a screen would. */
export function createCatalogueStore(permission: string = permissions.CEDO) {
  const store = configureStore({
    reducer: combineReducers({
      digitalOrder: digitalOrderReducer,
      global: globalReducer,
      loads,
      order: orderReducer,
      overlay: overlayReducer,
      product: productReducer,
      productCart: productCartReducer,
      productCategories: productCategoriesReducer,
      promotion: promotionReducer,
      search: searchReducer,
      store: storeReducer,
    }),
    middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
  });
  const dispatch = store.dispatch as ThunkDispatch<RootState, unknown, UnknownAction>;
  const goTo = (storeId: string) => {
    store.dispatch(changeCurrentStore({ storeId, permissions: permission }));
  };
  goTo('A');
  return {
    store,
    dispatch,
    goTo,
    getState: store.getState,
    run<Request, Result>(
      createAction: (request: Request, config: ApiConfig) => AppThunk<Result>,
      request: NoInfer<Request>,
      config: Partial<ApiConfig> = {},
    ): Result {
      const STOREID = store.getState().store.currentStore?.storeId ?? '';
      return dispatch(
        createAction(request, { STOREID, API_SITE_ID: '10', ...config } as ApiConfig),
      );
    },
  };
}
