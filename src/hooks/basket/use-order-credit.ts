import { useReduxApi } from '#/hooks/api/use-redux-api';
import { getOrderCreditAction } from '#/state/order/services';

export function useOrderCredit() {
  const { dispatchApi } = useReduxApi();
  return { getOrderCredit: () => dispatchApi(getOrderCreditAction) };
}
