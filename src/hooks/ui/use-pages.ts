import { useRef, useState } from 'react';
import { useAppStore } from '#/state/hooks';
import type { RootState } from '#/state/root-state';

interface Page {
  offset: number;
  loadMore?: boolean;
  setTotalCount?: boolean;
}

interface Pages<Question> {
  /**
   * Loads a page of the list. Returns nothing when its rows could not be had. `isHeld` tells that the
   * rows in the state are shown until the first page is there.
   */
  ask: (question: Question, page: Page, isHeld: boolean) => Promise<unknown>;
  /** Returns the number of loaded rows, and the total. */
  getCounts: (state: RootState, question: Question) => [held: number, all: number | undefined];
  /** The rows in the state, for lists that show them again until there are newer ones. */
  getRows?: (state: RootState) => readonly unknown[];
}

type OpenOrders = RootState['cart']['openOrders'];

/** The request that loaded these rows, and the orders that were open at that time. */
const origins = new WeakMap<readonly unknown[], { key: string; openOrders: OpenOrders }>();

/** Loads a long list page by page. Only the response to the newest request is used. */
export function usePages<Question extends object>({ ask, getCounts, getRows }: Pages<Question>) {
  const store = useAppStore();
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [dataLoading, setDataLoading] = useState(false);
  const newest = useRef<Question>(undefined);
  const loaded = useRef<Question>(undefined);
  const paged = useRef<Question>(undefined);

  /**
   * Returns true if the rows in the state can be shown until newer ones are loaded: they belong to
   * this request, and no order was sent since. Users who miss their order would place it again.
   */
  const hasCurrentRows = (query: Question): boolean => {
    const state = store.getState();
    const rows = getRows?.(state) ?? [];
    const origin = origins.get(rows);
    const isSame = origin?.key === JSON.stringify(query);
    return rows.length > 0 && isSame && origin.openOrders === state.cart.openOrders;
  };

  const load = async (query: Question, page: Page, isHeld = false): Promise<unknown> => {
    const { openOrders } = store.getState().cart;
    const response = await ask(query, page, isHeld);
    const rows = response ? getRows?.(store.getState()) : undefined;
    if (rows) origins.set(rows, { key: JSON.stringify(query), openOrders });
    return response;
  };

  return {
    phase,
    dataLoading,
    getFirstPage: async (query: Question, setTotalCount = false) => {
      newest.current = query;
      paged.current = undefined;
      const isHeld = hasCurrentRows(query);
      setPhase(isHeld ? 'shown' : 'loading');
      setDataLoading(false);
      const response = await load(query, { offset: 0, setTotalCount }, isHeld);
      if (newest.current !== query) return;
      loaded.current = query;
      // After a failed reload the user keeps the rows that were there before.
      setPhase(response || isHeld ? 'shown' : 'failed');
    },
    getNextPage: async () => {
      const query = newest.current;
      if (!query || phase !== 'shown' || paged.current === query) return;
      // The first new page replaces older rows, so no further page may be added to them.
      if (loaded.current !== query) return;
      const [loadedCount, all = 0] = getCounts(store.getState(), query);
      if (loadedCount >= all) return;
      paged.current = query;
      setDataLoading(true);
      await load(query, { offset: loadedCount, loadMore: true });
      if (paged.current !== query) return;
      paged.current = undefined;
      setDataLoading(false);
    },
  };
}
