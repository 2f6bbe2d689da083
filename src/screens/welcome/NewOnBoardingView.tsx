import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLanguage } from '#/hooks/language/use-language';
import type { ContentItem } from '#/types/content';
import { heightPercent, useViewportSize, widthPercent } from '#/utils/viewport';
import { useWelcome } from './use-welcome';

/** The picture and the dots together are 1.7 times as high as the texts below. */
function usePictureSize() {
  const { width, height } = useViewportSize();
  return { width: width * 0.7, height: height * 0.2 * 1.7 - dotsHeight };
}

/** The slides on the welcome screen. `OnBoardingView` has those for new users. */
export function NewOnBoardingView() {
  const { slidesData } = useWelcome();
  const { height } = usePictureSize();
  return (
    <View testID="vw_app_intro_slider">
      <Carousel
        data={slidesData}
        carouselItem={({ item }) => <RenderSlides item={item} />}
        paginationStyle={[styles.dots, { top: height }]}
        activeDotStyle={styles.activeDot}
        inactiveDotStyle={styles.dot}
        inactiveDotOpacity={1}
        inactiveDotScale={1}
      />
    </View>
  );
}

function RenderSlides({ item }: { item: ContentItem }) {
  const { getLocaleValue } = useLanguage();
  const size = usePictureSize();
  return (
    <View style={styles.slide}>
      <FastImage
        imagePath={item.images?.[0]?.image}
        imageWrapperStyle={size}
        testID="new_on_boarding_view_image"
      />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {getLocaleValue(item.title)}
        </Text>
        <Text style={styles.message}>{getLocaleValue(item.content)}</Text>
      </View>
    </View>
  );
}

const dotsHeight = 44;

const dot = {
  height: widthPercent(2),
  marginHorizontal: widthPercent(1.5),
  borderRadius: widthPercent(1),
};

const styles = StyleSheet.create({
  slide: { alignItems: 'center', paddingHorizontal: widthPercent(6.4) },
  // The dots are between the picture and these texts.
  texts: { minHeight: heightPercent(20), marginTop: dotsHeight },
  dots: { position: 'absolute', start: 0, end: 0, height: dotsHeight },
  title: {
    textAlign: 'center',
    ...typography('NotoSansBold', [6, 8.4], color._WHITE),
  },
  message: {
    marginTop: widthPercent(2),
    textAlign: 'center',
    ...typography('NotoSansRegular', [4, 6], color._WHITE),
  },
  activeDot: { ...dot, width: widthPercent(6), backgroundColor: color._WHITE },
  dot: { ...dot, width: widthPercent(2), backgroundColor: color._C3DFF8 },
});
