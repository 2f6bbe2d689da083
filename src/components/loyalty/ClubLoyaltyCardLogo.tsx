import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

interface ClubLoyaltyCardLogoProps {
  totalRewardPoints?: number;
  pointFormat?: (points: number) => string;
  /** Shows a caption over the points. */
  withPointsEarnedText?: boolean;
  withPlusSymb?: boolean;
  withPointsEarnedIcon?: boolean;
  earnedPointsCardStyle?: StyleProp<ViewStyle>;
  clubLogoStyle?: StyleProp<ViewStyle>;
  pointsStyle?: StyleProp<TextStyle>;
}

/** A number of points beside the logo of the loyalty club. */
export function ClubLoyaltyCardLogo({
  totalRewardPoints,
  pointFormat = String,
  withPointsEarnedText = true,
  withPlusSymb = false,
  withPointsEarnedIcon = true,
  earnedPointsCardStyle,
  clubLogoStyle,
  pointsStyle,
}: ClubLoyaltyCardLogoProps) {
  const { Translate } = useTranslate();
  const sign = withPlusSymb ? '+' : '';
  const points = totalRewardPoints === undefined ? '' : `${sign}${pointFormat(totalRewardPoints)} `;
  return (
    <View
      style={[styles.card, withPointsEarnedText && styles.withCaption, earnedPointsCardStyle]}
      testID="vw_club_loyalty_logo"
    >
      {withPointsEarnedIcon && (
        <View style={clubLogoStyle}>
          <appImages.medalIconImage width={widthPercent(8)} height={widthPercent(8)} />
        </View>
      )}
      <View style={styles.texts}>
        {withPointsEarnedText && (
          <Text style={styles.caption}>{Translate.Club_loyalty_points_earned}</Text>
        )}
        <Text style={[styles.points, pointsStyle]} testID="txt_club_loyalty_points">
          {points}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    gap: widthPercent(1.5),
    padding: widthPercent(2),
    ...surface(color._E9DBFB, 3),
  },
  withCaption: { paddingEnd: widthPercent(4) },
  texts: { flexShrink: 1, justifyContent: 'center' },
  caption: typography('SourceSansProRegular', [3.2, 4.5], color._French_Violet),
  points: typography('DomineBold', [4.8, 7], color._French_Violet),
});
