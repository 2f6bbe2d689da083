import { getLocalItem, setLocalItem } from '#/api/storage';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import { openOrdersTaken } from './actions';
import type { SharedOrders } from './reducer';

// Each tab of a browser has a state of its own, which is deleted after the tab was closed. An order
// whose response was lost must outlive it: another tab would place it again.

const key = 'orders.open';

const read = () => getLocalItem<SharedOrders>(key) || undefined;

/** The stored text when this tab last wrote or read it. */
let known: string | undefined;

export function shareOpenOrders({ cart }: RootState): void {
  const withoutTerms = Object.entries(cart.openOrders).map(([order, { terms: _, ...open }]) => [
    order,
    open,
  ]);
  const openOrders = Object.fromEntries(withoutTerms);
  setLocalItem(key, { openOrders, placedIds: cart.placedIds } satisfies SharedOrders);
  known = JSON.stringify(read());
}

/** Takes over what another tab has changed. Call it before the open orders are read. */
export const takeOpenOrders = (): AppThunk => (dispatch) => {
  const shared = read();
  const text = JSON.stringify(shared);
  if (!shared || text === known) return;
  known = text;
  dispatch(openOrdersTaken(shared));
};
