import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';
import { Text } from './Text';

interface DotProps {
  /** Its sign (+ or −) decides the colour. */
  value?: number;
  /** Style of the dot; its colour takes precedence over that of `value`. */
  dotStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

function colorOf(value: number): string | undefined {
  if (value > 0) return color._success;
  return value < 0 ? color._Tangerine_Orange : undefined;
}

export function Dot({ value = 0, dotStyle, containerStyle }: DotProps) {
  const own = colorOf(value);
  return (
    <View aria-hidden style={[styles.dotBox, containerStyle]} testID="vw_dot">
      <Text style={[styles.dot, own !== undefined && { color: own }, dotStyle]} testID="txt_dot">
        ⬤
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  dotBox: { justifyContent: 'center', marginStart: widthPercent(2) },
  dot: { fontSize: widthPercent(1.5), color: theme.PRIMARY_TEXT_COLOR },
});
