import { html, raw } from 'hono/html';
import type { CountryName } from '../../src/constants';
import { drawPage, type Write } from '../page';

const style = `
  body { margin: 0; padding: 0.5rem 1rem; font: 16px/1.5 SourceSansProRegular, system-ui, sans-serif; color: #171717; }
  label { display: block; margin-bottom: 1rem; font-family: SourceSansProSemiBold, system-ui, sans-serif; font-weight: 600; }
  input, select { box-sizing: border-box; width: 100%; margin-top: 0.25rem; padding: 0.7rem; border: 1px solid #89959f; border-radius: 8px; background: #fff; font: 16px/1.5 SourceSansProRegular, system-ui, sans-serif; }
  #bank { position: fixed; inset: 0; display: grid; align-content: center; gap: 0.75rem; padding: 1.5rem; background: #f3f5f6; text-align: center; }
  #bank[hidden] { display: none; }
  #bank h1 { margin: 0; font-size: 1.25rem; }
  button { padding: 0.8rem; border: 1px solid #005cbc; border-radius: 2rem; background: #fff; color: #005cbc; font: inherit; font-weight: 600; }
  .main { background: #005cbc; color: #fff; }
  .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 1rem; }
  p { color: #4d5256; }
  #error { color: #b3261e; }
  #error:empty { display: none; }`;

/** A card for which the bank requires an additional confirmation. */
const cardWithBankStep = '4000002500003155';

/** A card for which the page never responds. */
const silentCard = '4000000000000341';

// The four functions that the app calls, and the messages that it waits for.
const createScript = (write: Write) => `
  const field = (name) => document.getElementById(name);
  const postEvent = (eventName, eventData = {}) => {
    const message = JSON.stringify({ eventName, eventData });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else window.parent.postMessage(message, '*');
  };
  const digits = (name) => field(name).value.replace(/\\D/g, '');
  const findError = () => {
    if (field('saved').value) return '';
    if (digits('number').length !== 16) return '${write({ en: 'Your card number is incomplete.', es: 'El número de la tarjeta está incompleto.', ar: 'رقم البطاقة غير مكتمل.' })}';
    if (digits('expiry').length !== 4) return '${write({ en: 'Your card’s expiry date is incomplete.', es: 'La fecha de vencimiento está incompleta.', ar: 'تاريخ انتهاء البطاقة غير مكتمل.' })}';
    return digits('code').length < 3 ? '${write({ en: 'Your card’s security code is incomplete.', es: 'El código de seguridad está incompleto.', ar: 'رمز أمان البطاقة غير مكتمل.' })}' : '';
  };
  window.initStripe = ({ stripe }) => {
    if (!stripe || !stripe.publishableKey) return postEvent('stripe.configuration.error', { error: {} });
    document.body.hidden = false;
    postEvent('stripe.event.ready', { scrollHeight: document.documentElement.scrollHeight });
  };
  const showError = (message) => {
    field('error').textContent = message;
    return message ? { error: { message } } : {};
  };
  const askBank = () => new Promise((resolve) => {
    field('bank').hidden = false;
    field('confirm').focus();
    field('confirm').onclick = () => resolve('');
    field('refuse').onclick = () => resolve('${write({ en: 'Your bank needs you to confirm this card.', es: 'Tu banco necesita que confirmes esta tarjeta.', ar: 'يحتاج مصرفك إلى أن تؤكد هذه البطاقة.' })}');
  }).finally(() => { field('bank').hidden = true; });
  window.validateElements = async () => {
    const message = findError() || (digits('number') === '${cardWithBankStep}' ? await askBank() : '');
    postEvent('stripe.validateElements', showError(message));
  };
  window.getConfirmationToken = () => {
    const message = findError();
    if (message) return postEvent('stripe.confirmationToken', showError(message));
    const card = field('saved').value || digits('number');
    if (card === '${silentCard}') return;
    postEvent('stripe.confirmationToken', { confirmationToken: { id: 'card_' + card } });
  };
  window.updateElements = () => {};
  // A browser's page can't be called from outside; there the calls come as messages.
  window.addEventListener('message', ({ source, data }) => {
    const calls = { initStripe, validateElements, getConfirmationToken, updateElements };
    if (source === window.parent) calls[data.eventName]?.(data.eventData);
  });
  field('saved').onchange = ({ target }) => {
    field('card').hidden = target.value !== '';
    const name = target.value && 'Mia Walker';
    const billing_details = { name, address: { country: target.value && 'NZ' } };
    postEvent('stripe.event.change', { value: { payment_method: { billing_details } } });
  };`;

