import type { PermissionStatuses } from '#/platform/permissions/types';
import { RuntimePermission } from './runtime-permission';

const mockDevice = {
  check: jest.fn(),
  request: jest.fn(),
  openSettings: jest.fn(async () => {}),
};
const mockAlert = jest.fn();
jest.mock('#/platform/permissions', () => ({
  permissions: {
    groups: {},
    check: (names: unknown) => mockDevice.check(names),
    request: (names: unknown) => mockDevice.request(names),
    openSettings: () => mockDevice.openSettings(),
  },
}));
jest.mock('#/platform/alert', () => ({
  showAlert: (...inputs: unknown[]) => mockAlert(...inputs),
}));

const texts = {
  permission_settings_dialog_title: 'We need your permission',
  permission_settings_dialog_description: 'Please allow this in the settings.',
  permission_settings_dialog_open_settings: 'Open settings',
  permission_settings_dialog_cancel: 'Not now',
};

beforeEach(() => jest.clearAllMocks());

interface Case {
  name: string;
  found: PermissionStatuses;
  /** One for each request; the last one repeats. */
  answers?: PermissionStatuses[];
  granted: boolean;
  requests?: number;
  alerts?: number;
}

test.each<Case>([
  { name: 'a part of the photos is enough', found: { photos: 'limited' }, granted: true },
  {
    name: 'asks for both at once',
    found: { photos: 'denied', camera: 'denied' },
    answers: [{ photos: 'granted', camera: 'granted' }],
    granted: true,
    requests: 1,
  },
  {
    name: 'only what was asked for counts in the end',
    found: { photos: 'denied', camera: 'blocked' },
    answers: [{ photos: 'granted' }],
    granted: true,
    requests: 1,
  },
  {
    name: 'leads to the settings when the user has refused for good',
    found: { camera: 'denied' },
    answers: [{ camera: 'blocked' }],
    granted: false,
    requests: 1,
    alerts: 1,
  },
  { name: 'a device without a camera', found: { camera: 'unavailable' }, granted: false },
  {
    name: 'a dialog that is closed without an answer is shown three times',
    found: { camera: 'denied' },
    answers: [{ camera: 'denied' }],
    granted: false,
    requests: 3,
  },
])('$name', async ({ found, answers = [], granted, requests = 0, alerts = 0 }) => {
  mockDevice.check.mockResolvedValue(found);
  for (const answer of answers.slice(0, -1)) mockDevice.request.mockResolvedValueOnce(answer);
  mockDevice.request.mockResolvedValue(answers.at(-1));
  expect(await RuntimePermission(['camera', 'photos'], texts)).toEqual({ granted });
  expect(mockDevice.request).toHaveBeenCalledTimes(requests);
  expect(mockAlert).toHaveBeenCalledTimes(alerts);
});

test('requests nothing if no permission is needed, and returns false after an error of the device', async () => {
  expect(await RuntimePermission([], texts)).toEqual({ granted: true });
  expect(mockDevice.check).not.toHaveBeenCalled();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockDevice.check.mockRejectedValue(new Error('no answer'));
  expect(await RuntimePermission(['camera'], texts)).toEqual({ granted: false });
});
