import { StyleSheet, View } from 'react-native';
import { TitledSheet } from '#/components/common/TitledSheet';
import { LoaderWithRef } from '#/components/kit/Loader';
import { SettingNotificationCard } from '#/components/shared/SettingNotificationCard';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useSettingNotification } from '#/hooks/notifications/use-setting-notification';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

/** Turns the ways on and off by which the user hears from the maker. */
export function NotificationSetupModal({ onCloseDropDown }: { onCloseDropDown: () => void }) {
  const { Translate, NotificationTranslation } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const settings = useSettingNotification(isNewDesignEnabled);
  const rows = [
    {
      id: 'Receive_SMS',
      title: Translate.Settings_Receive_SMS,
      subtitle: Translate.Settings_Switch_Notification_Description,
      isEnabled: settings.isSwitchEnabled,
      onPress: settings.onSwitchPress,
      visible: !settings.isSMSDisable,
    },
    {
      id: 'Push_Notifications',
      title: NotificationTranslation.Settings_Receive_Push_Notification,
      subtitle: NotificationTranslation.Settings_Switch_Push_Notification_Description,
      isEnabled: settings.isNotificationSwitchEnabled,
      onPress: settings.onNotificationSwitchPress,
      visible: !settings.isNotificationDisabled,
    },
    {
      id: 'Email_Notifications',
      title: NotificationTranslation.Settings_Receive_Email_Notification,
      subtitle: NotificationTranslation.Settings_Email_Notification_Description,
      isEnabled: settings.isEmailNotificationAllowed,
      onPress: settings.onEmailNotificationToggle,
      visible: settings.hasEmailToggle,
    },
  ];
  return (
    <TitledSheet
      visible
      title={Translate.AccountView_notification_setup}
      onClose={onCloseDropDown}
      testID="notification_setup"
    >
      <View style={styles.rows}>
        {rows.map(
          ({ id, subtitle, isEnabled, visible, ...row }) =>
            visible && (
              <SettingNotificationCard
                key={id}
                {...row}
                description={subtitle}
                isSwitchEnabled={isEnabled}
                testID={id}
              />
            ),
        )}
      </View>
      <LoaderWithRef ref={settings.loaderRef} />
    </TitledSheet>
  );
}

const styles = StyleSheet.create({ rows: { marginTop: widthPercent(2) } });
