import { html, raw } from 'hono/html';
import { StripeDeclineErrorCodes } from '../../src/constants';
import { readBody, requireUser } from '../authorisation';
import { payRewardOrder } from '../catalogue/reward-orders';
import { drawCardPage } from '../content/card-page';
import type { RouteModule } from '../context';
import { drawPage } from '../page';
import { createToken } from '../sessions';
import { text } from './forms';

/** Cards that the payment service turns down, by their numbers. */
const declined: Record<string, string> = {
  '4000000000000002': StripeDeclineErrorCodes.GENERIC_DECLINE,
  '4000000000009995': StripeDeclineErrorCodes.INSUFFICIENT_FUNDS,
};

// Gets the reward order as a message, and tells the page around it how the payment went.
const rewardScript = `
  let order = sessionStorage.rewardPayment || '';
  const show = () => document.getElementById('order').textContent = order;
  const tell = (status, orderItems = []) => parent.postMessage({
    eventName: status,
    eventData: { status, orderItems },
  }, '*');
  const pay = async () => {
    const body = JSON.stringify({ orderNumber: order });
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch('/payments/reward-page', { method: 'POST', headers, body });
    const { orderItems } = await answer.json();
    tell(orderItems ? 'success' : 'failure', orderItems);
  };
  const ask = (eventName) => parent.postMessage({ eventName }, '*');
  onmessage = ({ data }) => {
    if (!data || !data.TREVALOOrderId) return;
    order = sessionStorage.rewardPayment = data.TREVALOOrderId;
    document.getElementById('amount').textContent = data.totalPosAmount.toFixed(2);
    show();
  };
  show();`;

const restByCard = {
  en: 'Pay the rest by card',
  es: 'Paga el resto con tarjeta',
  ar: 'ادفع الباقي بالبطاقة',
};

/** The gateway in front of the payment service, and the two pages on which somebody pays. */
export const paymentRoutes: RouteModule = (app, context) => {
  app.get('/payments/payments/config', (c) => {
    requireUser(c, context);
    return c.json({ publishableKey: 'pk_demo', integrationType: 'STRIPE' });
  });
  app.post('/payments/payments/customer', async (c) => {
    requireUser(c, context);
    const { customerId } = await readBody(c);
    return c.json({ customerId, clientSecret: createToken() });
  });
  app.post('/payments/payments/checkout', async (c) => {
    requireUser(c, context);
    const { confirmationTokenId, totalAmount } = await readBody(c);
    const card = text(confirmationTokenId).replace('card_', '');
    const code = declined[card];
    if (code) return c.json({ originalDeclineErrorCode: code, originalErrorCode: 'card_declined' });
    return c.json({
      clientSecret: createToken(),
      paymentId: `pay_${createToken()}`,
      paymentMethodId: `card_${createToken()}`,
      authorizationDate: new Date().toISOString(),
      cardLast4Digits: card.slice(-4),
      cardBrand: card.startsWith('4') ? 'visa' : 'mastercard',
      amount: totalAmount,
      status: 'requires_capture',
    });
  });

  app.get('/payments/card-page', (c) => c.html(drawCardPage(context.country)));

  app.get('/payments/reward-page', (c) =>
    c.html(
      drawPage(
        context.country,
        restByCard,
        (write) => html`
          <body style="padding: 1rem; font: 18px/1.6 system-ui, sans-serif">
            <h1>${write(restByCard)}</h1>
            <p>${write({ en: 'Reward order', es: 'Pedido de premios', ar: 'طلب المكافآت' })} <b id="order"></b>: <b id="amount"></b></p>
            <p>
              <button onclick="ask('showDistanceSalesContract')">${write({ en: 'Distance sales contract', es: 'Contrato de venta a distancia', ar: 'عقد البيع عن بُعد' })}</button>
              <button onclick="ask('showPreliminaryInformationForm')">${write({ en: 'Preliminary information', es: 'Información previa', ar: 'معلومات أولية' })}</button>
            </p>
            <button onclick="pay()">${write({ en: 'Pay', es: 'Pagar', ar: 'ادفع' })}</button>
            <button onclick="tell('failure')">${write({ en: 'Cancel', es: 'Cancelar', ar: 'إلغاء' })}</button>
            <script>
              ${raw(rewardScript)};
            </script>
          </body>`,
      ),
    ),
  );
  app.post('/payments/reward-page', async (c) => {
    const { orderNumber } = await readBody(c);
    return c.json({ orderItems: payRewardOrder(context, text(orderNumber)) });
  });
};
