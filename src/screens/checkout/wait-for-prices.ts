import { isLoaded, isLoadPending } from '#/state/loads/reducer';
import type { RootState } from '#/state/root-state';
import { wait } from '#/utils/deferred';
import { startStopwatch } from '#/utils/stopwatch';

/** Milliseconds. After that the order is sent at the prices that the user sees. */
const maxWaitMs = 10_000;
const pollMs = 100;

/** True while newer prices than those of the basket are loaded, or put into it. */
function arePricesPending(state: RootState): boolean {
  if ((['products', 'promotions', 'prices'] as const).some((name) => isLoadPending(state, name))) {
    return true;
  }
  return isLoaded(state, 'products') && !state.productCart.dataLoaded.formattedProductsLoaded;
}

/**
 * Waits for the catalogue of a new day, which may have other prices than the saved one. On a bad
 * network that may take longer than anybody waits, and a shop must still get its goods.
 */
export async function waitForPrices(store: { getState: () => RootState }): Promise<void> {
  const getAge = startStopwatch();
  while (arePricesPending(store.getState()) && getAge() < maxWaitMs) await wait(pollMs);
}
