import { lazy, Suspense } from 'react';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useEachStore } from '#/hooks/stores/use-each-store';
import { findPendingTicketAction } from '#/state/customer-service/loading';
import { invalidatePendingTicket } from '#/state/customer-service/reducer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const ShareFeedback = lazy(async () => ({
  default: (await import('./ShareFeedback')).ShareFeedback,
}));

const lastCheck = 'CUSTOMER_SERVICE_PENDING_FEEDBACK_LAST_CHECK';
const shortestWait = 60_000;

/** Whether the last look for an unrated ticket was long enough ago. */
function isCheckDue(): boolean {
  const passed = Date.now() - Date.parse(getLocalItem<string>(lastCheck) ?? '');
  return Number.isNaN(passed) || passed >= shortestWait;
}

/** Once the store has a closed ticket without a rating, the user is asked for one. */
export function SupportRating() {
  const dispatch = useAppDispatch();
  const { dispatchApi } = useReduxApi();
  const ticketId = useAppSelector(({ customerService }) => customerService.pendingTicketId);

  const checkForCustomerServiceTickets = async (storeId: string | undefined) => {
    if (!storeId || !isCheckDue()) return;
    await dispatchApi(findPendingTicketAction);
    setLocalItem(lastCheck, new Date().toISOString());
  };
  useEachStore(checkForCustomerServiceTickets);

  if (ticketId === null) return null;
  return (
    <Suspense>
      <ShareFeedback
        key={ticketId}
        ticketId={ticketId}
        onClose={() => dispatch(invalidatePendingTicket())}
      />
    </Suspense>
  );
}
