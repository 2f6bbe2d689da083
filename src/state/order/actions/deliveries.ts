import type { Answer } from '#/api/answers';
import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import {
  type DeliveryAnswer,
  OrderDeliveryDataApi,
  OrderDeliveryDatesApi,
  OrderDeliveryEstimateApi,
  OrderDeliveryValidationDataApi,
} from '#/api/endpoints/deliveries';
import { readFailure } from '#/api/failures';
import { Error as ErrorKeys, responseStatus } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import { getSwitches } from '#/domain/pricing/site-switches';
import type { RecordId } from '#/domain/pricing/types';
import { shouldShowOverlayAction } from '#/utils/api-responses';
import { getEligibleDeliveryDate, getEligibleDeliveryDateV2 } from '#/utils/dates/deliveries';
import { forgetLoadedStore, isCurrentStore } from '../../current-store';
import { showOverlayAction } from '../../overlay/actions';
import { getRouteTypeId } from '../../product-cart/category-carts';
import type { RootState } from '../../root-state';
import type { AppThunk } from '../../thunk';
import {
  deliveryEstimateError,
  deliveryEstimateSuccess,
  setAvailableDates,
  setDeliveryMetadata,
  setDeliveryOrderCriteriaMet,
} from '../actions';
import type { DeliveryData, DeliveryDateRecord, MinimumOrderRecord } from '../types';

/** Which delivery service answers. Without either it is the main API; the first one wins. */
interface ServiceChoice {
  isBFFDeliveryEstimateEnabled?: boolean;
  isBFFDeliveryEstimateV2Enabled?: boolean;
}

function getCartRoute({ productCart }: RootState): RecordId | undefined {
  return getRouteTypeId(productCart.productsData);
}

/** The minimum of the cart's category. The list stays beside it, since the cart may change. */
function extractMoaData(
  moa: MinimumOrderRecord[] = [],
  routeTypeId: RecordId | undefined,
): MinimumOrderRecord {
  const ofCart = moa.find((entry) => isSameId(String(entry.routeTypeId), routeTypeId));
  return { ...ofCart, moa };
}

function extractDeliveryData(
  answer: Answer<DeliveryAnswer>,
  { isBFFDeliveryEstimateEnabled, isBFFDeliveryEstimateV2Enabled }: ServiceChoice,
  routeTypeId: RecordId | undefined,
): DeliveryData | undefined {
  if (answer.status !== responseStatus.OK) return undefined;
  const { data } = answer;
  const { deliveryDate, external, internal, moa } = data;
  if (!internal?.deliveryDate && !external?.deliveryDate && !deliveryDate && !moa) return undefined;
  const whole = { deliveryDate: { ...data } };
  if (!isBFFDeliveryEstimateEnabled && !isBFFDeliveryEstimateV2Enabled) {
    return { ...whole, ...(moa && { moa: { ...moa } }) };
  }
  const dates = deliveryDate?.deliveryDates;
  const deliveryDates = isBFFDeliveryEstimateEnabled
    ? dates
    : dates?.filter((date) => isSameId(date.routeTypeId, routeTypeId));
  return {
    ...whole,
    ...(deliveryDates && { deliveryDates, deliveryDateExpiration: Date.now() }),
    ...(moa && { moa: extractMoaData(moa.moa, routeTypeId) }),
  };
}

interface EstimateRequest {
  params: { storeId: string; routeTypeId?: RecordId };
  isBFFDeliveryEstimateV1Enabled?: boolean;
  isBFFDeliveryEstimateV2Enabled?: boolean;
  /** The categories of the catalogue are made of the answer. */
  usedToSetCategories?: boolean;
}

type EstimateResult =
  DeliveryAnswer | DeliveryDateRecord[] | typeof responseStatus.UNAUTHORIZED | null | undefined;

/** When the store's next order can come. A 401 is given back: the caller signs in again. */
export const getDeliveryEstimateDateAction =
  (request: EstimateRequest, config: ApiConfig): AppThunk<Promise<EstimateResult>> =>
  async (dispatch, getState) => {
    if (!config.STOREID) return null;
    const { isBFFDeliveryEstimateV1Enabled, isBFFDeliveryEstimateV2Enabled, params } = request;
    try {
      const answer = await OrderDeliveryEstimateApi.getDeliveryEstimate(
        config,
        params,
        isBFFDeliveryEstimateV1Enabled,
        isBFFDeliveryEstimateV2Enabled,
      );
      if (!isCurrentStore(getState(), config.STOREID)) return;
      const data = extractDeliveryData(
        answer,
        {
          isBFFDeliveryEstimateEnabled: isBFFDeliveryEstimateV1Enabled,
          isBFFDeliveryEstimateV2Enabled,
        },
        getCartRoute(getState()),
      );
      if (data && answer.status === responseStatus.OK) {
        dispatch(deliveryEstimateSuccess(data));
        const { deliveryDate } = answer.data;
        return request.usedToSetCategories ? answer.data : deliveryDate?.deliveryDates;
      }
      if (answer.status === responseStatus.UNAUTHORIZED) return answer.status;
      const message = answer.status === responseStatus.OK ? undefined : answer.data?.message;
      dispatch(deliveryEstimateError(message));
    } catch (error) {
      dispatch(deliveryEstimateError(readFailure(error).message));
      dispatch(showOverlayAction());
    }
  };

