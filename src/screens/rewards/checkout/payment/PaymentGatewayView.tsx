import { useTranslate } from '#/i18n/use-translate';
import { PaymentSite } from './PaymentSite';
import { type PaymentGatewayProps, usePaymentGateway } from './use-payment-gateway';

/** The page on which a store pays for missing points. The screen that has opened it closes it. */
export function PaymentGatewayView({ url, ...order }: PaymentGatewayProps) {
  const { PaymentMethodTranslations } = useTranslate();
  const { handleOnMessage, siteRef } = usePaymentGateway(order);
  return (
    <PaymentSite
      ref={siteRef}
      url={url}
      title={PaymentMethodTranslations.payment_method_add}
      onMessage={handleOnMessage}
    />
  );
}
