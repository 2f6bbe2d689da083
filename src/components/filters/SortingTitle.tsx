import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { CloseMark } from './CloseMark';

interface SortingTitleProps {
  title?: string;
  closeIcon?: ReactNode;
  onCloseSortingContainerWithSetValues?: () => void;
  headerContainerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
  closeIconeStyle?: StyleProp<ViewStyle>;
}

export function SortingTitle({
  title,
  closeIcon,
  onCloseSortingContainerWithSetValues,
  headerContainerStyle,
  headerTitleStyle,
  closeIconeStyle,
}: SortingTitleProps) {
  const closeLabel = useAccessibilityLabel('close');
  return (
    <View style={[styles.titleRow, headerContainerStyle]}>
      <Text role="heading" style={[styles.title, headerTitleStyle]}>
        {title}
      </Text>
      <TouchableWrapper
        aria-label={closeLabel}
        onPress={() => onCloseSortingContainerWithSetValues?.()}
        hitSlop={10}
        style={[styles.close, closeIconeStyle]}
        testID="btn_close_sorting"
      >
        {closeIcon ?? <CloseMark />}
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: { ...centeredRow, marginVertical: widthPercent(6), marginHorizontal: widthPercent(3) },
  title: {
    flex: 1,
    marginStart: widthPercent(3),
    ...typography('SourceSansProSemiBold', 4.5, color._BLACK),
  },
  close: { alignItems: 'flex-end', minWidth: 24, minHeight: 24, marginEnd: widthPercent(2) },
});
