import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { CardView } from '#/components/layout/CardView';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ContentTag } from '#/constants';
import { useActivitySellMoreData } from '#/hooks/activities/use-activity-sell-more-data';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import type { ContentItem } from '#/types/content';
import { thinBorder, widthPercent } from '#/utils/viewport';
import { SectionFrame } from './SectionFrame';

/** The screens that the tips link to, by the id of the tip. */
const destinations: Partial<Record<string, ScreenName>> = {
  [ContentTag.KEY_TIPS_ID]: views.sellMoreLearn,
  [ContentTag.RACKS_AND_COOLER]: views.racksAndCooler,
};

/** Tips for the store, each with a picture as high as its texts. */
export function SellMoreRecommendations({
  isFirst,
  isLast,
}: {
  isFirst: boolean;
  isLast: boolean;
}) {
  const { SellMoreViewTranslation } = useTranslate();
  const { recommendations } = useActivitySellMoreData();
  if (recommendations.length === 0) return null;
  return (
    <SectionFrame
      title={SellMoreViewTranslation.recommendedSellMoreHeader}
      hasWaveAbove={!isFirst}
      hasWaveBelow={!isLast}
      top={isFirst ? 6 : 0}
      testID="sell_more_recommendations"
    >
      {recommendations.map((item) => (
        <Recommendation key={item.id} item={item} />
      ))}
    </SectionFrame>
  );
}

function Recommendation({ item }: { item: ContentItem }) {
  const { SellMoreViewTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { RedirectToView } = useNavigate();
  const destination = destinations[item.id];
  return (
    <CardView style={styles.card}>
      <FastImage
        imagePath={item.images?.[0]?.image}
        resizeMode="cover"
        imageWrapperStyle={styles.picture}
      />
      <View style={styles.texts}>
        <Text style={styles.title}>{getLocaleValue(item.title)}</Text>
        <Text style={styles.text}>{getLocaleValue(item.content)}</Text>
        <TouchableWrapper
          onPress={() => destination && RedirectToView(destination)}
          style={styles.button}
          testID={`sell_more_find_out_${item.id}`}
        >
          <Text style={styles.buttonText}>
            {SellMoreViewTranslation.recommendedFindOutMoreButtonTitle}
          </Text>
        </TouchableWrapper>
      </View>
    </CardView>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', overflow: 'hidden' },
  picture: { alignSelf: 'stretch', width: widthPercent(34), minHeight: widthPercent(52.5) },
  texts: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: widthPercent(2.5),
    padding: widthPercent(4),
  },
  title: typography('DomineBold', 'h6', color._171717),
  text: { fontSize: widthPercent(3.8), lineHeight: widthPercent(5.4), color: color._565E66 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: widthPercent(5),
    ...thinBorder(theme.PRIMARY_COLOR),
    borderRadius: 22,
  },
  buttonText: typography('SourceSansProSemiBold', 4, theme.PRIMARY_COLOR),
});
