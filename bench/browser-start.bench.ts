import type { Page } from '@playwright/test';
import { type RunningApp, type StorageState, startApp } from '../e2e/app';
import { enter } from '../e2e/people';
import { median, report } from './measure';

const runs = 9;
const slowdown = Number(process.env.CPU_SLOWDOWN ?? 4);

/** The data that a browser has saved from an earlier visit. */
interface Visit {
  storageState: StorageState;
  session: Record<string, string>;
}

async function saveVisit(page: Page): Promise<Visit> {
  // Some data is saved shortly after the sign-in.
  await page.waitForTimeout(3_000);
  return {
    storageState: await page.context().storageState({ indexedDB: true }),
    session: await page.evaluate(() => ({ ...sessionStorage })),
  };
}

/** Milliseconds from the page's request until it shows the text, in a browser just started. */
async function timeToText(app: RunningApp, text: string, visit?: Visit): Promise<number> {
  const { page, close } = await app.freshBrowser(visit?.storageState);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript((saved) => Object.assign(sessionStorage, saved), visit?.session ?? {});
  await page.goto('/', { waitUntil: 'commit' });
  const handle = await page.waitForFunction((wanted) => {
    const shownText = document.getElementById('root')?.textContent ?? '';
    return shownText.includes(wanted) ? performance.now() : false;
  }, text);
  const time = Number(await handle.jsonValue());
  await close();
  return time;
}

async function run(): Promise<void> {
  report('Code that every start loads', `${process.env.START_SIZE} kB`, '-');
  const real = await startApp();
  const empty = await startApp({ staticFolder: process.env.EMPTY_APP_FOLDER });
  const visit = await saveVisit(await enter(real));
  const times = { empty: [] as number[], start: [] as number[], home: [] as number[] };
  // Measured in turns, so that other programs on the machine slow down all of them equally.
  for (let index = 0; index < runs; index += 1) {
    times.empty.push(await timeToText(empty, 'Drawn'));
    times.start.push(await timeToText(real, 'Trevalo'));
    times.home.push(await timeToText(real, 'Hi, Tane', visit));
  }
  const emptyTime = median(times.empty);
  const compare = (subject: string, all: number[], goal: number) => {
    const time = median(all);
    report(subject, `${time.toFixed(0)} ms`, '-');
    report('to the empty app', `${(time / emptyTime).toFixed(2)} x`, `at most ${goal} x`);
  };
  report(`Empty app, first text (CPU ${slowdown} times slower)`, `${emptyTime.toFixed(0)} ms`, '-');
  compare('First start, first text', times.start, 1.3);
  compare('Home of a remembered user', times.home, 2);
  await real.close();
  await empty.close();
}

run();
