import { CustomerSupportStatus } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { TicketList } from './TicketList';

export function CustomerSupportActiveRequestView() {
  const { CustomerSupportTab } = useTranslate();
  return (
    <TicketList
      status={CustomerSupportStatus.OPEN}
      emptyTitle={CustomerSupportTab.customerSupportNoTicket}
    />
  );
}

export function CustomerSupportCloseRequestView() {
  const { CustomerSupportTab } = useTranslate();
  return (
    <TicketList
      status={CustomerSupportStatus.CLOSE}
      emptyTitle={CustomerSupportTab.customerSupportNoClosedTicket}
    />
  );
}
