import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { freeKickId, wheelId } from '../backend/content/games';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { openLink } from './inside';
import { enter } from './people';
import { getButton } from './shopping';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
  // Stores with this permission have a tab for activities.
  await app.demo('store', { storeId: '500340', permissions: 'CE' });
});
test.afterAll(() => app.close());

const getRow = (page: Page, id: number) => page.getByTestId(`game_row_${id}`);

/** Starts a game from the list. */
const playNow = (page: Page, id: number) =>
  getRow(page, id).getByRole('button', { name: 'Play now' }).click();

test('a user plays for points', async () => {
  const page = await enter(app);
  await openLink(page, 'Games');

  await test.step('spins the wheel, answers the question and gets the points', async () => {
    await getRow(page, wheelId).getByText('3 tries left').waitFor();
    await checkAccessibility(page);
    await playNow(page, wheelId);
    // The second press must not spend another try.
    await getButton(page, 'Spin the wheel').dblclick();
    await page.getByText('Nearly won!').waitFor();
    await getButton(page, 'Got it').click();
    await page.getByText('At eye level').click();
    await checkAccessibility(page);
    await getButton(page, 'Send answer').click();
    await page.getByText('You’ve earned 100 points.').waitFor();
    await page.getByText('You now have 2,560 points.').waitFor();
    await getButton(page, 'Got it').click();
    await getRow(page, wheelId).getByText('2 tries left').waitFor();
  });

  await test.step("plays on a game's own page, and the score counts", async () => {
    await playNow(page, freeKickId);
    await checkAccessibility(page);
    await getButton(page, 'Play now').click();
    const game = page.frameLocator('iframe');
    await game.getByRole('button', { name: 'Start' }).click();
    for (let ball = 0; ball < 5; ball += 1) {
      await game.getByRole('button', { name: 'Shoot', disabled: false }).click();
    }
    await game.getByRole('button', { name: 'Save score' }).click();
    await getButton(page, 'Back').click();
    await getRow(page, freeKickId).getByText('4 tries left').waitFor();
  });

  await test.step('sees the winners', async () => {
    await playNow(page, freeKickId);
    await page.getByText('Latest winners').click();
    await page
      .getByText(/- Tui Street Dairy$/)
      .first()
      .waitFor();
    await checkAccessibility(page);
    // The page below has buttons with the same text.
    const seeAll = page.getByText('See all').filter({ visible: true });
    assert.equal(await seeAll.count(), 3);
    await seeAll.last().click();
    await page.getByText(/- Pōhutukawa Café$/).waitFor();
  });
});
