import { chromium, type Page } from '@playwright/test';
import { startBackend } from '../backend/server';
import { median, report } from './measure';
import { press } from './press';

const presses = 15;
const slowdown = Number(process.env.CPU_SLOWDOWN ?? 4);

/**
 * Measures a press by test ids. The first product is sold out, so the buttons of the second one are
 * used.
 */
const pressId = (page: Page, button: string, changing: string) =>
  press(page, `[data-testid=${button}]`, `[data-testid=${changing}]`, 1);

async function measureFilters(page: Page, url: string): Promise<void> {
  await page.goto(`${url}/?filters`);
  await page.getByTestId('filter_icon').waitFor();
  await page.waitForTimeout(1000);
  const count = 'btn_Showfilter';
  const openings: number[] = [];
  const changes: number[] = [];
  for (let opening = 0; opening < 5; opening += 1) {
    openings.push(await pressId(page, 'filter_icon', count));
    await page.waitForTimeout(1000);
    for (const brand of [1, 2, 3]) {
      changes.push(await pressId(page, `vw_filterItemContainerbrand-${brand}`, count));
      await page.waitForTimeout(300);
    }
    await page.keyboard.press('Escape');
    await page.waitForTimeout(300);
  }
  const goal = 'at most 100 ms';
  report('The filter sheet of 5,000 products opens', `${median(openings).toFixed(0)} ms`, goal);
  report('Its count after a choice', `${median(changes).toFixed(0)} ms`, goal);
}

async function run(): Promise<void> {
  const backend = await startBackend({ port: 0, staticFolder: process.env.STATIC_FOLDER });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${backend.url}/?products&design=new`);
  await page.getByTestId('atb_button').first().waitFor();
  await page.waitForTimeout(1000);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const steps: number[] = [];
  const additions: number[] = [];
  for (let count = 0; count < presses; count += 1) {
    steps.push(await pressId(page, 'atb_qty_increase_press', 'atb_quantity_text'));
    await page.waitForTimeout(200);
    additions.push(await pressId(page, 'atb_button', 'badge'));
    await page.waitForTimeout(200);
  }
  const goal = 'at most 50 ms';
  const conditions = `of 5,000 products (CPU ${slowdown} times slower)`;
  report(`Plus in a list ${conditions}`, `${median(steps).toFixed(0)} ms`, goal);
  report('The badge after a press on "Add" there', `${median(additions).toFixed(0)} ms`, goal);

  await measureFilters(page, backend.url);
  await browser.close();
  await backend.close();
}

run();
