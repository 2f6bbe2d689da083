import { StyleSheet } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centered, heightPercent, surface, widthPercent } from '#/utils/viewport';

/** Styles of pages with a text of the content service, such as a legal document. */
export const HtmlContentViewStyle = StyleSheet.create({
  innerContainer: { marginHorizontal: widthPercent(6) },
  hcv_scrollToTop: {
    position: 'absolute',
    end: widthPercent(4),
    // Keeps clear of the accept button, which some pages have at the bottom.
    bottom: widthPercent(37),
  },
  downloadBtnContainer: { alignItems: 'center', marginVertical: widthPercent(4) },
  downloadBtn: { width: widthPercent(88), ...surface(theme.SECONDARY_BUTTON_COLOR, 2) },
  downloadBtnText: typography('SourceSansProRegular', 4.5, color._WHITE),
  textStyle: typography('SourceSansProRegular', 4.5, color._Neutral_Black),
  buttonStyle: { marginHorizontal: widthPercent(6), marginVertical: widthPercent(4) },
  btnTextStyle: { fontSize: widthPercent(4.5) },
  wavyBorder: { marginVertical: widthPercent(3) },
  title: { marginTop: widthPercent(5), ...typography('DomineBold', 6, color._Neutral_Black) },
  headerDownloadIcon: { paddingHorizontal: widthPercent(4) },
  headerTextStyle: typography('DomineRegular', 4.5),
  contentNotFoundStyle: { minHeight: heightPercent(60), ...centered },
});
