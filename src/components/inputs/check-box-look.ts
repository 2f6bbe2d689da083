import type { TextStyle, ViewStyle } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

export const boxSize = widthPercent(4.5);

export const checkBoxUnselected = (error?: boolean): ViewStyle => ({
  borderWidth: 1.6,
  borderColor: error ? color._DA291C : color._565E66,
});

export const selectedCheckbox = (filled: boolean): ViewStyle => ({
  borderWidth: 2,
  borderColor: theme.PRIMARY_COLOR,
  backgroundColor: filled ? color._0073DA : 'transparent',
});

export const checkedIcon = (filled: boolean): TextStyle =>
  filled
    ? { color: color._WHITE, fontSize: widthPercent(3.5) }
    : { color: theme.PRIMARY_COLOR, fontSize: widthPercent(5.5) };
