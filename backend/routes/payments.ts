import { html, raw } from 'hono/html';
import { StripeDeclineErrorCodes } from '../../src/constants';
import { readBody, requireUser } from '../authorisation';
import { payRewardOrder } from '../catalogue/reward-orders';
import { cardPage } from '../content/card-page';
import type { RouteModule } from '../context';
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

  app.get('/payments/card-page', (c) => c.html(cardPage));

  app.get('/payments/reward-page', (c) =>
    c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>Pay the rest by card</title>
        <body style="padding: 1rem; font: 18px/1.6 system-ui, sans-serif">
          <h1>Pay the rest by card</h1>
          <p>Reward order <b id="order"></b>: <b id="amount"></b></p>
          <p>
            <button onclick="ask('showDistanceSalesContract')">Distance sales contract</button>
            <button onclick="ask('showPreliminaryInformationForm')">Preliminary information</button>
          </p>
          <button onclick="pay()">Pay</button>
          <button onclick="tell('failure')">Cancel</button>
          <script>
            ${raw(rewardScript)};
          </script>
        </body>
      </html>`),
  );
  app.post('/payments/reward-page', async (c) => {
    const { orderNumber } = await readBody(c);
    return c.json({ orderItems: payRewardOrder(context, text(orderNumber)) });
  });
};