function prepareDeliveryEstimateParams(
  state: RootState,
  storeId: string,
  isRequired: boolean,
  { isBFFDeliveryEstimateEnabled, isBFFDeliveryEstimateV2Enabled }: ServiceChoice,
) {
  const byRoute = isBFFDeliveryEstimateV2Enabled || (isRequired && !isBFFDeliveryEstimateEnabled);
  return { storeId, ...(byRoute && { routeTypeId: getCartRoute(state) }) };
}

/** The delivery that an order placed now would get, and whether one is placed for it already. */
export const getDeliveryMetaDataAction =
  (services: ServiceChoice, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { API_SITE_ID: siteId, STOREID: storeId } = config;
    const { isNotRequiredDeliveryDate, skipDeliveryDateResponseValidation } = getSwitches(siteId);
    const { isBFFDeliveryEstimateEnabled: isV1, isBFFDeliveryEstimateV2Enabled: isV2 } = services;
    const isRequired = !isNotRequiredDeliveryDate;
    const routeTypeId = getCartRoute(getState());
    try {
      if (!isRequired) {
        dispatch(setDeliveryMetadata({ estimatedDeliveryDateData: null }));
        return;
      }
      const params = prepareDeliveryEstimateParams(getState(), storeId, isRequired, services);
      const answer = await OrderDeliveryEstimateApi.getDeliveryEstimate(config, params, isV1, isV2);
      const data = extractDeliveryData(answer, services, routeTypeId);
      const choose = isV2 ? getEligibleDeliveryDateV2 : getEligibleDeliveryDate;
      const date = isV1 || isV2 ? choose(data?.deliveryDates, siteId) : null;
      const validation =
        date?.deliveryDate &&
        (await OrderDeliveryValidationDataApi.validateDeliveryData(config, {
          deliveryDate: date.deliveryDate,
          routeTypeId,
        }));
      if (!isCurrentStore(getState(), storeId)) return;

      const hasOrderPlaced =
        validation && validation.status === responseStatus.OK
          ? validation.data.hasOrder
          : undefined;
      const eligibleDate = date && { internal: { ...date, hasOrderPlaced } };
      dispatch(setDeliveryMetadata({ estimatedDeliveryDateData: data ?? null, eligibleDate }));
      if (!data && !skipDeliveryDateResponseValidation) dispatch(showOverlayAction());
      else if (!date && (isV1 || isV2)) {
        dispatch(showOverlayAction(ErrorKeys.error_not_have_valid_delivery_date));
      }
    } catch {
      dispatch(showOverlayAction());
    }
  };

/** Whether the coming delivery has its minimum already. Null when that is not known. */
function loadCriteria<Data>(
  storeId: string,
  load: () => Promise<Answer<Data>>,
  read: (data: Data) => unknown,
): AppThunk<Promise<boolean | null>> {
  return async (dispatch, getState) => {
    const guard = CONSTANTS.deliveryOrderCriteriaMet;
    const fail = (errorCode: string | undefined) => {
      forgetLoadedStore(guard, storeId);
      if (shouldShowOverlayAction(errorCode)) dispatch(showOverlayAction());
      return null;
    };
    try {
      const answer = await load();
      if (!isCurrentStore(getState(), storeId)) return null;
      if (answer.status !== responseStatus.OK) return fail(answer.data?.errorCode);
      const criteriaMet = read(answer.data);
      if (typeof criteriaMet !== 'boolean') return fail(undefined);
      CacheService.setCache(guard, storeId);
      dispatch(setDeliveryOrderCriteriaMet({ criteriaMet }));
      return criteriaMet;
    } catch (error) {
      return fail(readFailure(error).errorCode);
    }
  };
}

export const getDeliveryDataAction = ({ storeId }: { storeId: string }, config: ApiConfig) =>
  loadCriteria(
    storeId,
    () => OrderDeliveryDataApi.getDeliveryData(config, storeId),
    ({ deliveryData }) => deliveryData?.[0]?.moa?.orderCriteria?.criteriaMet,
  );

export const getDeliveryBFFDataAction = ({ storeId }: { storeId: string }, config: ApiConfig) =>
  loadCriteria(
    storeId,
    () => OrderDeliveryEstimateApi.getDeliveryBFFData(config, storeId),
    ({ moa }) => moa?.moa?.[0]?.criteriaMet,
  );

export const getDeliveryDatesAction =
  ({ storeId }: { storeId: string }, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const answer = await OrderDeliveryDatesApi.getDeliveryDates(config, { storeId }).catch(
      () => null,
    );
    if (!isCurrentStore(getState(), storeId)) return null;
    if (answer?.status !== responseStatus.OK || !answer.data) {
      dispatch(showOverlayAction());
      return null;
    }
    dispatch(setAvailableDates(answer.data));
    return answer.data;
  };
