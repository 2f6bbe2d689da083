import { html, raw } from 'hono/html';
import { type CountryName, StripeDeclineErrorCodes } from '../../src/constants';
import { parseBody, requireUser } from '../authorisation';
import { payRewardOrder } from '../catalogue/reward-orders';
import { drawCardPage } from '../content/card-page';
import type { RouteModule } from '../context';
import { getMarket } from '../market';
import { drawPage } from '../page';
import { createToken } from '../sessions';
import { text } from './forms';

/** Card numbers that the payment service declines. */
const declined: Record<string, string> = {
  '4000000000000002': StripeDeclineErrorCodes.GENERIC_DECLINE,
  '4000000000009995': StripeDeclineErrorCodes.INSUFFICIENT_FUNDS,
};

// Receives the reward order as a message, and posts the result of the payment to the app.
const createRewardScript = (country: CountryName) => {
  const { currency, isSymbolFirst, locale } = getMarket(country);
  return `
  const write = (amount, style) => amount.toLocaleString('${locale}', { style, currency: '${currency}', minimumFractionDigits: 2 });
  const symbol = write(0, 'currency').replace(/[\\d.,\\s]/g, '');
  let order = sessionStorage.rewardPayment || '';
  const show = () => document.getElementById('order').textContent = order;
  const postResult = (status, orderItems = [], eventName = status) => parent.postMessage({
    eventName,
    eventData: { status, orderItems },
  }, '*');
  const pay = async () => {
    const body = JSON.stringify({ orderNumber: order });
    const headers = { 'content-type': 'application/json' };
    const response = await fetch('/payments/reward-page', { method: 'POST', headers, body });
    const { orderItems } = await response.json();
    postResult(orderItems ? 'success' : 'failure', orderItems);
  };
  const notifyApp = (eventName) => parent.postMessage({ eventName }, '*');
  onmessage = ({ data }) => {
    if (!data || !data.TREVALOOrderId) return;
    order = sessionStorage.rewardPayment = data.TREVALOOrderId;
    const amount = write(data.totalPosAmount, 'decimal');
    document.getElementById('amount').textContent = ${isSymbolFirst ? 'symbol + amount' : "amount + '\\u00a0' + symbol"};
    show();
  };
  show();`;
};

const restByCard = {
  en: 'Pay the rest by card',
  es: 'Paga el resto con tarjeta',
  ar: 'ادفع الباقي بالبطاقة',
};

/** The payment gateway, and the two payment pages. */
export const paymentRoutes: RouteModule = (app, context) => {
  app.get('/payments/payments/config', (c) => {
    requireUser(c, context);
    return c.json({ publishableKey: 'pk_demo', integrationType: 'STRIPE' });
  });
  app.post('/payments/payments/customer', async (c) => {
    requireUser(c, context);
    const { customerId } = await parseBody(c);
    return c.json({ customerId, clientSecret: createToken() });
  });
  app.post('/payments/payments/checkout', async (c) => {
    requireUser(c, context);
    const { confirmationTokenId, totalAmount } = await parseBody(c);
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
          <style>
            body { margin: 0; padding: 24px 20px; color: #171717; background: #f2f8fd; font: 17px/1.5 system-ui, sans-serif }
            main { max-width: 480px; margin: 0 auto; padding: 20px; border-radius: 16px; background: #fff; box-shadow: 0 1px 6px #0002 }
            h1 { margin: 0 0 16px; font-size: 22px; line-height: 1.3 }
            dl { display: grid; grid-template-columns: 1fr auto; gap: 8px 16px; margin: 0 0 16px }
            dt { color: #565e66 } dd { margin: 0; text-align: end; font-weight: 600 }
            button { display: block; width: 100%; min-height: 48px; margin-top: 12px; border: 0; border-radius: 24px; font: inherit; font-weight: 600; cursor: pointer }
            .pay { color: #fff; background: #005cbc } .cancel { color: #005cbc; background: #fff; border: 1px solid }
            .link { min-height: 44px; margin: 0; padding: 0; text-align: start; font-weight: 400; text-decoration: underline; color: #005cbc; background: none }
          </style>
          <body>
            <main>
              <h1>${write(restByCard)}</h1>
              <dl>
                <dt>${write({ en: 'Reward order', es: 'Pedido de premios', ar: 'طلب المكافآت' })}</dt><dd id="order"></dd>
                <dt>${write({ en: 'To pay', es: 'A pagar', ar: 'المبلغ المستحق' })}</dt><dd id="amount"></dd>
              </dl>
              <button class="link" onclick="notifyApp('showDistanceSalesContract')">${write({ en: 'Distance sales contract', es: 'Contrato de venta a distancia', ar: 'عقد البيع عن بُعد' })}</button>
              <button class="link" onclick="notifyApp('showPreliminaryInformationForm')">${write({ en: 'Preliminary information', es: 'Información previa', ar: 'معلومات أولية' })}</button>
              <button class="pay" onclick="pay()">${write({ en: 'Pay', es: 'Pagar', ar: 'ادفع' })}</button>
              <button class="cancel" onclick="postResult('cancelled', [], 'failure')">${write({ en: 'Cancel', es: 'Cancelar', ar: 'إلغاء' })}</button>
            </main>
            <script>
              ${raw(createRewardScript(context.country))};
            </script>
          </body>`,
      ),
    ),
  );
  app.post('/payments/reward-page', async (c) => {
    const { orderNumber } = await parseBody(c);
    return c.json({ orderItems: payRewardOrder(context, text(orderNumber)) });
  });
};
