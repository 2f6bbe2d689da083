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
  /** Counts the rows that are held, and all that there are. */
  getCounts: (state: RootState, question: Question) => [held: number, all: number | undefined];
  /** The rows in the state, for lists that show them again until there are newer ones. */
  getRows?: (state: RootState) => readonly unknown[];
}

type OpenOrders = RootState['cart']['openOrders'];

/** What rows in the state were loaded for, and the orders that were open before. */
const origins = new WeakMap<readonly unknown[], { key: string; openOrders: OpenOrders }>();

/** A long list page by page. The newest question wins. */
export function usePages<Question extends object>({ ask, getCounts, getRows }: Pages<Question>) {
  const store = useAppStore();
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [dataLoading, setDataLoading] = useState(false);
  const newest = useRef<Question>(undefined);
  const answered = useRef<Question>(undefined);
  const paged = useRef<Question>(undefined);

  /**
   * Whether the rows in the state are the last response to this question. Not once an order has gone
   * out: users who look for it would miss it, and order again.
   */
  const findHeld = (question: Question): boolean => {
    const state = store.getState();
    const rows = getRows?.(state) ?? [];
    const origin = origins.get(rows);
    const isSame = origin?.key === JSON.stringify(question);
    return rows.length > 0 && isSame && origin.openOrders === state.cart.openOrders;
  };

  const load = async (question: Question, page: Page, isHeld = false): Promise<unknown> => {
    const { openOrders } = store.getState().cart;
    const answer = await ask(question, page, isHeld);
    const rows = answer ? getRows?.(store.getState()) : undefined;
    if (rows) origins.set(rows, { key: JSON.stringify(question), openOrders });
    return answer;
  };

  return {
    phase,
    dataLoading,
    getFirstPage: async (question: Question, setTotalCount = false) => {
      newest.current = question;
      paged.current = undefined;
      const isHeld = findHeld(question);
      setPhase(isHeld ? 'shown' : 'loading');
      setDataLoading(false);
      const answer = await load(question, { offset: 0, setTotalCount }, isHeld);
      if (newest.current !== question) return;
      answered.current = question;
      setPhase(answer ? 'shown' : 'failed');
    },
    getNextPage: async () => {
      const question = newest.current;
      if (!question || phase !== 'shown' || paged.current === question) return;
      // Rows from before have no further pages: the first new one takes their place.
      if (answered.current !== question) return;
      const [held, all = 0] = getCounts(store.getState(), question);
      if (held >= all) return;
      paged.current = question;
      setDataLoading(true);
      await load(question, { offset: held, loadMore: true });
      if (paged.current !== question) return;
      paged.current = undefined;
      setDataLoading(false);
    },
  };
}
