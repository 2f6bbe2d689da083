import { useRef, useState } from 'react';
import { useAppStore } from '#/state/hooks';
import type { RootState } from '#/state/root-state';

interface OrderPages<Question> {
  /** Gives nothing when the orders could not be had. */
  ask: (question: Question, page: object) => Promise<unknown>;
  /** The orders that are held, and how many there are in all. */
  getCounts: (state: RootState) => [held: number, all: number | undefined];
}

/** Orders page by page. The newest question wins. */
export function useOrderPages<Question extends object>({ ask, getCounts }: OrderPages<Question>) {
  const store = useAppStore();
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [dataLoading, setDataLoading] = useState(false);
  const newest = useRef<Question>(undefined);
  const paged = useRef<Question>(undefined);

  return {
    phase,
    dataLoading,
    getFirstPage: async (question: Question, setTotalCount = false) => {
      newest.current = question;
      setPhase('loading');
      const answer = await ask(question, { offset: 0, setTotalCount });
      if (newest.current === question) setPhase(answer ? 'shown' : 'failed');
    },
    getNextPage: async () => {
      const [held, all = 0] = getCounts(store.getState());
      const question = newest.current;
      const isBarred = phase !== 'shown' || paged.current === question;
      if (!question || isBarred || held >= all) return;
      paged.current = question;
      setDataLoading(true);
      await ask(question, { offset: held, loadMore: true });
      if (paged.current !== question) return;
      paged.current = undefined;
      setDataLoading(false);
    },
  };
}
