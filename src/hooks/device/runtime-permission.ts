import { showAlert } from '#/platform/alert';
import { permissions } from '#/platform/permissions';
import type {
  PermissionName,
  PermissionStatus,
  PermissionStatuses,
} from '#/platform/permissions/types';

export interface PermissionTexts {
  permission_settings_dialog_title: string;
  permission_settings_dialog_description: string;
  permission_settings_dialog_open_settings: string;
  permission_settings_dialog_cancel: string;
}

/**
 * A permission dialog that the user closes without an answer can be shown again, but only a limited
 * number of times.
 */
const maxRequests = 3;

const granted: (PermissionStatus | undefined)[] = ['granted', 'limited'];

const namesWith = (statuses: PermissionStatuses, wanted: PermissionStatus) =>
  (Object.keys(statuses) as PermissionName[]).filter((name) => statuses[name] === wanted);

function offerSettings(texts: PermissionTexts): void {
  showAlert(texts.permission_settings_dialog_title, texts.permission_settings_dialog_description, [
    {
      text: texts.permission_settings_dialog_open_settings,
      onPress: () => void permissions.openSettings?.().catch(() => {}),
    },
    { text: texts.permission_settings_dialog_cancel },
  ]);
}

/**
 * Requests the permissions for an action, such as `RuntimePermission.PERMISSIONS.CAMERA`. A
 * permanently denied one can only be changed in the system settings, so the user is offered to open
 * them.
 */
export async function RuntimePermission(
  names: readonly PermissionName[] | undefined,
  texts: PermissionTexts,
): Promise<{ granted: boolean }> {
  if (!names?.length) return { granted: true };
  try {
    let statuses = await permissions.check(names);
    for (let requests = 0; ; requests += 1) {
      if (Object.values(statuses).every((status) => granted.includes(status))) {
        return { granted: true };
      }
      const open = namesWith(statuses, 'denied');
      if (open.length === 0 || requests === maxRequests) break;
      statuses = await permissions.request(open);
    }
    if (namesWith(statuses, 'blocked').length > 0) offerSettings(texts);
  } catch (error) {
    console.warn('The device could not be asked for a permission.', error);
  }
  return { granted: false };
}

RuntimePermission.PERMISSIONS = permissions.groups;
