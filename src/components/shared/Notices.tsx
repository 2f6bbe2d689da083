import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/kit/Text';
import { WavyBorder } from '#/components/kit/Titles';
import { COLOR, color } from '#/components/kit/theme/colors';
import {
  NotoSansRegular,
  SourceSansProBold,
  SourceSansProRegular,
} from '#/components/kit/theme/fonts';
import { ICON } from '#/components/kit/theme/ui-constants';
import { Icon } from '#/components/new-design/Icon';
import { keysForFeatureRemoval, removeFeatureFromCountry } from '#/constants';
import { useEnv } from '#/hooks/api/use-env';
import { widthPercent } from '#/utils/frame';

interface TermsConditionsProps {
  content?: string;
  /** A link that runs on after the notice. */
  subTitle?: string;
  onPress?: () => void;
}

export function TermsConditions({ content, subTitle, onPress }: TermsConditionsProps) {
  return (
    <View style={styles.terms} testID="vw_terms_conditions">
      <View style={!subTitle && { marginTop: 2 }}>
        <Icon
          name={ICON.NAME.INFO_OUTLINE}
          size={ICON.SIZE.MEDIUM}
          color={COLOR.WOODSMOKE}
          shouldReverse={false}
        />
      </View>
      <Text style={styles.termsText} testID="txt_terms_conditions">
        {content}
        {subTitle && (
          <>
            {' '}
            <Text style={styles.termsLink} onPress={() => onPress?.()} testID="txt_terms_link">
              {subTitle}
            </Text>
          </>
        )}
      </Text>
    </View>
  );
}

interface PriceWithVatBarProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** Says that prices include taxes, where the country says so; elsewhere it leaves a gap. */
export function PriceWithVatBar({ title, style }: PriceWithVatBarProps) {
  const { API_SITE_ID } = useEnv();
  if (removeFeatureFromCountry(keysForFeatureRemoval.ShowAllpriceswithVATLabel, API_SITE_ID)) {
    return <View style={{ marginTop: widthPercent(8) }} />;
  }
  return (
    <View style={[styles.vatBar, style]} testID="vw_price_with_vat">
      <Text style={styles.vatText} testID="txt_price_with_vat">
        {title}
      </Text>
    </View>
  );
}

interface CopyrightProps {
  /** May hold "{YEAR}". */
  copyRightText?: string;
  title?: string;
  separator?: boolean;
  subContainerStyle?: StyleProp<ViewStyle>;
  versionTextStyle?: StyleProp<TextStyle>;
  copyRightTextStyle?: StyleProp<TextStyle>;
}

export function Copyright({
  copyRightText,
  title,
  separator,
  subContainerStyle,
  versionTextStyle,
  copyRightTextStyle,
}: CopyrightProps) {
  const { API_SITE_ID } = useEnv();
  const isHidden = removeFeatureFromCountry(keysForFeatureRemoval.hideCopyright, API_SITE_ID);
  const text = copyRightText?.replace('{YEAR}', String(new Date().getFullYear()));
  return (
    <>
      {separator && <WavyBorder style={styles.separator} />}
      <View style={subContainerStyle} testID="vw_copyright">
        {title && (
          <Text style={[styles.version, versionTextStyle]} testID="txt_version">
            {title}
          </Text>
        )}
        {text && !isHidden && (
          <Text style={[styles.copyright, copyRightTextStyle]} testID="txt_copyright">
            {text}
          </Text>
        )}
      </View>
    </>
  );
}

const noticeText = {
  fontFamily: NotoSansRegular,
  fontSize: widthPercent(3.5),
  lineHeight: widthPercent(6),
};

const styles = StyleSheet.create({
  terms: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: widthPercent(2),
    padding: widthPercent(4),
    borderRadius: widthPercent(2),
    backgroundColor: COLOR.ALICE_BLUE,
  },
  termsText: { ...noticeText, flex: 1, maxWidth: widthPercent(72.5), color: COLOR.WOODSMOKE },
  termsLink: { ...noticeText, color: COLOR.PRIMARY_BLUE, textDecorationLine: 'underline' },
  vatBar: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: widthPercent(2),
    paddingHorizontal: widthPercent(4),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: color._7FB9EC,
    borderRadius: widthPercent(100),
    backgroundColor: color._f2f8fd,
  },
  vatText: {
    textAlign: 'center',
    fontFamily: SourceSansProBold,
    fontSize: widthPercent(4),
    color: color._171717,
  },
  separator: { alignSelf: 'center', width: '88%', marginTop: 0, marginLeft: 0 },
  version: { fontFamily: SourceSansProBold, fontSize: widthPercent(4), color: color._171717 },
  copyright: { fontFamily: SourceSansProRegular, fontSize: widthPercent(4), color: color._171717 },
});
