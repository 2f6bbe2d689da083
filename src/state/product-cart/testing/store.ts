import {
  combineReducers,
  configureStore,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { PromoConditionType, PromotionType } from '#/constants';
import type { CatalogueProductRecord, PromotionRuleRecord, RecordId } from '#/domain/pricing/types';
import evaluateCartReducer from '../../evaluate-cart/reducer';
import { globalReducer } from '../../global/reducer';
import loads from '../../loads/reducer';
import { orderReducer } from '../../order/reducer';
import overlayReducer from '../../overlay/reducer';
import { productReducer } from '../../product/reducer';
import { promotionReducer } from '../../promotion/reducer';
import type { RootState } from '../../root-state';
import { changeCurrentStore } from '../../store/actions';
import storeReducer from '../../store/reducer';
import type { StoreRecord } from '../../store/types';
import type { AppThunk } from '../../thunk';
import userReducer from '../../user/reducer';
import { productsFormattedSuccess } from '../actions';
import { changeCart } from '../changes';
import { productCartReducer } from '../reducer';
import type { FormattedProductsRequest } from '../types';

const reducer = combineReducers({
  global: globalReducer,
  loads,
  store: storeReducer,
  user: userReducer,
  product: productReducer,
  promotion: promotionReducer,
  order: orderReducer,
  overlay: overlayReducer,
  productCart: productCartReducer,
  evaluateCart: evaluateCartReducer,
});

/** A state store with what carts and orders need, and a way to run an action as a screen would. */
export function createCartStore(build: Partial<ApiConfig> = {}) {
  const store = configureStore({
    reducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const dispatch = store.dispatch as ThunkDispatch<RootState, unknown, UnknownAction>;
  const getConfig = () => {
    const STOREID = store.getState().store.currentStore?.storeId ?? '';
    return { API_SITE_ID: '10', ...build, STOREID, TOKEN: 'token' } as ApiConfig;
  };
  return {
    dispatch,
    getConfig,
    getState: store.getState,
    getCart: () => store.getState().productCart,
    goToStore: (storeId: string, details: Partial<StoreRecord> = {}) => {
      store.dispatch(changeCurrentStore({ ...details, storeId }));
    },
    loadCatalogue: (
      products: CatalogueProductRecord[],
      request: Partial<FormattedProductsRequest> = {},
    ) =>
      dispatch(changeCart(productsFormattedSuccess, { isProductBff: true, products, ...request })),
    run<Request, Result>(
      createAction: (request: Request, config: ApiConfig) => AppThunk<Result>,
      request: NoInfer<Request>,
    ): Result {
      return dispatch(createAction(request, getConfig()));
    },
  };
}

export function createProduct(
  id: RecordId,
  price: number,
  fields: Partial<CatalogueProductRecord> = {},
): CatalogueProductRecord {
  return { id, externalId: `x-${id}`, listPriceValue: price, categoryType: 'SNACKS', ...fields };
}

const { Product } = PromoConditionType;

/** One of `gift` for every `threshold` units of the product. */
export function withGift(
  product: CatalogueProductRecord,
  gift: CatalogueProductRecord,
  threshold: number,
): CatalogueProductRecord {
  const promo = {
    type: PromotionType.BUYXGETY,
    fields: [{ buy_qty: threshold }, { reward_qty: 1 }],
  };
  const buyXGetY = {
    promo,
    promoCondition: [{ type: Product, products: [product.id] }],
    promoId: `gift-${product.id}`,
    freeProduct: gift,
  };
  return { ...product, discount: { promotion: { buyXGetY } } };
}

/** The rule that gives one of the gifts, at choice, for every `threshold` units of the products. */
export function createPickRule(products: RecordId[], threshold: number): PromotionRuleRecord {
  const type = PromotionType.BuyXGetYFromList;
  const fields = [{ buy_qty: threshold }, { reward_qty: 1 }];
  return { id: 'pick', actions: [{ type, fields }], conditions: [{ type: Product, products }] };
}
