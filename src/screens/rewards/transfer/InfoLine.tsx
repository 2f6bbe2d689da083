import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { centeredRow, widthPercent } from '#/utils/viewport';

export function InfoLine({ text }: { text: string }) {
  return (
    <View style={styles.line}>
      <Icon type={Icon.Types.MaterialIcons} name="error-outline" size={18} color={color._565E66} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...centeredRow, gap: widthPercent(1.5) },
  text: {
    flex: 1,
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5),
    color: color._565E66,
  },
});
