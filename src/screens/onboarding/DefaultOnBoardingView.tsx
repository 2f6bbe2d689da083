import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/buttons/Button';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { ScrollView } from '#/components/layout/ScrollView';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ContentTag, OnboardingWelcome } from '#/constants';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import type { ContentItem } from '#/types/content';
import { centered, fill, square, useViewportSize, widthPercent } from '#/utils/viewport';
import { useOnBoarding } from './use-onboarding';

/** Slides about the app. The user can skip them from the first one on. */
export function DefaultOnBoardingView({ isBackBlocked }: { isBackBlocked: boolean }) {
  const { Translate, translateTo } = useTranslate();
  const onBoarding = useOnBoarding(isBackBlocked);
  const { slides, closeModalAndMarkedShown } = onBoarding;
  const [page, setPage] = useState(0);
  if (onBoarding.isNewDesignEnabled) return null;
  const isLast = page >= slides.length - 1;
  return (
    <SafeAreaView style={styles.screen} testID="vw_onboarding">
      <View style={styles.top}>
        {!isLast && (
          <TouchableWrapper
            onPress={closeModalAndMarkedShown}
            style={styles.skip}
            testID="btn_onboarding_skip"
          >
            <Text style={styles.skipText}>
              {translateTo(OnboardingWelcome.onboarding_skip_label)}
            </Text>
          </TouchableWrapper>
        )}
      </View>
      <ScrollView style={fill} contentContainerStyle={styles.slides}>
        <Carousel
          data={slides}
          firstItem={page}
          onSnapToItem={setPage}
          carouselItem={({ item }) => (
            <Slide item={item} welcomePoints={onBoarding.welcomePoints} />
          )}
        />
      </ScrollView>
      <View style={styles.bottom}>
        <Button
          title={
            isLast
              ? Translate.Onboarding_get_started_label
              : translateTo(OnboardingWelcome.onboarding_next_btn_label)
          }
          onPress={() => (isLast ? closeModalAndMarkedShown() : setPage(page + 1))}
          testID="btn_onboarding_next"
        />
      </View>
    </SafeAreaView>
  );
}

function Slide({ item, welcomePoints = 0 }: { item: ContentItem; welcomePoints?: number }) {
  const { Translate } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const window = useViewportSize();
  const size = Math.min(window.width * 0.6, window.height * 0.3);
  const isPresent = welcomePoints > 0 && item.tags?.includes(ContentTag.OnboardingWelcomeStep);
  return (
    <View style={styles.slide}>
      <FastImage
        imagePath={item.images?.[0]?.image}
        imageWrapperStyle={square(size)}
        testID={item.id}
      />
      <Text role="heading" style={styles.title}>
        {getLocaleValue(item.title)}
      </Text>
      {isPresent && (
        <Text style={styles.points}>
          {`${pointFormat(welcomePoints)} ${Translate.Onboarding_congrats_points_register_title}`}
        </Text>
      )}
      <Text isHtml style={styles.text}>
        {getLocaleValue(item.content)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._WHITE },
  top: { minHeight: 56, alignItems: 'flex-end', paddingHorizontal: widthPercent(4) },
  skip: { minWidth: 56, minHeight: 48, ...centered },
  skipText: typography('SourceSansProSemiBold', 4.2, theme.PRIMARY_COLOR),
  slides: { flexGrow: 1, justifyContent: 'center' },
  slide: { alignItems: 'center', gap: widthPercent(3), paddingHorizontal: widthPercent(8) },
  title: {
    marginTop: widthPercent(4),
    textAlign: 'center',
    ...typography('DomineBold', [6.5, 9], theme.PRIMARY_COLOR),
  },
  points: { textAlign: 'center', ...typography('SourceSansProSemiBold', 'h5', color._171717) },
  text: { textAlign: 'center', ...typography('SourceSansProRegular', [4.2, 6.2], color._171717) },
  bottom: { padding: widthPercent(6) },
});
