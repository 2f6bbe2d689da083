import { useRef } from 'react';
import type { PartnerRewardOrder } from '../../partner-order';
import {
  describeEnd,
  type PaymentEnd,
  type PaymentReport,
  readPageMessage,
} from './payment-messages';
import type { PaymentSiteHandle } from './types';

export interface PaymentGatewayProps {
  url: string;
  getOrderPayload?: () => PartnerRewardOrder;
  /** Called each time that the page reports the end of the payment. */
  onCompleteCheckout?: (end: PaymentEnd) => void;
  /** Opens a document of the order by its index in the terms. */
  handleNavigation?: (index: number, enableAcceptButton: boolean) => void;
}

export function usePaymentGateway({
  getOrderPayload,
  onCompleteCheckout,
  handleNavigation,
}: Omit<PaymentGatewayProps, 'url'>) {
  'use no memo';
  const siteRef = useRef<PaymentSiteHandle>(null);
  const isLoaded = useRef(false);

  /** Sends the order only once, since the site keeps it when it opens another of its own pages. */
  const start = () => {
    if (isLoaded.current) return;
    isLoaded.current = true;
    if (getOrderPayload) siteRef.current?.send(getOrderPayload());
  };
  const end = (report: PaymentReport) => onCompleteCheckout?.(describeEnd(report));

  const handlers = new Map<string, (report: PaymentReport) => void>([
    ['onLoadIFrame', start],
    ['showDistanceSalesContract', () => handleNavigation?.(0, false)],
    ['showPreliminaryInformationForm', () => handleNavigation?.(1, false)],
    ['success', end],
    ['Success', end],
    ['failure', end],
    ['Failure', end],
  ]);

  return {
    siteRef,
    handleOnMessage(text: string) {
      const message = readPageMessage(text);
      if (message) handlers.get(message.eventName)?.(message.eventData);
    },
  };
}
