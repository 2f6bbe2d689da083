import { StyleSheet } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

export const entryStyles = StyleSheet.create({
  form: { gap: widthPercent(2.5) },
  heading: typography('DomineBold', [7.4, 10], theme.PRIMARY_TEXT_COLOR),
  subText: typography('SourceSansProRegular', [4.4, 6.4], theme.LABLE_COLOR),
  wave: { marginTop: widthPercent(1), marginLeft: 0 },
  button: { minHeight: 52, borderRadius: 26, backgroundColor: theme.SECONDARY_BUTTON_COLOR },
  waitingButton: { backgroundColor: color._E0E4E8 },
  buttonText: typography('SourceSansProSemiBold', 4.6),
  waitingText: { color: color._4d5256 },
});
