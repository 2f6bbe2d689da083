import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ImageLabel } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { buildConfig } from '#/platform/build-config';
import { getCountryPicture } from '#/resources/icons/logos';
import { widthPercent } from '#/utils/viewport';

interface OrderRevisionProps {
  translate: TranslationResult['Translate'];
  onOpenPromotions: () => void;
}

/** Covers the suggested order while the service makes another one. */
export function OrderRevision({ translate, onOpenPromotions }: OrderRevisionProps) {
  const AppIconAnimation = getCountryPicture(ImageLabel.AppIconGif, buildConfig.API_SITE_ID);
  return (
    <View
      // Blocks presses on the lines below.
      onStartShouldSetResponder={() => true}
      style={styles.cover}
      testID="smart-order-loader"
    >
      <AppIconAnimation width={widthPercent(50)} height={widthPercent(50)} />
      <Text role="status" style={[styles.text, styles.title]}>
        {translate.SmartOrderSuggestedViewProcessing}
      </Text>
      <Text style={styles.text}>{translate.SmartOrderSuggestedViewTakeWhile}</Text>
      <Text style={styles.text}>{translate.SmartOrderSuggestedViewHaveALook}</Text>
      <Text style={styles.text}>
        <Text role="link" onPress={onOpenPromotions} style={[styles.text, styles.link]}>
          {translate.SmartOrderSuggestedViewYourPromotions}
        </Text>{' '}
        {translate.SmartOrderSuggestedViewWait}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthPercent(1),
    paddingHorizontal: widthPercent(8),
    // Keeps the texts readable above those of the order below.
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
  },
  text: { textAlign: 'center', ...typography('SourceSansProRegular', [4, 6], color._171717) },
  link: { textDecorationLine: 'underline' },
  title: typography('SourceSansProBold', 'h5'),
});
