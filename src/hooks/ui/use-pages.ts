import { useRef, useState } from 'react';
import { useAppStore } from '#/state/hooks';
import type { RootState } from '#/state/root-state';

interface Page {
  offset: number;
  loadMore?: boolean;
  setTotalCount?: boolean;
}

interface Pages<Question> {
  /** Loads a page of the list. Returns nothing when its rows could not be had. */
  ask: (question: Question, page: Page) => Promise<unknown>;
  /** Counts the rows that are held, and all that there are. */
  getCounts: (state: RootState, question: Question) => [held: number, all: number | undefined];
}

/** A long list page by page. The newest question wins. */
export function usePages<Question extends object>({ ask, getCounts }: Pages<Question>) {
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
      paged.current = undefined;
      setPhase('loading');
      setDataLoading(false);
      const answer = await ask(question, { offset: 0, setTotalCount });
      if (newest.current === question) setPhase(answer ? 'shown' : 'failed');
    },
    getNextPage: async () => {
      const question = newest.current;
      if (!question || phase !== 'shown' || paged.current === question) return;
      const [held, all = 0] = getCounts(store.getState(), question);
      if (held >= all) return;
      paged.current = question;
      setDataLoading(true);
      await ask(question, { offset: held, loadMore: true });
      if (paged.current !== question) return;
      paged.current = undefined;
      setDataLoading(false);
    },
  };
}
