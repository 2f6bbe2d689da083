import { useState } from 'react';
import type { SupportTicket } from '#/api/endpoints/support';
import { CustomerSupportStatus } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useEachStore } from '#/hooks/stores/use-each-store';
import { getAllCustomerSupportListAction } from '#/state/customer-service/loading';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';

export type TicketStatus = (typeof CustomerSupportStatus)[keyof typeof CustomerSupportStatus];

const getNumber = ({ ticketId }: SupportTicket) => Number.parseInt(String(ticketId), 10);

/** The service writes a status in small letters or large ones. */
export const hasStatus = ({ status }: SupportTicket, wanted: TicketStatus): boolean =>
  status?.toLowerCase() === wanted.toLowerCase();

/** The tickets of one kind, the newest first. */
export const pickTickets = (tickets: readonly SupportTicket[], wanted: TicketStatus) =>
  tickets
    .filter((ticket) => hasStatus(ticket, wanted))
    .sort((one, other) => getNumber(other) - getNumber(one));

/** The current store's open or closed tickets, which are loaded together. */
export function useSupportTickets(status: TicketStatus) {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const tickets = useAppSelector(({ customerService }) => customerService.customerSupportData);
  const hasFailed = useAppSelector(
    (state) =>
      state.customerService.haveTicketsFailed && !isLoadedOrLoading(state, 'supportTickets'),
  );
  const [isRefreshing, setRefreshing] = useState(false);

  const load = () => dispatchApi(getAllCustomerSupportListAction);
  useEachStore(() => {
    // The open ones come first, and bring the closed ones with them.
    const isFirst = status === CustomerSupportStatus.OPEN;
    if (isFirst || !isLoadedOrLoading(store.getState(), 'supportTickets')) void load();
  });

  return {
    tickets: tickets && pickTickets(tickets, status),
    hasFailed,
    retry: () => void load(),
    isRefreshing,
    refresh: async () => {
      setRefreshing(true);
      await load();
      setRefreshing(false);
    },
  };
}
