import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking, Platform } from 'react-native';
import type { PermissionName, PermissionStatus, PermissionStatuses, Permissions } from './types';

type Answer = Pick<MediaLibraryPermissionResponse, 'accessPrivileges' | 'granted' | 'canAskAgain'>;
type Ask = () => Promise<Answer>;

const checks: Record<PermissionName, Ask> = {
  camera: getCameraPermissionsAsync,
  photos: () => getMediaLibraryPermissionsAsync(),
  notifications: getPermissionsAsync,
};

const requests: Record<PermissionName, Ask> = {
  camera: requestCameraPermissionsAsync,
  photos: () => requestMediaLibraryPermissionsAsync(),
  notifications: () => requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } }),
};

function readStatus(answer: Answer): PermissionStatus {
  if (answer.accessPrivileges === 'limited') return 'limited';
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

/** Asks for one permission after the other: the system shows one question at a time. */
async function ask(asks: Record<PermissionName, Ask>, names: readonly PermissionName[]) {
  const statuses: PermissionStatuses = {};
  for (const name of names) statuses[name] = readStatus(await asks[name]());
  return statuses;
}

/** From Android 13 on an app saves to the common folders without asking. */
const savesFreely = Platform.OS === 'android' && Number(Platform.Version) >= 33;

export const permissions: Permissions = {
  groups: { STORAGE: savesFreely ? [] : ['photos'], CAMERA: ['camera'] },
  check: (names) => ask(checks, names),
  request: (names) => ask(requests, names),
  openSettings: () => Linking.openSettings(),
};
