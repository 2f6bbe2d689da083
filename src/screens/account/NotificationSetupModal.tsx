import { StyleSheet, View } from 'react-native';
import { TitledSheet } from '#/components/popups/TitledSheet';
import { COLOR } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { NotificationChannels } from './NotificationChannels';

export function NotificationSetupModal({ onCloseDropDown }: { onCloseDropDown: () => void }) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <TitledSheet
      visible
      title={Translate.AccountView_notification_setup}
      onClose={onCloseDropDown}
      titleTestID="notification_setup_modal_title"
      closeColor={COLOR.PRIMARY_BLUE}
      closeTestID="notification_setup_close_button"
    >
      <View style={styles.rows}>
        <NotificationChannels isInSheet listenAppState={isNewDesignEnabled} />
      </View>
    </TitledSheet>
  );
}

const styles = StyleSheet.create({ rows: { marginTop: widthPercent(2) } });
