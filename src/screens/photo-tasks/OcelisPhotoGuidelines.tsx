import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON_NAME } from '#/components/theme/ui-constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, widthPercent } from '#/utils/viewport';

type Texts = TranslationResult['Translate'];

/** Explains how to photograph a shelf so that the products on it are recognised. */
export function OcelisPhotoGuidelines() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { Translate } = useTranslate();
  return isNewDesignEnabled ? <Tips texts={Translate} /> : <Comparison texts={Translate} />;
}

function Tips({ texts }: { texts: Texts }) {
  const tips = [
    texts.Ocelis_rewards_targets_guidelines_first_tip,
    texts.Ocelis_rewards_targets_guidelines_second_tip,
    texts.Ocelis_rewards_targets_guidelines_third_tip,
    texts.Ocelis_rewards_targets_guidelines_fourth_tip,
  ];
  return (
    <View testID="new_guideline_container_tips" style={styles.tips}>
      {tips.map((tip, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes
        <View key={index} style={styles.row}>
          <Icon
            name={ICON_NAME.CHECK_CIRCLE_MOBILE}
            color={color._success}
            shouldReverse={false}
            testID={`img_small_check_${index + 1}`}
          />
          <Text numberOfLines={2} style={styles.tip}>
            {tip}
          </Text>
        </View>
      ))}
    </View>
  );
}

function Comparison({ texts }: { texts: Texts }) {
  return (
    <View style={styles.columns}>
      <Column
        icon="check-circle"
        iconColor={color._success}
        title={texts.Ocelis_rewards_targets_dos}
        iconTestID="img_medium_check_image_1"
        entries={[
          { text: texts.Ocelis_rewards_targets_front_angle, iconTestID: 'img_small_check_1' },
          { text: texts.Ocelis_rewards_targets_visible_products, iconTestID: 'img_small_check_2' },
          { text: texts.Ocelis_rewards_targets_clear_and_focused, iconTestID: 'img_small_check_3' },
        ]}
      />
      <Column
        icon="cancel"
        iconColor={color._DA291C}
        textColor={color._DA291C}
        title={texts.Ocelis_rewards_targets_donts}
        iconTestID="img_red_icon_1"
        entries={[
          { text: texts.Ocelis_rewards_targets_side_angle, iconTestID: 'img_red_alert_2' },
          {
            text: texts.Ocelis_rewards_targets_glare_or_reflections,
            iconTestID: 'img_red_alert_3',
          },
          {
            text: texts.Ocelis_rewards_targets_blurry_or_not_focused,
            iconTestID: 'img_red_alert_4',
          },
        ]}
      />
    </View>
  );
}

interface ColumnProps {
  icon: string;
  iconColor: string;
  textColor?: string;
  title: string;
  iconTestID: string;
  entries: readonly { text: string; iconTestID: string }[];
}

function Column({
  icon,
  iconColor,
  textColor = color._171717,
  title,
  iconTestID,
  entries,
}: ColumnProps) {
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Icon name={icon} color={iconColor} shouldReverse={false} testID={iconTestID} />
        <Text style={[styles.title, { color: textColor }]}>{title}</Text>
      </View>
      {entries.map((entry) => (
        <View key={entry.iconTestID} style={styles.row}>
          <Icon
            name={icon}
            size="xSmall"
            color={iconColor}
            shouldReverse={false}
            testID={entry.iconTestID}
          />
          <Text style={[styles.entry, { color: textColor }]}>{entry.text}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tips: { gap: widthPercent(4) },
  row: { ...centeredRow, gap: widthPercent(2) },
  tip: { flex: 1, ...typography('NotoSansRegular', [3.8, 5.6], color._171717) },
  columns: { flexDirection: 'row', gap: widthPercent(4) },
  column: { flex: 1, gap: widthPercent(3) },
  title: { flex: 1, ...typography('SourceSansProBold', 4.2) },
  entry: { flex: 1, ...typography('SourceSansProRegular', 'small') },
});
