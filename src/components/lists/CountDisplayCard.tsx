import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';

interface CountDisplayCardProps {
  count: number;
  resultText: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The number of rewards or offers; other lists have a `ProductDisplayCountCard`. */
export function CountDisplayCard({
  count,
  resultText,
  containerStyle,
  testID = '',
}: CountDisplayCardProps) {
  return (
    <View style={[styles.cdc_Container, containerStyle]} testID={`count_display_card${testID}`}>
      <Text style={styles.cdc_count} testID={`count_display_card_count${testID}`}>
        {`${count} ${resultText}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cdc_Container: { flexDirection: 'row' },
  cdc_count: {
    flexShrink: 1,
    ...typography('NotoSansBold', 3.5, COLOR.WOODSMOKE),
    letterSpacing: 0.3,
  },
});
