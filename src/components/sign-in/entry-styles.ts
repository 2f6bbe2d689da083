import { StyleSheet } from 'react-native';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

export const entryStyles = StyleSheet.create({
  form: { gap: widthPercent(2.5) },
  heading: typography('DomineBold', [7.4, 10], theme.PRIMARY_TEXT_COLOR),
  subText: typography('SourceSansProRegular', [4.4, 6.4], theme.LABLE_COLOR),
  wave: { marginTop: widthPercent(1) },
  button: { minHeight: 52, borderRadius: 26 },
  buttonText: { fontSize: widthPercent(4.6) },
});
