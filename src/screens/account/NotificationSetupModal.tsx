import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '#/components/kit/BottomSheetModal';
import { CloseButton } from '#/components/kit/CloseButton';
import { LoaderWithRef } from '#/components/kit/Loader';
import { ScrollView } from '#/components/kit/ScrollView';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { NotoSansBold } from '#/components/kit/theme/fonts';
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
  const title = Translate.AccountView_notification_setup;
  return (
    <BottomSheetModal
      isVisible
      onBackdropPress={onCloseDropDown}
      onBackButtonPress={onCloseDropDown}
      accessibilityLabel={title}
    >
      <View style={styles.sheet}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title} testID="notification_setup_modal_title">
            {title}
          </Text>
          <CloseButton
            onPress={onCloseDropDown}
            size={24}
            color={color._171717}
            testID="notification_setup_close_button"
          />
        </View>
        <ScrollView style={styles.rows}>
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
        </ScrollView>
      </View>
      <LoaderWithRef ref={settings.loaderRef} />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    gap: widthPercent(2),
    padding: widthPercent(6),
    borderTopLeftRadius: widthPercent(6),
    borderTopRightRadius: widthPercent(6),
    backgroundColor: color._WHITE,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1, fontFamily: NotoSansBold, fontSize: widthPercent(5), color: color._171717 },
  rows: { flexGrow: 0 },
});
