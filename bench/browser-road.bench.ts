import type { CDPSession, Page } from 'playwright-core';
import { startApp } from '../e2e/app';
import { openScreen } from '../e2e/inside';
import { enter } from '../e2e/people';
import { getButton, openBasket, order, total } from '../e2e/shopping';
import { views } from '../src/hooks/navigation/routes';
import { middle, report } from './measure';

const rounds = 10;
/** So many at either end are compared: the first round of all also loads the screens. */
const compared = 4;

/** What an owner does over and over, each step until its screen is there. */
const road: Record<string, (page: Page) => Promise<void>> = {
  'Finding and adding a product': (page) => order(page, 'Crunela Ready Salted, 150 g x 12', 5),
  'The basket': async (page) => {
    await openBasket(page);
    await total(page).waitFor();
  },
  'The checkout': async (page) => {
    await getButton(page, 'Checkout').click();
    await getButton(page, 'Place order').waitFor();
  },
  'The order': async (page) => {
    await getButton(page, 'Place order').click();
    await page.getByRole('heading', { name: 'All done!' }).waitFor();
  },
  'Back to Home': async (page) => {
    await getButton(page, 'Go to home').click();
    await page.getByText('Hi, Mia').waitFor();
  },
  'The history': async (page) => {
    await openScreen(page, views.orderHistory);
    await page.getByTestId('txt_date').first().waitFor();
  },
  'Home again': async (page) => {
    await openScreen(page, views.home);
    await page.getByText('Hi, Mia').waitFor();
  },
};

async function readMemory(page: Page, session: CDPSession): Promise<number> {
  // What the last step has left to do, and to draw, is no longer held by then.
  await page.waitForTimeout(2000);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize;
}

async function run(): Promise<void> {
  const app = await startApp();
  const page = await enter(app, 'Mia');
  const session = await page.context().newCDPSession(page);
  const times: Record<string, number[]> = {};
  const memory: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    for (const [name, walk] of Object.entries(road)) {
      const start = performance.now();
      await walk(page);
      times[name] = [...(times[name] ?? []), performance.now() - start];
    }
    memory.push(await readMemory(page, session));
  }
  const [first = 0] = memory;
  const held = (memory.at(-1) ?? 0) / first;
  report(
    `Memory after ${rounds} orders, to that after the first`,
    `${held.toFixed(2)} x`,
    'at most 1.1 x',
  );
  for (const [name, all] of Object.entries(times)) {
    const early = middle(all.slice(1, 1 + compared));
    const late = middle(all.slice(-compared));
    report(`${name}, late to early`, `${(late / early).toFixed(2)} x`, 'about 1 x');
  }
  await app.close();
}

run();
