import { useRef, useState } from 'react';
import { RequestLimit } from '#/constants';
import { defaultRequest } from '#/hooks/notifications/kinds';
import { useSessionApi } from '#/hooks/session/session-api';
import { loadNotifications } from '#/hooks/stores/load-notifications';
import { getTotalNotificationCount } from '#/state/global/notification-groups';
import {
  getAllFilteredNotificationActionApi,
  type NotificationFilter,
} from '#/state/global/notifications';

/** No filter for the whole list. */
type Question = { filter?: NotificationFilter };

/** The pages of the list, or of what a filter finds. The newest question wins. */
export function useNotificationPages(isPaged: boolean) {
  const api = useSessionApi();
  const [isLoading, setLoading] = useState(true);
  const [isLoadingMore, setLoadingMore] = useState(false);
  /** How many notifications there are. Unknown while further pages may have more. */
  const [total, setTotal] = useState<number>();
  const newest = useRef<Question>({});
  const paged = useRef<Question>(undefined);

  const countHeld = ({ filter }: Question) => {
    const { notificationData, notificationFilteredData } = api.getState().global;
    return getTotalNotificationCount(filter ? notificationFilteredData : notificationData);
  };

  const ask = async (question: Question, offset: number) => {
    const isLoadMore = offset > 0;
    const page = { ...defaultRequest, ...question.filter, offset };
    if (question.filter) {
      await api.dispatchApi(getAllFilteredNotificationActionApi, { ...page, isLoadMore });
    } else {
      await loadNotifications(api, isPaged ? { queryParams: page, isLoadMore } : {});
    }
    if (newest.current !== question) return;
    const held = countHeld(question);
    const { totalCount } = api.getState().global.metadataNotification;
    const isLast = !isPaged || held - offset < RequestLimit;
    setTotal(isLast ? held : totalCount);
  };

  return {
    isLoading,
    isLoadingMore,
    total,
    getFirstPage: async (filter?: NotificationFilter) => {
      const question = { filter };
      newest.current = question;
      setLoading(true);
      await ask(question, 0);
      if (newest.current === question) setLoading(false);
    },
    getNextPage: async () => {
      const question = newest.current;
      const held = countHeld(question);
      if (isLoading || paged.current === question || held === 0 || held === total) return;
      paged.current = question;
      setLoadingMore(true);
      await ask(question, held);
      if (paged.current !== question) return;
      paged.current = undefined;
      setLoadingMore(false);
    },
  };
}
