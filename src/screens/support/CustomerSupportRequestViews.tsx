import { CustomerSupportStatus } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { TicketList } from './TicketList';

/** What the store has asked for and still waits for. */
export function CustomerSupportActiveRequestView() {
  const { CustomerSupportTab } = useTranslate();
  return (
    <TicketList
      status={CustomerSupportStatus.OPEN}
      emptyTitle={CustomerSupportTab.customerSupportNoTicket}
    />
  );
}

/** The tickets that have been settled. */
export function CustomerSupportCloseRequestView() {
  const { CustomerSupportTab } = useTranslate();
  return (
    <TicketList
      status={CustomerSupportStatus.CLOSE}
      emptyTitle={CustomerSupportTab.customerSupportNoClosedTicket}
    />
  );
}
