import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CloseButton } from '#/components/buttons/CloseButton';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTierBanner } from '#/hooks/rewards/use-tier-banner';
import { centered, centeredRow, thinBorder, widthPercent } from '#/utils/viewport';
import { CustomCrownTierIcon } from './CustomCrownTierIcon';

interface TierBannerProps {
  onLearnMorePress?: () => void;
  hideLearnMore?: boolean;
  /** Shows an X. A closed banner stays hidden until its screen is mounted again. */
  showCloseButton?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The store's tier in the loyalty programme, in countries that show it. */
export function TierBanner({
  onLearnMorePress,
  hideLearnMore = false,
  showCloseButton = false,
  style,
}: TierBannerProps) {
  const {
    backgroundColor,
    isBannerVisible,
    isMexicoVelmira: isShownInCountry,
    isVelmiraEnabled,
    setIsBannerVisible,
    tierColors: { inner, outer, stroke, textColor },
    tierLanguageData,
  } = useTierBanner();
  if (!tierLanguageData || !isShownInCountry || !isBannerVisible || !isVelmiraEnabled) return null;
  return (
    <View style={[styles.panel, { backgroundColor }, style]} testID="vw_tier_banner">
      <View style={styles.row}>
        <CustomCrownTierIcon
          width={widthPercent(15)}
          height={widthPercent(15)}
          fillOuter={outer}
          fillInner={inner}
          stroke={stroke}
        />
        <View style={[styles.texts, showCloseButton && styles.besideClose]}>
          <Text style={[styles.name, { color: textColor }]} testID="txt_tier_name">
            {tierLanguageData.tierName}
          </Text>
          <Text style={[styles.description, { color: textColor }]} testID="txt_tier_description">
            {tierLanguageData.tierDescription}
          </Text>
        </View>
      </View>
      {!hideLearnMore && (
        <TouchableWrapper
          onPress={() => onLearnMorePress?.()}
          style={styles.more}
          testID="btn_tier_learn_more"
        >
          <Text style={styles.moreText}>Learn more</Text>
        </TouchableWrapper>
      )}
      {showCloseButton && (
        <CloseButton
          onPress={() => setIsBannerVisible(false)}
          size={20}
          color={textColor}
          style={styles.close}
          testID="btn_tier_close"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: widthPercent(3), padding: widthPercent(4), borderRadius: widthPercent(3) },
  row: { ...centeredRow, gap: widthPercent(2) },
  texts: { flex: 1, gap: widthPercent(0.5) },
  besideClose: { paddingEnd: widthPercent(6) },
  name: typography('NotoSansBold', 'h6'),
  description: typography('NotoSansRegular', 'small'),
  more: {
    minHeight: 44,
    ...centered,
    ...thinBorder(COLOR.CELTIC_BLUE),
    borderRadius: 22,
    backgroundColor: COLOR.WHITE,
  },
  moreText: typography('NotoSansSemiBold', 3.8, COLOR.PRIMARY_BLUE),
  close: { position: 'absolute', top: 10, end: 10 },
});
