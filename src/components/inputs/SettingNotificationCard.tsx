import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { Switch } from './Switch';

interface SettingNotificationCardProps {
  title?: string;
  description?: string;
  isSwitchEnabled?: boolean;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  titleTestID?: string;
  descriptionTestID?: string;
}

/**
 * A setting that can be turned on or off, with a description. The parent component keeps the value.
 */
export function SettingNotificationCard({
  title,
  description,
  isSwitchEnabled = false,
  onPress,
  containerStyle,
  testID,
  titleTestID = 'notification_setting_title',
  descriptionTestID = 'notification_setting_description',
}: SettingNotificationCardProps) {
  return (
    <View style={[styles.row, containerStyle]} testID="notification_setting_container">
      <View style={styles.texts}>
        <Text style={styles.title} testID={titleTestID}>
          {title}
        </Text>
        {Boolean(description) && (
          <Text style={styles.description} testID={descriptionTestID}>
            {description}
          </Text>
        )}
      </View>
      <Switch value={isSwitchEnabled} onPress={onPress} aria-label={title} testID={testID} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: widthPercent(4), paddingVertical: widthPercent(3) },
  texts: { flex: 1, gap: widthPercent(1) },
  title: typography('SourceSansProSemiBold', 4, color._171717),
  description: typography('SourceSansProRegular', 'small', color._6C767F),
});
