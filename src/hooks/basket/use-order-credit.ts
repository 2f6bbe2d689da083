import { useReduxApi } from '#/hooks/api/use-redux-api';
import { getOrderCreditAction } from '#/state/order/actions/order-services';

export function useOrderCredit() {
  const { dispatchApi } = useReduxApi();
  return { getOrderCredit: () => dispatchApi(getOrderCreditAction) };
}
