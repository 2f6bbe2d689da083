import { useEffect, useEffectEvent, useState } from 'react';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { findPendingTicketAction } from '#/state/customer-service/loading';
import { invalidatePendingTicket } from '#/state/customer-service/reducer';
import { useAppDispatch, useAppSelector, useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

const ShareFeedback = lazyComponent(async () => (await import('./ShareFeedback')).ShareFeedback);

const lastCheck = 'CUSTOMER_SERVICE_PENDING_FEEDBACK_LAST_CHECK';
const minDelayMs = 60_000;

/** Returns true if the last check for an unrated ticket was long enough ago. */
function isCheckDue(now: number): boolean {
  const passed = now - Date.parse(getLocalItem<string>(lastCheck) ?? '');
  return Number.isNaN(passed) || passed >= minDelayMs;
}

/** Asks the user to rate a closed ticket of the store that has no rating yet. */
export function SupportRating({ canShow }: { canShow: boolean }) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const ticketId = useAppSelector(({ customerService }) => customerService.pendingTicketId);
  const storeId = useAppSelector(selectStoreId);
  const [enteredStoreId, setEnteredStoreId] = useState<string>();
  // Checks once for each store. Otherwise users who have just declined would be asked again after
  // another pop-up has closed.
  if (storeId !== enteredStoreId && (canShow || !storeId)) setEnteredStoreId(storeId);

  const checkForCustomerServiceTickets = useEffectEvent(async () => {
    if (!enteredStoreId || !isCheckDue(Date.now())) return;
    await dispatchApi(findPendingTicketAction);
    // The user may have switched to a store that hasn't been checked yet.
    if (selectStoreId(store.getState()) !== enteredStoreId) return;
    setLocalItem(lastCheck, new Date().toISOString());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: reloads when the store changes
  useEffect(() => void checkForCustomerServiceTickets(), [enteredStoreId]);

  if (ticketId === null) return null;
  return (
    <ShareFeedback
      key={ticketId}
      ticketId={ticketId}
      canShow={canShow}
      onClose={() => dispatch(invalidatePendingTicket())}
    />
  );
}
