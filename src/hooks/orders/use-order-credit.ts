import { useSessionApi } from '#/hooks/session/session-api';
import { triggerGetCreditManagementData } from '#/hooks/stores/use-store';
import { getCreditInfo } from '#/state/credit/loading';
import { isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { getOrderCreditAction } from '#/state/order/services';
import { selectCurrentStore } from '#/state/selectors';

export function useOrderCredit() {
  const api = useSessionApi();
  const { dispatchApi, getState } = api;
  const getOrderCredit = () => dispatchApi(getOrderCreditAction);
  return {
    getOrderCredit,
    /** Loads the store's credit again, from each service that it has it from. */
    reloadCredit: (): void => {
      const store = selectCurrentStore(getState());
      const loads: [LoadName, () => unknown][] = [
        ['orderCredit', getOrderCredit],
        ['creditRecord', () => store && triggerGetCreditManagementData(api, store)],
        ['credit', () => dispatchApi(getCreditInfo)],
      ];
      for (const [name, load] of loads) {
        if (isLoadedOrLoading(getState(), name)) void load();
      }
    },
  };
}
