import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type RunningApp, startApp } from './app';
import { getCards } from './shopping';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
beforeEach(() => app.demo('reset'));
after(() => app.close());

/** A tab of the bar at the bottom, which comes after the tabs of the screen. */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();

/** The owner of one store, in the app. */
async function signIn(): Promise<Page> {
  const page = await app.freshPage();
  await page.goto('/');
  await page.getByText('Log in', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Phone number' }).fill('0212223334');
  await page.getByRole('textbox', { name: 'Password' }).fill('Trevalo2026!');
  await page.getByText('Remember me').click();
  await page.getByRole('button', { name: 'Log in' }).last().click();
  // The day's first sign-in earns points.
  await page.getByRole('button', { name: 'Continue' }).click();
  await tab(page, 'Home').waitFor();
  return page;
}

describe('a signed-in user', () => {
  test('is still there after the page was loaded again', async () => {
    const page = await signIn();
    for (let time = 0; time < 3; time += 1) {
      await page.reload();
      await page.getByText('Hi, Tane').waitFor();
    }
    await page.context().close();
  });

  test('comes to every tab, and back to its beginning', async () => {
    const page = await signIn();
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    for (const name of ['Products', 'Opportunities', 'Rewards', 'Basket', 'Home']) {
      await tab(page, name).click();
      assert.equal(await tab(page, name).getAttribute('aria-selected'), 'true');
    }
    assert.deepEqual(errors, []);
    await page.context().close();
  });

  test('goes back through the app with the button of the browser', async () => {
    const page = await signIn();
    await tab(page, 'Products').click();
    await page.getByRole('tab', { name: 'Products', selected: true }).waitFor();
    await page.goBack();
    await page.getByText('Hi, Tane').waitFor();
    await page.getByRole('button', { name: /notifications/i }).click();
    await page.getByText('Hi, Tane').waitFor({ state: 'hidden' });
    await page.goBack();
    await page.getByText('Hi, Tane').waitFor();
    // The way forward leads nowhere.
    await page.goForward();
    await page.getByText('Hi, Tane').waitFor();
    await page.context().close();
  });

  test('sees all of the app when the window changes', async () => {
    const page = await signIn();
    for (const width of [320, 900, 412]) {
      await page.setViewportSize({ width, height: 700 });
      const frame = Math.min(width, 480);
      await page.waitForFunction(
        ([left = 0, right = 0]) => {
          const bar = document.querySelector('[data-testid=vw_tab_navigator]');
          const box = bar?.getBoundingClientRect();
          return (
            box &&
            Math.abs(box.left - left) < 2 &&
            Math.abs(box.right - right) < 2 &&
            Math.abs(box.bottom - innerHeight) < 2
          );
        },
        [(width - frame) / 2, (width + frame) / 2],
      );
    }
    await page.context().close();
  });

  test('reaches every button of a list when the window changes', async () => {
    const page = await signIn();
    await tab(page, 'Products').click();
    await page.getByRole('button', { name: 'Potato chips', exact: true }).click();
    await getCards(page).first().waitFor();
    for (const width of [320, 900, 412]) {
      await page.setViewportSize({ width, height: 700 });
      const edge = (width + Math.min(width, 480)) / 2;
      await page.waitForFunction((right) => {
        const button = document.querySelector('[data-testid=atb_button]:not([aria-hidden=true] *)');
        const box = button?.getBoundingClientRect();
        return box && box.right < right && box.right > right - 30;
      }, edge);
    }
    await page.context().close();
  });
});

test('a start without an answer says so, and the next one works', async () => {
  const page = await app.freshPage();
  await app.demo('fail', { path: '/translation', drop: true });
  await page.goto('/');
  await page.getByText('Something went wrong').waitFor();
  await app.demo('reset');
  await page.getByRole('button', { name: 'Close' }).last().click();
  await page.getByText('Log in', { exact: true }).waitFor();
  await page.context().close();
});
