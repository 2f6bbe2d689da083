import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { enter } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

test('a user earns points with a survey and a video, even if the first report fails', async () => {
  const page = await enter(app);
  await page.getByRole('tab', { name: 'Opportunities' }).click();
  await page.getByRole('tab', { name: 'Activities' }).click();
  await page.getByText('Answer surveys').waitFor();
  await checkAccessibility(page);

  await page.getByTestId('survey_feedback_survey-delivery').click();
  const survey = page.frameLocator('iframe');
  for (const question of ['Was it on time?', 'Was everything there?', 'Was the driver friendly?']) {
    await survey.getByRole('group', { name: question }).getByLabel('Yes').check();
  }
  await app.demo('fail', { path: '/activit', status: 500, times: 1 });
  await survey.getByRole('button', { name: 'Send' }).click();
  await page.getByText('We couldn’t do that').waitFor();
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('You’ve earned 50 points.').waitFor();
  await page.getByText('You now have 2,510 points.').waitFor();
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByTestId('survey_card_survey-delivery').getByText('Done').waitFor();

  await page.getByTestId('activity_card_video-snacks').click();
  await page.getByTestId('play-icon-video-snacks').click();
  await page.getByText('Thanks for watching!').waitFor();
  await page.getByText('You now have 2,525 points.').waitFor();
});
