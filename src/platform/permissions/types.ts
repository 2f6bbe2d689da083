export type PermissionName = 'camera' | 'photos' | 'notifications';

/**
 * `denied` can still be asked for; `blocked` only the user can change, in the system's settings.
 * `limited` is a part, such as some photos; `unavailable` is what this device doesn't have.
 */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export type PermissionStatuses = Partial<Record<PermissionName, PermissionStatus>>;

export interface Permissions {
  /** Permissions that an action needs here; empty where the system needs or asks nothing. */
  groups: Record<'STORAGE' | 'CAMERA', readonly PermissionName[]>;
  /** Whether the app can show notifications here at all. */
  hasNotifications: boolean;
  check(names: readonly PermissionName[]): Promise<PermissionStatuses>;
  /** Shows the system's own question for each permission; a refusal is a status, not an error. */
  request(names: readonly PermissionName[]): Promise<PermissionStatuses>;
  /** Opens the app's page in the system's settings; a browser lets no page do that. */
  openSettings?(): Promise<void>;
}
