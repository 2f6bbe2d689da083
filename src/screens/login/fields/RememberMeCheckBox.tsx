import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { CheckBox } from '#/components/inputs/CheckBox';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface Props {
  value: boolean;
  onPress: () => void;
  text: string;
  testID?: string;
}

export function RememberMeCheckBox({ value, onPress, text, testID }: Props) {
  const { isNewDesignEnabledMexico: isNew } = useGBFeatureFlagHook();
  return (
    <View style={[styles.row, !isNew && styles.classicRow]} testID={testID}>
      <CheckBox value={value} onPress={() => onPress()} aria-label={text} testID="vw_remember_me" />
      <Text
        style={isNew ? styles.newText : styles.classicText}
        // The checkbox already has this label.
        aria-hidden
        testID="txt_remember_me"
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, ...centeredRow },
  classicRow: { marginTop: widthPercent(4.5) },
  classicText: {
    flexShrink: 1,
    marginStart: widthPercent(2),
    ...typography('SourceSansProRegular', 4, theme.PRIMARY_TEXT_COLOR),
  },
  newText: {
    flexShrink: 1,
    marginStart: widthPercent(2),
    ...typography('NotoSansRegular', 'small', color._161819),
  },
});
