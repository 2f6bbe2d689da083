import { LoaderWithRef } from '#/components/feedback/Loader';
import { SettingNotificationCard } from '#/components/inputs/SettingNotificationCard';
import { useSettingNotification } from '#/hooks/notifications/use-setting-notification';
import { useTranslate } from '#/i18n/use-translate';

interface Props {
  /**
   * True to check the phone's notification permission again whenever the app returns to the
   * foreground.
   */
  listenAppState: boolean;
  isInSheet?: boolean;
}

/** The channels through which the user can be notified, each with a switch. */
export function NotificationChannels({ listenAppState, isInSheet = false }: Props) {
  'use no memo';
  const { Translate, NotificationTranslation } = useTranslate();
  const settings = useSettingNotification(listenAppState);
  const rows = [
    {
      id: 'vw_sms_setting_switch_btn_',
      name: 'Receive_SMS',
      title: Translate.Settings_Receive_SMS,
      description: Translate.Settings_Switch_Notification_Description,
      isSwitchEnabled: settings.isSwitchEnabled,
      onPress: settings.onSwitchPress,
      isShown: !settings.isSMSDisable,
    },
    {
      id: 'vw_notification_setting_switch_btn_',
      name: 'Push_Notifications',
      title: NotificationTranslation.Settings_Receive_Push_Notification,
      description: NotificationTranslation.Settings_Switch_Push_Notification_Description,
      isSwitchEnabled: settings.isNotificationSwitchEnabled,
      onPress: settings.onNotificationSwitchPress,
      isShown: !settings.isNotificationDisabled,
    },
    {
      id: 'vw_email_setting_switch_btn',
      name: 'Email_Notifications',
      title: NotificationTranslation.Settings_Receive_Email_Notification,
      description: NotificationTranslation.Settings_Email_Notification_Description,
      isSwitchEnabled: settings.isEmailNotificationAllowed,
      onPress: settings.onEmailNotificationToggle,
      isShown: settings.hasEmailToggle,
    },
  ];
  return (
    <>
      {rows.map(
        ({ id, name, isShown, ...row }) =>
          isShown && (
            <SettingNotificationCard
              key={id}
              {...row}
              testID={id + (row.isSwitchEnabled ? 'on' : 'off')}
              titleTestID={isInSheet ? `${name}_title` : undefined}
              descriptionTestID={isInSheet ? `${name}_subtitle` : undefined}
            />
          ),
      )}
      <LoaderWithRef ref={settings.loaderRef} />
    </>
  );
}
