import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { TranslationResult } from '#/i18n/translation';
import { surface, widthPercent } from '#/utils/viewport';
import { Button } from './Button';

interface EasyOrderBannerProps {
  translate: Pick<
    TranslationResult['Translate'],
    'Easy_orders_see_prev_orders' | 'Easy_orders_browse_orders'
  >;
  onButtonPress: () => void;
}

/** Banner that leads to the store's earlier orders. */
export function EasyOrderBanner({ translate, onButtonPress }: EasyOrderBannerProps) {
  const { getAppImagesById } = useAppImage();
  return (
    <View testID="vw_suggested_sku_main_container" style={styles.banner}>
      <View testID="vw_dont_miss_out_container" style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {translate.Easy_orders_see_prev_orders}
        </Text>
        <Button
          title={translate.Easy_orders_browse_orders}
          onPress={() => onButtonPress()}
          style={styles.button}
          textStyle={styles.buttonText}
          testID="btn_select"
        />
      </View>
      <View testID="vw_banner_image_container" style={styles.pictureArea}>
        <FastImage
          imagePath={getAppImagesById(AppImagesId.EasyOrderBannerImage)}
          imageWrapperStyle={styles.picture}
          testID="banner_image"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', overflow: 'hidden', ...surface(color._FFFCED, 4, color._FFB72D) },
  texts: {
    flex: 1,
    justifyContent: 'center',
    gap: widthPercent(3),
    padding: widthPercent(4),
  },
  title: typography('DomineRegular', 'h6', color._171717),
  button: { borderRadius: widthPercent(25) },
  buttonText: { fontFamily: SourceSansProSemiBold },
  pictureArea: { justifyContent: 'flex-end' },
  picture: { width: widthPercent(44), height: widthPercent(28) },
});
