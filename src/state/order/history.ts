import type { ApiConfig } from '#/api/api-config';
import { AllOrdersAPI, type OrderList } from '#/api/endpoints/orders';
import { asList, withFullResponse } from '#/api/request-safely';
import type { SuccessResponse } from '#/api/response';
import { OrderType, RewardsType } from '#/constants';
import { GetSortedProductsWithOutStock } from '#/domain/pricing/product-sorting';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import type { LocalisedText } from '../global/types';
import { loadForStore } from '../load-for-store';
import { rewardOrderProducts } from '../product-cart/actions';
import { changeCart } from '../product-cart/changes';
import type { AppThunk } from '../thunk';
import {
  orderDetailsSuccess,
  orderError,
  orderSuccess,
  orderUpdateSuccess,
  rewardHistorySuccess,
  setEntireOrderCount,
} from './actions';
import { UpdateDeliveryPrice } from './delivery-price';
import type { OrderHistoryRecord, RewardHistoryItem } from './types';

type RouteTypeNames = Readonly<Record<RecordId, LocalisedText | string | undefined>>;

interface OrderHistoryRequest {
  /** Whether to read the order management of the backend-for-frontend. */
  isBFF?: boolean;
  /** Whether claimed rewards are wanted as products for the cart. */
  freeGoodRewardFlag?: boolean;
  /** The orders are for a detail view. */
  storeInOrderDetails?: boolean;
  routeTypeNameMap?: RouteTypeNames;
  orderType?: string;
  loadMore?: boolean;
  setTotalCount?: boolean;
  enableNetPrice?: boolean;
  isBffMultipleCartPersist?: boolean;
  /** All that is not named above goes out as the query, these included. */
  [query: string]: unknown;
}

/** The response with a name of its route on each order, as far as one is known. */
export function AddRouteTypeNameToOrderHistoryResponseIfMissing<
  Response extends { data?: { orders?: OrderHistoryRecord[] } },
>({
  response,
  routeTypeNameMap = {},
}: {
  response: Response;
  routeTypeNameMap?: RouteTypeNames;
}): Response {
  const orders = response.data?.orders?.map((order) => {
    const { routeTypeId = '', routeTypeName } = order;
    if (typeof routeTypeName === 'object' && routeTypeName !== null) return order;
    return { ...order, routeTypeName: routeTypeNameMap[routeTypeId] || routeTypeName };
  });
  return orders ? { ...response, data: { ...response.data, orders } } : response;
}

/** The rewards of all orders in one list. */
function toRewardItems(orders: readonly OrderHistoryRecord[]): RewardHistoryItem[] {
  return orders.flatMap((order) =>
    (order.items ?? []).map((item) => ({
      ...item,
      id: `${item.id}_${order.id}`,
      rewardItemId: item.id ?? '',
      itemId: item.id,
      orderDate: order.orderDate ?? '',
      orderNumber: order.orderNumber ?? '',
      orderStatus: order.orderStatus ?? '',
      cancellationReason: order.cancellationReason ?? '',
      sourceOrderId: order.sourceOrderId,
    })),
  );
}

function toCartProduct(reward: RewardHistoryItem): CatalogueProductRecord {
  const { rewardInStock, imageURL } = reward;
  return Object.assign({}, reward, {
    outStock: !rewardInStock,
    isRewardProduct: true,
    imageUrl: typeof imageURL === 'string' ? imageURL : undefined,
  });
}

function isDiscount({ rewardType }: RewardHistoryItem): boolean {
  return String(rewardType).toLowerCase() === RewardsType.Discount;
}

type HistoryResult = SuccessResponse<OrderList> | CatalogueProductRecord[] | null;

const takeRewards =
  (
    answer: SuccessResponse<OrderList>,
    { freeGoodRewardFlag, isBffMultipleCartPersist }: OrderHistoryRequest,
  ): AppThunk<HistoryResult> =>
  (dispatch) => {
    const { metadata, orders = [], rewardType, rewardTypeCount } = answer.data;
    const items = toRewardItems(orders);
    const rewardsData = items.filter((reward) => !isBffMultipleCartPersist || !isDiscount(reward));
    if (freeGoodRewardFlag) {
      const products = GetSortedProductsWithOutStock(rewardsData.map(toCartProduct));
      dispatch(changeCart(rewardOrderProducts, products));
      return products;
    }
    dispatch(
      rewardHistorySuccess({
        rewardsData,
        totalItems: metadata?.totalItems,
        rewardTypeCount,
        rewardOrderCount: orders.length,
        rewardTypes: rewardType,
      }),
    );
    return answer;
  };

const takeOrders =
  (
    answer: SuccessResponse<OrderList>,
    { enableNetPrice, loadMore, storeInOrderDetails }: OrderHistoryRequest,
    siteId: string,
  ): AppThunk<HistoryResult> =>
  (dispatch) => {
    const orders = UpdateDeliveryPrice(answer.data.orders, siteId, enableNetPrice);
    const page = { orders, totalItems: answer.data.metadata?.totalItems };
    if (loadMore) dispatch(orderUpdateSuccess(page));
    else if (storeInOrderDetails) dispatch(orderDetailsSuccess({ orderDetails: orders }));
    else dispatch(orderSuccess(page));
    return { ...answer, data: { ...answer.data, orders } };
  };

/** Name of the load. Each list has its own, so that the rewards for the cart don't call off the history. */
function nameLoad({ freeGoodRewardFlag, orderType, storeInOrderDetails }: OrderHistoryRequest) {
  if (orderType === OrderType.REWARDS) {
    return freeGoodRewardFlag ? 'rewardProducts' : 'rewardHistory';
  }
  return storeInOrderDetails ? 'orderDetails' : 'orders';
}

/** The store's orders: of goods, or of rewards. Null when they could not be had. */
export const getAllOrdersAction =
  (request: OrderHistoryRequest, config: ApiConfig): AppThunk<Promise<HistoryResult>> =>
  async (dispatch, getState) => {
    const { STOREID: storeId, API_SITE_ID: siteId } = config;
    if (!storeId) return null;
    const { freeGoodRewardFlag, storeInOrderDetails, routeTypeNameMap, ...query } = request;
    const { salesOrg } = getState().store.currentStore ?? {};
    const orderConfig = { ...config, ...(salesOrg && { salesOrg }) };
    const take = request.orderType === OrderType.REWARDS ? takeRewards : takeOrders;
    let result: HistoryResult = null;
    await dispatch(
      loadForStore({
        name: nameLoad(request),
        config,
        // Claimed rewards go into the cart, and further pages belong to a first one.
        offlineKey: freeGoodRewardFlag || query.offset ? undefined : query,
        request: () => withFullResponse(AllOrdersAPI.getOrder(query, orderConfig)),
        select: (response) => asList(response.data.orders) && response,
        onSuccess: (response) => () => {
          if (request.setTotalCount) {
            dispatch(setEntireOrderCount(response.data.metadata?.totalItems));
          }
          const answer = routeTypeNameMap
            ? AddRouteTypeNameToOrderHistoryResponseIfMissing({ response, routeTypeNameMap })
            : response;
          result = dispatch(take(answer, request, siteId));
        },
        onError: ({ message }) => orderError(message),
      }),
    );
    return result;
  };
