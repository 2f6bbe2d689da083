import type { ReactNode, Ref } from 'react';

export interface PaymentSiteHandle {
  /** Sends the order to pay to the site. */
  send(order: object): void;
}

interface PaymentSiteProps {
  ref?: Ref<PaymentSiteHandle>;
  url: string;
  title?: string;
  /** The site's own messages, and "onLoadIFrame" each time that it has loaded. */
  onMessage: (text: string) => void;
}

export type PaymentSite = (props: PaymentSiteProps) => ReactNode;
