import { useEffect, useEffectEvent } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { prefetchRecentOrders } from '#/state/checkout/submissions';

/** Loads when a checkout opens what its order would have to wait for. */
export function useRecentOrdersPrefetch(orderType: string): void {
  const { dispatchApi } = useReduxApi();
  const prefetch = useEffectEvent(() => dispatchApi(prefetchRecentOrders, { orderType }));
  useEffect(() => prefetch(), []);
}