/** Replaces the payment service's page for card details. It doesn't send them anywhere. */
export const drawCardPage = (country: CountryName) =>
  drawPage(
    country,
    { en: 'Card payment', es: 'Pago con tarjeta', ar: 'الدفع بالبطاقة' },
    (write) => html`
      <link rel="stylesheet" href="/fonts/fonts.css" />
      <style>${raw(style)}</style>
      <body hidden>
        <label>${write({ en: 'Card', es: 'Tarjeta', ar: 'البطاقة' })}
          <select id="saved">
            <option value="">${write({ en: 'A new card', es: 'Una tarjeta nueva', ar: 'بطاقة جديدة' })}</option>
            <option value="4242424242424242">${write({ en: 'Visa ending in 4242', es: 'Visa terminada en 4242', ar: 'Visa تنتهي بـ 4242' })}</option>
          </select>
        </label>
        <div id="card">
          <label>${write({ en: 'Card number', es: 'Número de tarjeta', ar: 'رقم البطاقة' })}<input id="number" inputmode="numeric" placeholder="4242 4242 4242 4242" maxlength="19" dir="ltr" /></label>
          <div class="pair">
            <label>${write({ en: 'Expiry date', es: 'Vencimiento', ar: 'تاريخ الانتهاء' })}<input id="expiry" inputmode="numeric" placeholder="MM / YY" maxlength="7" dir="ltr" /></label>
            <label>${write({ en: 'Security code', es: 'Código (CVC)', ar: 'رمز الأمان' })}<input id="code" inputmode="numeric" placeholder="CVC" maxlength="4" dir="ltr" /></label>
          </div>
          <p id="error" role="alert"></p>
          <p>${write({ en: 'This is a demo: 4242 4242 4242 4242 is accepted, 4000 0000 0000 0002 is declined, and for 4000 0025 0000 3155 your bank asks you to confirm.', es: 'Esto es una demo: 4242 4242 4242 4242 se acepta, 4000 0000 0000 0002 se rechaza y con 4000 0025 0000 3155 tu banco te pide que confirmes.', ar: 'هذا عرض تجريبي: تُقبل \u20664242 4242 4242 4242\u2069، وتُرفض \u20664000 0000 0000 0002\u2069، ومع \u20664000 0025 0000 3155\u2069 يطلب مصرفك التأكيد.' })}</p>
        </div>
        <div id="bank" role="dialog" aria-labelledby="bank-title" hidden>
          <h1 id="bank-title">${write({ en: 'Confirm at your bank', es: 'Confirma en tu banco', ar: 'أكّد لدى مصرفك' })}</h1>
          <p>${write({ en: 'Your bank wants to know that it’s you who pays.', es: 'Tu banco quiere saber que eres tú quien paga.', ar: 'يريد مصرفك أن يتأكد أنك أنت من يدفع.' })}</p>
          <button id="confirm" class="main">${write({ en: 'It’s me', es: 'Soy yo', ar: 'هذا أنا' })}</button>
          <button id="refuse">${write({ en: 'Cancel', es: 'Cancelar', ar: 'إلغاء' })}</button>
        </div>
        <script>${raw(createScript(write))}</script>
      </body>`,
  );
