import { act } from '@testing-library/react-native';
import { AccountAPI } from '#/api/endpoints/account';
import { removeLocalItem } from '#/api/storage';
import { toastHost } from '#/hooks/ui/toast-host';
import { permissions } from '#/platform/permissions';
import type { PermissionStatus } from '#/platform/permissions/types';
import { renderHookInApp } from '#/testing/render';
import type { CustomerRecord } from '#/types/account';
import { useSettingNotification } from './use-setting-notification';

const mockAlert = jest.fn();
jest.mock('#/platform/alert', () => ({
  showAlert: (...inputs: unknown[]) => mockAlert(...inputs),
}));

const update = jest.spyOn(AccountAPI, 'updateAccount');
const showToast = jest.spyOn(toastHost, 'show');
const check = jest.spyOn(permissions, 'check');
const request = jest.spyOn(permissions, 'request');

const getToasts = () => showToast.mock.calls.map(([{ type }]) => type);
const getSent = () => update.mock.calls.map(([changes]) => changes);

beforeEach(() => {
  jest.clearAllMocks();
  removeLocalItem('permissionNotification');
  update.mockResolvedValue({ status: 200, data: { customers: { id: 'C1' } } } as never);
});

async function start(phone: PermissionStatus, customer: CustomerRecord) {
  check.mockResolvedValue({ notifications: phone });
  const rendered = renderHookInApp(() => useSettingNotification(), {
    user: { userDetail: { customers: { id: 'C1', ...customer } as object } },
  });
  await act(async () => {});
  return rendered;
}

test.each<[PermissionStatus, string | undefined, string[] | undefined, boolean]>([
  ['granted', 'orders;noPushNotificationOnDevice', ['orders'], true],
  ['granted', undefined, undefined, true],
  ['blocked', undefined, ['noPushNotificationOnDevice'], false],
  ['blocked', 'orders', undefined, false],
])('push on a phone with the permission %s and %s in the account', async (...row) => {
  const [phone, pushNotificationPermission, sent, isOn] = row;
  const { result } = await start(phone, { preferences: { pushNotificationPermission } });
  expect(result.current.isNotificationSwitchEnabled).toBe(isOn);
  expect(getSent()).toEqual(sent ? [{ notificationSettings: { PushNotification: sent } }] : []);
  const toast = isOn ? 'pushNotificationsOnBanner' : 'pushNotificationsOffBanner';
  expect(getToasts()).toEqual(sent ? [toast] : []);
});

test('text messages are off only after the account has been updated', async () => {
  const { result } = await start('blocked', {
    preferences: { smsPermission: true, pushNotificationPermission: '' },
  });
  update.mockRejectedValueOnce(new Error('No response'));
  await act(async () => result.current.onSwitchPress());
  expect(result.current.isSwitchEnabled).toBe(true);
  expect(getToasts()).toEqual(['error']);

  // The second press comes before anything is re-rendered.
  await act(async () => {
    result.current.onSwitchPress();
    result.current.onSwitchPress();
  });
  expect(result.current.isSwitchEnabled).toBe(false);
  expect(getSent().slice(1)).toEqual([{ notificationSettings: { SMS: [] } }]);
});

test('the permission is requested once; afterwards it can only be changed in the phone’s settings', async () => {
  const { result } = await start('denied', { preferences: { pushNotificationPermission: '' } });
  request.mockResolvedValue({ notifications: 'denied' });
  const press = () => act(async () => result.current.onNotificationSwitchPress());
  await press();
  await press();
  expect(request).toHaveBeenCalledTimes(1);
  expect(mockAlert).toHaveBeenCalledTimes(2);
  expect(result.current.isNotificationSwitchEnabled).toBe(false);
});
