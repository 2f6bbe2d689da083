import { html, raw } from 'hono/html';

const style = `
  body { margin: 0; font: 16px/1.5 system-ui, sans-serif; color: #171717; }
  label { display: block; margin-bottom: 1rem; font-weight: 600; }
  input, select { box-sizing: border-box; width: 100%; margin-top: 0.25rem; padding: 0.7rem; border: 1px solid #89959f; border-radius: 8px; background: #fff; font: inherit; }
  .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 1rem; }
  p { color: #4d5256; }`;

// The four functions that the app calls, and the messages that it waits for.
const script = `
  const field = (name) => document.getElementById(name);
  const tell = (eventName, eventData = {}) => {
    const message = JSON.stringify({ eventName, eventData });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else window.parent.postMessage(message, '*');
  };
  const digits = (name) => field(name).value.replace(/\\D/g, '');
  const findProblem = () => {
    if (field('saved').value) return '';
    if (digits('number').length !== 16) return 'Your card number is incomplete.';
    if (digits('expiry').length !== 4) return 'Your card’s expiry date is incomplete.';
    return digits('code').length < 3 ? 'Your card’s security code is incomplete.' : '';
  };
  window.initStripe = ({ stripe }) => {
    if (!stripe || !stripe.publishableKey) return tell('stripe.configuration.error', { error: {} });
    document.body.hidden = false;
    tell('stripe.event.ready', { scrollHeight: document.documentElement.scrollHeight });
  };
  window.validateElements = () => {
    const message = findProblem();
    tell('stripe.validateElements', message ? { error: { message } } : {});
  };
  window.getConfirmationToken = () => {
    const message = findProblem();
    if (message) return tell('stripe.confirmationToken', { error: { message } });
    const card = field('saved').value || digits('number');
    tell('stripe.confirmationToken', { confirmationToken: { id: 'card_' + card } });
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
    tell('stripe.event.change', { value: { payment_method: { billing_details } } });
  };`;

/** Stands in for the page on which the payment service takes the card. It sends the card nowhere. */
export const cardPage = html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Card payment</title>
    <style>${raw(style)}</style>
    <body hidden>
      <label>Card
        <select id="saved">
          <option value="">A new card</option>
          <option value="4242424242424242">Visa ending in 4242</option>
        </select>
      </label>
      <div id="card">
        <label>Card number<input id="number" inputmode="numeric" placeholder="4242 4242 4242 4242" maxlength="19" /></label>
        <div class="pair">
          <label>Expiry date<input id="expiry" inputmode="numeric" placeholder="MM / YY" maxlength="7" /></label>
          <label>Security code<input id="code" inputmode="numeric" placeholder="CVC" maxlength="4" /></label>
        </div>
        <p>This is a demo: 4242 4242 4242 4242 is accepted, 4000 0000 0000 0002 is declined.</p>
      </div>
      <script>${raw(script)}</script>
    </body>
  </html>`;
