import { useRef, useState } from 'react';
import { RequestLimit } from '#/constants';
import { defaultRequest } from '#/hooks/notifications/kinds';
import { useSessionApi } from '#/hooks/session/session-api';
import { loadNotifications } from '#/hooks/stores/load-notifications';
import { usePages } from '#/hooks/ui/use-pages';
import { getTotalNotificationCount } from '#/state/global/notification-groups';
import {
  getAllFilteredNotificationActionApi,
  type NotificationFilter,
} from '#/state/global/notifications';
import type { RootState } from '#/state/root-state';

/** No filter for the whole list. */
type Question = { filter?: NotificationFilter };

/** The pages of the list, or of what a filter finds. */
export function useNotificationPages(isPaged: boolean) {
  const api = useSessionApi();
  /** How many notifications there are. Unknown while further pages may have more. */
  const [total, setTotal] = useState<number>();
  const newest = useRef<Question>(undefined);

  const countHeld = ({ global }: RootState, { filter }: Question) =>
    getTotalNotificationCount(filter ? global.notificationFilteredData : global.notificationData);

  const { dataLoading, getFirstPage, getNextPage, phase } = usePages({
    ask: async (question: Question, { offset }) => {
      const isLoadMore = offset > 0;
      const page = { ...defaultRequest, ...question.filter, offset };
      if (question.filter) {
        await api.dispatchApi(getAllFilteredNotificationActionApi, { ...page, isLoadMore });
      } else {
        await loadNotifications(api, isPaged ? { queryParams: page, isLoadMore } : {});
      }
      const state = api.getState();
      const held = countHeld(state, question);
      const isLast = !isPaged || held - offset < RequestLimit;
      const { totalCount } = state.global.metadataNotification;
      if (newest.current === question) setTotal(isLast ? held : totalCount);
      // What is held shows all the same; the list knows by itself whether its load has failed.
      return true;
    },
    getCounts: (state, question) => {
      const held = countHeld(state, question);
      return [held, held && (total ?? Number.POSITIVE_INFINITY)];
    },
  });

  return {
    isLoading: phase === 'loading',
    isLoadingMore: dataLoading,
    total,
    getFirstPage: (filter?: NotificationFilter) => {
      newest.current = { filter };
      return getFirstPage(newest.current);
    },
    getNextPage,
  };
}
