import { after, before, test } from 'node:test';
import { checkAccess } from './access';
import { type RunningApp, startApp } from './app';
import { enter, field } from './people';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

test('an owner looks through the points of a store and gives some to the other one', async () => {
  const page = await enter(app, 'Mia');
  await page.getByTestId('btn_points').click();
  await page.getByText('Latest points').waitFor();
  await page.getByText('Daily login').waitFor();
  await page.getByText('Spend your points').waitFor();
  await checkAccess(page);
  await page.getByTestId('btn_secondary_link_btn_points_drawer_history').click();

  await page.getByText('+ 10 pts', { exact: true }).waitFor();
  await checkAccess(page);
  await page.getByTestId('vw_transfer_point_button').click();
  await field(page, 'transfer_points').fill('60');
  await checkAccess(page);
  await page.getByTestId('btn_transfer_points').click();
  await page.getByText('We’ll move 60 points').waitFor();
  await page.getByTestId('btn_transfer_confirm').click();
  await page.getByText('Your points are there').waitFor();
  await page.getByRole('button', { name: 'Go to home' }).click();
  await page.getByTestId('points_value').getByText('2,400', { exact: true }).waitFor();
});
