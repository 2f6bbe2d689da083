import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

interface IconWithLabelProps {
  icon: ReactNode;
  text: string;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An icon and a text that show a result. */
export function IconWithLabel({ icon, text, textStyle, containerStyle }: IconWithLabelProps) {
  return (
    <View style={[styles.chip, containerStyle]} testID={`icon_with_label_${text}`}>
      {icon}
      <Text style={[styles.text, textStyle]} testID={`icon_with_label_text_${text}`}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...centeredRow,
    alignSelf: 'flex-start',
    gap: widthPercent(2),
    maxWidth: widthPercent(36),
    minHeight: widthPercent(6),
    paddingHorizontal: widthPercent(2),
    ...surface(color._009639, 1),
  },
  text: { flexShrink: 1, ...typography('NotoSansRegular', [3.3, 5], COLOR.WHITE) },
});
