import type { PermissionName, PermissionStatus, Permissions } from './types';

const hasNotifications = 'Notification' in globalThis;

const notificationStatuses: Record<NotificationPermission, PermissionStatus> = {
  default: 'denied',
  denied: 'blocked',
  granted: 'granted',
};

/** A browser asks by itself when a page wants to use the camera, and hands out files one by one. */
function getStatus(name: PermissionName): PermissionStatus {
  if (name !== 'notifications') return 'granted';
  return hasNotifications ? notificationStatuses[Notification.permission] : 'unavailable';
}

const getStatuses = (names: readonly PermissionName[]) =>
  Object.fromEntries(names.map((name) => [name, getStatus(name)]));

export const permissions: Permissions = {
  groups: { STORAGE: [], CAMERA: [] },
  hasNotifications,
  check: async (names) => getStatuses(names),
  async request(names) {
    if (hasNotifications && names.includes('notifications')) await Notification.requestPermission();
    return getStatuses(names);
  },
};
