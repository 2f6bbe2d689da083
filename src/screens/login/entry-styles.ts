import { StyleSheet } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { DomineBold, SourceSansProRegular, SourceSansProSemiBold } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

export const entryStyles = StyleSheet.create({
  form: { gap: widthPercent(2.5) },
  heading: {
    fontFamily: DomineBold,
    fontSize: widthPercent(7.4),
    lineHeight: widthPercent(10),
    color: theme.PRIMARY_TEXT_COLOR,
  },
  subText: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4.4),
    lineHeight: widthPercent(6.4),
    color: theme.LABLE_COLOR,
  },
  wave: { marginTop: widthPercent(1), marginLeft: 0 },
  button: { minHeight: 52, borderRadius: 26, backgroundColor: theme.SECONDARY_BUTTON_COLOR },
  waitingButton: { backgroundColor: color._E0E4E8 },
  buttonText: { fontFamily: SourceSansProSemiBold, fontSize: widthPercent(4.6) },
  waitingText: { color: color._4d5256 },
});
