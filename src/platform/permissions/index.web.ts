import type { PermissionName, PermissionStatus, Permissions } from './types';

const notificationStatuses: Record<NotificationPermission, PermissionStatus> = {
  default: 'denied',
  denied: 'blocked',
  granted: 'granted',
};

/** A browser asks by itself when a page wants to use the camera, and hands out files one by one. */
function getStatus(name: PermissionName): PermissionStatus {
  if (name !== 'notifications') return 'granted';
  if (!('Notification' in globalThis)) return 'unavailable';
  return notificationStatuses[Notification.permission];
}

const getStatuses = (names: readonly PermissionName[]) =>
  Object.fromEntries(names.map((name) => [name, getStatus(name)]));

export const permissions: Permissions = {
  groups: { STORAGE: [], CAMERA: [] },
  check: async (names) => getStatuses(names),
  async request(names) {
    const isAsked = names.includes('notifications') && 'Notification' in globalThis;
    if (isAsked) await Notification.requestPermission();
    return getStatuses(names);
  },
};
