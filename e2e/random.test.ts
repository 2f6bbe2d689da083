import assert from 'node:assert/strict';
import { startApp, test } from './app';
import { getCurrentRoute } from './inside';
import { closePoints, signIn, tane } from './people';

// Kept in the environment, since each worker loads this file again and expects the same title.
process.env.SEED ??= String(Date.now() % 1_000_000);
const { SEED, SECONDS = '120' } = process.env;

/** Creates pseudo-random numbers, which are the same for the same seed (mulberry32). */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

interface Target {
  name: string;
  x: number;
  y: number;
  isField: boolean;
}

interface View {
  text: string;
  targets: Target[];
}

/** Runs in the page. Returns its text and the elements that a user can press. */
function readView(): View {
  const parts = '[role=button],[role=tab],[role=link],[role=radio],[role=checkbox],[role=switch]';
  const targets: Target[] = [];
  for (const element of document.querySelectorAll<HTMLElement>(
    `${parts},a,button,input,textarea`,
  )) {
    const { left, top, width, height } = element.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    const isOff = element.ariaDisabled === 'true' || element.matches(':disabled');
    if (isOff || !element.contains(document.elementFromPoint(x, y))) continue;
    const name = element.ariaLabel ?? element.textContent.replace(/\s+/g, ' ').slice(0, 60);
    targets.push({ name, x, y, isField: element.matches('input,textarea') });
  }
  return { text: document.body.textContent, targets };
}

/**
 * Prevents links to phone numbers and mail addresses: after one, a headless browser soon stops
 * passing presses on to the page, which looks like a frozen app.
 */
const keepLinksInside = `navigation.addEventListener('navigate', (event) => {
  if (/^(tel|mailto|sms):/.test(event.destination.url)) event.preventDefault();
});`;

/**
 * Maximum number of consecutive presses that change nothing on the page. More can't be a
 * coincidence.
 */
const maxUnchangedPresses = 25;
/** Milliseconds without anything to press. The machine may be busy with other tests. */
const maxWaitMs = 40_000;
/** Number of presses on one page after which the test leaves it. */
const maxPressesPerPage = 30;
const exits = /^(Back|Close|Cancel|OK|Home|Continue|Skip|Not now|Go to home)$/;

test(`random presses lead to neither an error nor a dead end (SEED=${SEED})`, async () => {
  const random = createRandom(Number(SEED));
  const pick = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)];
  const app = await startApp();
  const page = await app.freshPage();
  const presses: string[] = [];
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  page.context().on('page', (other) => other.close().catch(() => {}));
  await page.addInitScript(keepLinksInside);

  async function enter(): Promise<void> {
    await app.demo('reset');
    await page.goto('/');
    await page.getByTestId('btn_login_text').click();
    await signIn(page, tane);
    await closePoints(page);
    await page.getByText('Hi, Tane').waitFor();
  }

  /** Waits until the page has stopped changing. Some pages never do. */
  async function settle(): Promise<View> {
    const end = Date.now() + maxWaitMs;
    let view = await page.evaluate(readView);
    for (let count = 0; count < 20 || view.targets.length === 0; count += 1) {
      assert.ok(Date.now() < end, 'Nothing can be pressed');
      await page.waitForTimeout(100);
      const next = await page.evaluate(readView);
      if (next.targets.length > 0 && JSON.stringify(next) === JSON.stringify(view)) break;
      view = next;
    }
    return view;
  }

  try {
    await enter();
    const end = Date.now() + Number(SECONDS) * 1_000;
    let view = await settle();
    let unchangedPresses = 0;
    let pressesOnPage = 0;
    let route = await getCurrentRoute(page);
    while (Date.now() < end) {
      const exitButtons = view.targets.filter(({ name }) => exits.test(name));
      const target = pick(
        pressesOnPage > maxPressesPerPage && exitButtons.length > 0 ? exitButtons : view.targets,
      );
      assert.ok(target);
      presses.push(`${route}: ${target.name}`);
      await page.mouse.click(target.x, target.y);
      if (target.isField) await page.keyboard.type(pick(['7', 'cola', 'ana@example.com']) ?? '');
      const next = await settle();
      unchangedPresses = next.text === view.text ? unchangedPresses + 1 : 0;
      assert.ok(
        unchangedPresses < maxUnchangedPresses,
        `${maxUnchangedPresses} presses have changed nothing`,
      );
      view = next;
      const nextRoute = await getCurrentRoute(page);
      pressesOnPage = nextRoute === route ? pressesOnPage + 1 : 0;
      route = nextRoute;
      assert.ok(pressesOnPage < 3 * maxPressesPerPage, `Nothing leads out of ${route}`);
      assert.deepEqual(errors, []);
      // A random press may have signed the user out.
      if (await page.getByTestId('btn_login_text').isVisible()) await enter();
    }
    test.info().annotations.push({ type: 'note', description: `${presses.length} presses` });
  } catch (error) {
    const last = presses.slice(-20).join('\n  ');
    throw new Error(`SEED=${SEED}, after ${presses.length} presses, the last ones:\n  ${last}`, {
      cause: error,
    });
  } finally {
    await app.close();
  }
});
