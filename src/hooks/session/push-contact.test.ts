import { CacheService } from '#/api/cache-service';
import { clearLocalStorage } from '#/api/storage';
import { reports, resetPhone } from '#/testing/outside-services';
import { registeredUserOnAirship, signoutUserFromAirship, startPush } from './push-contact';

jest.mock('#/platform/build-config', () => ({
  buildConfig: { API_SITE_ID: '19', AIRSHIP_APP_KEY: 'key', AIRSHIP_SECRET_KEY: 'secret' },
}));

const getCalls = () => reports.map(([call]) => call);
const finish = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  resetPhone();
  clearLocalStorage();
  CacheService.deleteCache('airshipChannelId');
});

test('the service starts once on each installation, and asks the user', async () => {
  await startPush();
  await startPush();
  await finish();
  expect(getCalls()).toEqual([
    'takeOff',
    'setUserNotificationsEnabled',
    'enableUserNotifications',
    'waitForChannelId',
  ]);
  expect(reports[0]?.[1]).toMatchObject({ default: { appKey: 'key' }, site: 'eu' });
  expect(CacheService.getCache('airshipChannelId')).toBe('channel-1');
});

test('a user who was signed in before the app had the service gets notifications, too', async () => {
  await registeredUserOnAirship('0211234567');
  await finish();
  expect(getCalls()[0]).toBe('takeOff');
  expect(reports).toContainEqual(['identify', '0211234567']);
  signoutUserFromAirship();
  await finish();
  expect(getCalls().at(-1)).toBe('reset');
});
