import { useEffect, useEffectEvent, useState } from 'react';
import type { StatusBarProps } from 'react-native';
import { DeepLinkScheme } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { isSignedIn } from '#/hooks/app/signed-in';
import { useDeeplink } from '#/hooks/app/use-deeplink';
import { getCurrentRoute, navigationRef } from '#/hooks/navigation/container';
import { containerHost, createNavigation } from '#/hooks/navigation/navigation';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { views } from '#/hooks/navigation/routes';
import { NOTIFICATION_TYPE } from '#/hooks/notifications/kinds';
import { links } from '#/platform/links';
import { type PushPayload, push } from '#/platform/push';
import { useAppStore } from '#/state/hooks';
import type { NotificationRecord } from '#/types/content';
import { getNotificationData } from '#/utils/notifications/notification-record';

const loginLink = `${DeepLinkScheme.Consumer}://app/${views.login}`;

/** Marks a sign-in that a tapped notification has asked for. Not used by the app. */
const setComeFromNotification = (isComeFromNotification: boolean) =>
  Object.assign(globalThis, { isComeFromNotification });
setComeFromNotification(false);

/** Notifications can contain any data; only strings are used. */
const readTexts = (extras: PushPayload['extras']): Record<string, string> =>
  Object.fromEntries(
    Object.entries(extras).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    ),
  );

/** Returns the state of the app's shell: its status bar, and tapped notifications. */
export function useRoot() {
  const store = useAppStore();
  const { receiveDeeplink } = useDeeplink();
  const { isMexico, pushNotifications: isPushRemoved } = useLocalFeatureFlag();
  const [statusBarProps, setStatusBarProps] = useState<StatusBarProps>({});
  const [isPortrait, setIsPortrait] = useState(true);
  const [notificationItem, setNotificationItem] = useState<NotificationRecord>();
  const [showNotificationPopUp, setShowNotificationPopUp] = useState(false);

  const handlePushTap = useEffectEvent((payload: PushPayload) => {
    const { deeplink, type } = payload.extras;
    if (typeof deeplink === 'string' && deeplink) {
      receiveDeeplink(deeplink);
      return;
    }
    const isForAnybody = isMexico && type === NOTIFICATION_TYPE.NonActiveUser;
    if (!isForAnybody && !isSignedIn(store.getState())) {
      setComeFromNotification(true);
      links.open(loginLink).catch(() => {});
      return;
    }
    setComeFromNotification(false);
    setNotificationItem(getNotificationData({ ...payload, extras: readTexts(payload.extras) }));
    if (navigationRef.isReady()) setShowNotificationPopUp(true);
  });
  useEffect(() => {
    if (!isPushRemoved) return push.onNotificationResponse((payload) => handlePushTap(payload));
  }, [isPushRemoved]);

  return {
    isPortrait,
    setIsPortrait,
    statusBarProps,
    setStatusBarProps,
    notificationItem,
    showNotificationPopUp,
    setShowNotificationPopUp,
    navigationOnReady(): void {
      navigationService.current = { ...createNavigation(containerHost), getCurrentRoute };
      // A notification that has opened the app was tapped before it could be shown.
      if (notificationItem) setShowNotificationPopUp(true);
    },
  };
}
