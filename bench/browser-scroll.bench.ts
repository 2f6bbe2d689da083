import { chromium, type Page } from '@playwright/test';
import { startBackend } from '../backend/server';
import { median, report } from './measure';

const runs = 5;
const slowdown = Number(process.env.CPU_SLOWDOWN ?? 4);
const windowSize = { width: 412, height: 915 };
/** Points a second, as after a firm flick. */
const speed = 4_000;
const distance = 20_000;

interface Scrolling {
  longestFrame: number;
  blankRows: number;
  scrolled: number;
}

/** Measures every frame of the page and saves the results in `window.frameStats`. */
function watchFrames(page: Page): Promise<void> {
  return page.evaluate((windowHeight) => {
    const frameStats = {
      longestFrame: 0,
      blankRows: 0,
      scrolled: 0,
      frameEnded(last: number, now: number) {
        frameStats.longestFrame = Math.max(frameStats.longestFrame, now - last);
        requestAnimationFrame((next) => frameStats.frameEnded(now, next));
      },
    };
    requestAnimationFrame((first) => frameStats.frameEnded(first, first));
    // Runs before the list handles the event, so it measures what the user currently sees.
    window.addEventListener(
      'scroll',
      ({ target }) => {
        const rows = [...document.querySelectorAll('[data-testid=row]')].map((row) =>
          row.getBoundingClientRect(),
        );
        const visibleHeight = rows.reduce(
          (sum, { top, bottom }) =>
            sum + Math.max(0, Math.min(bottom, windowHeight) - Math.max(top, 0)),
          0,
        );
        const rowHeight = rows.reduce((sum, { height }) => sum + height, 0) / rows.length;
        const blank = Math.round((windowHeight - visibleHeight) / rowHeight);
        frameStats.blankRows = Math.max(frameStats.blankRows, blank);
        frameStats.scrolled = target instanceof Element ? target.scrollTop : 0;
      },
      true,
    );
    Object.assign(window, { frameStats });
  }, windowSize.height);
}

async function scroll(page: Page): Promise<Scrolling> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await watchFrames(page);
  await session.send('Input.synthesizeScrollGesture', {
    x: windowSize.width / 2,
    y: windowSize.height / 2,
    yDistance: -distance,
    speed,
    gestureSourceType: 'mouse',
  });
  return page.evaluate('({ ...frameStats, frameEnded: undefined })');
}

async function run(): Promise<void> {
  const backend = await startBackend({ port: 0, staticFolder: process.env.STATIC_FOLDER });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  const all: Scrolling[] = [];
  for (let index = 0; index < runs; index += 1) {
    const page = await browser.newPage({ viewport: windowSize });
    await page.goto(`${backend.url}/?rows`);
    await page.getByText('Product 1', { exact: true }).waitFor();
    const result = await scroll(page);
    if (result.scrolled < distance / 2) throw new Error(`The list stopped at ${result.scrolled}.`);
    all.push(result);
    await page.close();
  }
  // Other programs on the machine sometimes delay a frame. If the list causes the delay, it happens
  // every time.
  const medianOf = (key: keyof Scrolling) => median(all.map((result) => result[key]));
  report(
    `List of 5,000 rows, longest frame (CPU ${slowdown} times slower)`,
    `${medianOf('longestFrame').toFixed(0)} ms`,
    'at most 50 ms',
  );
  report('List of 5,000 rows, blank rows at once', String(medianOf('blankRows')), '0');
  await browser.close();
  await backend.close();
}

run();
