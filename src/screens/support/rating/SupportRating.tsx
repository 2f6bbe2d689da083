import { useEffect, useEffectEvent, useState } from 'react';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { findPendingTicketAction } from '#/state/customer-service/loading';
import { invalidatePendingTicket } from '#/state/customer-service/reducer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

const ShareFeedback = lazyComponent(async () => (await import('./ShareFeedback')).ShareFeedback);

const lastCheck = 'CUSTOMER_SERVICE_PENDING_FEEDBACK_LAST_CHECK';
const minDelayMs = 60_000;

/** Whether the last look for an unrated ticket was long enough ago. */
function isCheckDue(): boolean {
  const passed = Date.now() - Date.parse(getLocalItem<string>(lastCheck) ?? '');
  return Number.isNaN(passed) || passed >= minDelayMs;
}

/** Once the store has a closed ticket without a rating, the user is asked for one. */
export function SupportRating({ isWelcome }: { isWelcome: boolean }) {
  const dispatch = useAppDispatch();
  const { dispatchApi } = useReduxApi();
  const ticketId = useAppSelector(({ customerService }) => customerService.pendingTicketId);
  const storeId = useAppSelector(selectStoreId);
  const [enteredStoreId, setEnteredStoreId] = useState<string>();
  // Pop-ups that come and go are no reason to ask again who has just declined.
  if (storeId !== enteredStoreId && (isWelcome || !storeId)) setEnteredStoreId(storeId);

  const checkForCustomerServiceTickets = useEffectEvent(async () => {
    if (!enteredStoreId || !isCheckDue()) return;
    await dispatchApi(findPendingTicketAction);
    setLocalItem(lastCheck, new Date().toISOString());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has tickets of its own
  useEffect(() => void checkForCustomerServiceTickets(), [enteredStoreId]);

  if (ticketId === null) return null;
  return (
    <ShareFeedback
      key={ticketId}
      ticketId={ticketId}
      isWelcome={isWelcome}
      onClose={() => dispatch(invalidatePendingTicket())}
    />
  );
}
