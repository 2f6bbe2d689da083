import { chromium } from 'playwright-core';
import { startBackend } from '../backend/server';
import { report } from './measure';

const runs = 9;
const slowdown = Number(process.env.CPU_SLOWDOWN ?? 4);

/** Milliseconds from the page's request to the first text on the screen, in a fresh browser profile. */
async function timeToFirstText(url: string): Promise<number> {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await page.goto(url, { waitUntil: 'commit' });
    const handle = await page.waitForFunction(() => {
      const drawn = document.getElementById('root')?.textContent?.trim();
      return drawn ? performance.now() : false;
    });
    return Number(await handle.jsonValue());
  } finally {
    await browser.close();
  }
}

function median(times: number[]): number {
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
}

async function run(): Promise<void> {
  const real = await startBackend({ port: 0, staticFolder: process.env.STATIC_FOLDER });
  const empty = await startBackend({ port: 0, staticFolder: process.env.EMPTY_APP_FOLDER });
  const times: { real: number[]; empty: number[] } = { real: [], empty: [] };
  for (let index = 0; index < runs; index += 1) {
    times.empty.push(await timeToFirstText(empty.url));
    times.real.push(await timeToFirstText(real.url));
  }
  const emptyTime = median(times.empty);
  const realTime = median(times.real);
  report(`Empty app, first text (CPU ${slowdown} times slower)`, `${emptyTime.toFixed(0)} ms`, '-');
  report('This app, first text', `${realTime.toFixed(0)} ms`, '-');
  report('This app to the empty one', `${(realTime / emptyTime).toFixed(2)} x`, 'at most 1.3 x');
  await real.close();
  await empty.close();
}

run();
