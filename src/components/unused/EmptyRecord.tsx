import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { Text } from '#/components/display/Text';
import { centered, widthPercent } from '#/utils/viewport';

interface EmptyRecordProps {
  style?: ViewProps['style'];
  textStyle?: StyleProp<TextStyle>;
}

export function EmptyRecord({ style, textStyle }: EmptyRecordProps) {
  return (
    <View style={[styles.noRecordContainer, style]}>
      <Text style={[styles.noRecordTxt, textStyle]}>No record found</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  noRecordContainer: { flex: 1, ...centered },
  noRecordTxt: { fontSize: widthPercent(5) },
});
