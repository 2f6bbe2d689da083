import { StyleSheet, View } from 'react-native';
import { Directional } from '#/components/display/Directional';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSans } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { getMessageFromTemplate } from '#/utils/texts';
import { centeredRow, fill, square, widthPercent } from '#/utils/viewport';
import { useVisitCountdownBanner } from './use-visit-countdown-banner';

/** Says until when to order for the next delivery. */
export function VisitCountdownBanner() {
  const { hasUpcomingVisit, countdownInfo, Translate } = useVisitCountdownBanner();
  if (!hasUpcomingVisit) return null;
  const { categoryImage, ...values } = countdownInfo;
  const isUrgent = Number(values.days) < 1;
  return (
    <View testID="visit_countdown_banner" style={[styles.bar, isUrgent && styles.urgent]}>
      <FastImage imagePath={categoryImage} imageWrapperStyle={styles.picture} />
      <View style={fill}>
        <Text isHtml style={styles.text}>
          {getMessageFromTemplate(Translate.CategorySection_nextVisitDate, values)}
        </Text>
      </View>
      <Directional>
        <appImages.RightArrowIcon />
      </Directional>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...centeredRow,
    gap: widthPercent(3),
    width: '100%',
    minHeight: 48,
    paddingVertical: widthPercent(2),
    paddingHorizontal: widthPercent(4),
    backgroundColor: color._C3DFF8,
  },
  urgent: { backgroundColor: color._FFF1D5 },
  picture: square(widthPercent(10)),
  text: { fontFamily: NotoSans, fontSize: 14, lineHeight: 20, color: color._171717 },
});
