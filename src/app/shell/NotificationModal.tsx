import { NavigationModalWrapper } from '#/components/popups/NavigationModalWrapper';
import { RedirectFrom } from '#/constants';
import { modalViews } from '#/hooks/navigation/routes';
import type { NotificationRecord } from '#/types/content';

interface NotificationModalProps {
  showNotificationPopUp: boolean;
  setShowNotificationPopUp: (isShown: boolean) => void;
  notificationItem?: NotificationRecord;
}

/** Shows the notification that the user has tapped outside the app. */
export function NotificationModal({
  showNotificationPopUp,
  setShowNotificationPopUp,
  notificationItem,
}: NotificationModalProps) {
  if (!showNotificationPopUp) return null;
  return (
    <NavigationModalWrapper
      visible
      onCloseModal={() => setShowNotificationPopUp(false)}
      redirectFrom={RedirectFrom.PushNotification}
      notificationItemData={notificationItem}
      uniqueModalId={modalViews.notificationModalView}
      routeName={modalViews.notificationModalView}
      testID="notification_modal_view"
    />
  );
}
