import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { RadioGlyph, type RadioGlyphProps } from '#/components/inputs/RadioButton';

interface RadioMarkProps {
  value: boolean;
  /** Read by screen readers, since the radio button has no text of its own. */
  label: string;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The radio button of one option, for rows that render the option's text themselves. */
export function RadioMark({ value, label, onPress, testID, style }: RadioMarkProps) {
  return (
    <TouchableWrapper
      role="radio"
      aria-checked={value}
      aria-label={label}
      onPress={onPress}
      hitSlop={6}
      style={style}
      testID={testID}
    >
      <PassiveRadioMark value={value} />
    </TouchableWrapper>
  );
}

/** A radio button that can't be pressed itself, for rows that are pressed as a whole. */
export function PassiveRadioMark({ testID, ...props }: RadioGlyphProps & { testID?: string }) {
  return (
    <View aria-hidden style={styles.glyph} testID={testID}>
      <RadioGlyph {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ glyph: { minHeight: 44, justifyContent: 'center' } });
