import type { Page } from '@playwright/test';
import { type RunningApp, startApp } from '../e2e/app';
import { openScreen } from '../e2e/inside';
import { enter, signIn } from '../e2e/people';
import { crisps, getButton, order } from '../e2e/shopping';
import { views } from '../src/hooks/navigation/routes';
import { median, report } from './measure';

const rounds = Number(process.env.ROUNDS ?? 3);
const slowdown = Number(process.env.CPU_SLOWDOWN ?? 4);
/** 400 kbit/s, in bytes. */
const bytesPerSecond = 50_000;

/** Time in which the user reads the confirmation of an order. */
const readingTimeMs = 3_000;

/** Simulates an old phone with a bad connection. */
async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 400,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
}

/** The last part of Home: it is rendered after the promotions and the catalogue. */
const suggestion = '[data-testid=vw_easy_and_frequent_container] [data-testid^=vw_container_]';
const promotion = '[data-testid=scroll_promotion_cards] [data-testid^=promotion_card_]';

/** Waits until the page has all of these elements. Returns the milliseconds since its start. */
async function waitForAll(page: Page, ...selectors: string[]): Promise<number> {
  const handle = await page.waitForFunction(
    (wanted) => wanted.every((one) => document.querySelector(one)) && performance.now(),
    selectors,
    { timeout: 120_000 },
  );
  return Number(await handle.jsonValue());
}

/** Returns the milliseconds from a press until the element that it opens can be pressed itself. */
async function timeUntilUsable(page: Page, button: string, wanted: string): Promise<number> {
  const start = await page.evaluate((selector) => {
    document.querySelector<HTMLElement>(selector)?.click();
    return performance.now();
  }, button);
  const handle = await page.waitForFunction((selector) => {
    const isUsable = [...document.querySelectorAll(selector)].some((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
    return isUsable && performance.now();
  }, wanted);
  return Number(await handle.jsonValue()) - start;
}

async function measureFirstSignIn(app: RunningApp): Promise<number> {
  const { page, close } = await app.freshBrowser();
  await slowDown(page);
  await page.goto('/', { waitUntil: 'commit' });
  const loginButton = page.getByTestId('btn_login_text');
  await loginButton.waitFor();
  const start = await page.evaluate(() => performance.now());
  await loginButton.click();
  await signIn(page, '0211234567');
  await page.getByRole('radio', { name: 'Harbour Street Dairy' }).click();
  await page.getByTestId('btn_confirm_store').click();
  const end = await waitForAll(page, promotion, suggestion);
  await close();
  return end - start;
}

async function measureNextStart(page: Page): Promise<number> {
  await page.goto('about:blank');
  await page.goto('/', { waitUntil: 'commit' });
  const time = await waitForAll(page, suggestion);
  await page.waitForTimeout(3_000);
  return time;
}

async function measureHomeAfterOrder(page: Page): Promise<number> {
  await order(page, crisps, 5);
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Place order').click();
  await page.getByRole('heading', { name: 'All done!' }).waitFor();
  await page.waitForTimeout(readingTimeMs);
  return timeUntilUsable(
    page,
    '[data-testid=go_to_homepage_modal]',
    '[data-testid=quick_action_button_home_page] [data-testid=svg_order_button_atom]',
  );
}

/** Measures the second visit to the history after an order, when it is loaded already. */
async function measureHistory(page: Page): Promise<number> {
  const visit = async () => {
    await openScreen(page, views.home);
    await page.getByText('Hi, Mia').waitFor();
    const start = await page.evaluate(() => performance.now());
    await openScreen(page, views.orderHistory);
    return (await waitForAll(page, '[data-testid=txt_date]')) - start;
  };
  await visit();
  const time = await visit();
  await openScreen(page, views.home);
  return time;
}

async function run(): Promise<void> {
  const app = await startApp();
  const page = await enter(app, 'Mia');
  // Some data is saved shortly after the sign-in.
  await page.waitForTimeout(5_000);
  await slowDown(page);
  const steps: [name: string, seconds: number, measure: () => Promise<number>][] = [
    ['All of Home after the first sign-in in a browser', 18, () => measureFirstSignIn(app)],
    ['"Suggested for you" after a start', 5, () => measureNextStart(page)],
    ['Home after an order, from the press', 1, () => measureHomeAfterOrder(page)],
    ['The history, opened again', 1, () => measureHistory(page)],
  ];
  const times = steps.map((): number[] => []);
  for (let round = 0; round < rounds; round += 1) {
    for (const [index, [, , measure]] of steps.entries()) times[index]?.push(await measure());
  }
  console.log(`400 kbit/s, 400 ms of delay, CPU ${slowdown} times slower:`);
  for (const [index, [name, seconds]] of steps.entries()) {
    const time = median(times[index] ?? []) / 1_000;
    report(name, `${time.toFixed(1)} s`, `at most ${seconds} s`);
  }
  await app.close();
}

run();
