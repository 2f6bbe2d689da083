import type { Page } from '@playwright/test';
import { rangeProducts } from '../backend/catalogue/range';
import { checkAccessibility } from './accessibility';
import { dropResponse, type RunningApp } from './app';
import { waitUntil } from './wait';

export const crisps = 'Crunela Ready Salted, 150 g x 12';
export const drinks = 'Pacera Lemon, 750 ml x 12';
export const nuts = 'Nutmere Salted Peanuts, 150 g x 12';

export const openBasket = (page: Page) => page.getByRole('tab', { name: 'Basket' }).click();
/** Waits until the basket's tab shows this number of cases. */
export const expectInBasket = (page: Page, count: number) =>
  page.getByRole('tab', { name: 'Basket' }).getByText(String(count), { exact: true }).waitFor();

export const getButton = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true });
export const total = (page: Page) => page.getByTestId('txt_basket_total');

/** Selects elements of the visible screen, because the tabs behind it are rendered too. */
export const inFront = (page: Page) => page.locator(':not([aria-hidden=true] *)');
export const getCards = (page: Page) => page.getByTestId(/^vw_container_\d+$/).and(inFront(page));

/**
 * Finds a product by its name, adds this many cases to the basket and opens it. Returns the
 * product's id.
 */
export async function order(page: Page, label: string, cases: number) {
  const product = rangeProducts.find(({ name, size }) => `${name}, ${size}` === label);
  await getButton(page, 'Search').click();
  await page
    .getByTestId('txt_search_input')
    // The field of the previous search may still be there for a moment.
    .and(inFront(page))
    .fill(product?.name ?? '');
  const card = page.getByTestId(`vw_container_${product?.id}`).and(inFront(page));
  await card.waitFor();
  for (let count = 1; count < cases; count += 1) {
    await card.getByRole('button', { name: 'Increase quantity' }).click();
  }
  await card.getByRole('button', { name: 'Add' }).click();
  await openBasket(page);
  return product?.id;
}

/**
 * Reads an amount in hundredths of the currency. Some have a label, as in "2 products : $ 5.00".
 */
export const readAmount = async (text: Promise<string>) =>
  Number((await text).replace(/^.* : /s, '').replace(/\D/g, ''));

export const readTotal = (page: Page) => readAmount(total(page).innerText());

/** A basket is priced a moment after a press: waits until its total is the right one. */
export const waitForTotal = (page: Page, isRight: (amount: number) => boolean): Promise<number> =>
  waitUntil(
    () => readTotal(page),
    isRight,
    (amount) => `The total stays at ${amount}`,
  );

export async function payOnAccount(page: Page): Promise<void> {
  await getButton(page, 'Choose').click();
  await page.getByRole('radio', { name: 'On account' }).click();
  await checkAccessibility(page);
  await getButton(page, 'Confirm').click();
}

export interface SentOrder {
  totalPrice: number;
  totalTax: number;
  cartItems: { isPromotional: boolean; quantity: number; orderLineTypeCode?: string }[];
}

/** Places the order of the checkout and returns the request. */
export async function placeOrder(page: Page): Promise<SentOrder[]> {
  const sent = page.waitForRequest(
    (request) => request.method() === 'POST' && /\/orders?$/.test(request.url()),
  );
  const button = page.getByTestId(/^(cv_checkout_button|btn_place_order)$/);
  await button.scrollIntoViewIfNeeded();
  await button.click();
  return (await sent).postDataJSON();
}

/** Adds up the orders in hundredths of the currency. */
export const sumOrders = (orders: SentOrder[], key: 'totalPrice' | 'totalTax' = 'totalPrice') =>
  orders.reduce((sum, sent) => sum + Math.round(sent[key] * 100), 0);

/** Returns a function that reads the store's orders from the backend, independently of the app. */
export function watchOrders(app: RunningApp, page: Page) {
  let headers: Record<string, string> = {};
  page.on('request', (request) => {
    const sent = request.headers();
    if (sent.storeid && sent.authorization) headers = sent;
  });
  return async (): Promise<{ count: number; newestTotal: number }> => {
    const address = `${app.url}/api/v2/order?orderType=ALL`;
    const response = await page.request.get(address, { headers });
    const { metadata, orders } = await response.json();
    return { count: metadata.totalItems, newestTotal: Math.round(orders[0].totalPrice * 100) };
  };
}

/**
 * Lets the next order succeed, but drops its response, and also that of the next request for the
 * history.
 */
export async function dropNextResponse(page: Page, { isHistoryLost = true } = {}): Promise<void> {
  const history = /\/order(s\/oms)?\?.*orderType=ALL/;
  await dropResponse(page, /\/orders?$/, isHistoryLost ? history : undefined);
}
