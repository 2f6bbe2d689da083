import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import { ClubLoyaltyCardLogo } from './ClubLoyaltyCardLogo';
import { FloatingEarnPointPopup } from './FloatingEarnPointPopup';

interface ClubLoyaltyCardProps {
  totalRewardPoints?: number;
  withPointsEarnedText?: boolean;
  cardContainerStyle?: StyleProp<ViewStyle>;
  earnedPointsCardStyle?: StyleProp<ViewStyle>;
  /** Style of the card, which is a button. */
  resetContainer?: StyleProp<ViewStyle>;
}

/** The store's points in countries with a loyalty club. A press opens an introduction to it. */
export function ClubLoyaltyCard({
  totalRewardPoints,
  withPointsEarnedText,
  cardContainerStyle,
  earnedPointsCardStyle,
  resetContainer,
}: ClubLoyaltyCardProps) {
  const { Translate } = useTranslate();
  const { pointFormat } = useCurrencyFormatter();
  const [visible, setVisible] = useState(false);
  return (
    <>
      <TouchableWrapper
        onPress={() => setVisible(true)}
        style={resetContainer}
        testID="vw_club_card"
      >
        <View style={[styles.card, cardContainerStyle]}>
          <View style={styles.texts}>
            <Text style={styles.name} testID="vw_reward_point_firs_line">
              {Translate.ClubLoyaltyText}
            </Text>
            <Text style={styles.benefits} testID="vw_reward_point_firs_line">
              {Translate.Club_loyalty_more_benefits}
            </Text>
          </View>
          <ClubLoyaltyCardLogo
            totalRewardPoints={totalRewardPoints}
            withPointsEarnedText={withPointsEarnedText}
            pointFormat={pointFormat}
            earnedPointsCardStyle={earnedPointsCardStyle}
          />
        </View>
      </TouchableWrapper>
      <FloatingEarnPointPopup visible={visible} onClose={() => setVisible(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    alignSelf: 'center',
    width: '100%',
    maxWidth: widthPercent(93),
    gap: widthPercent(3),
    padding: widthPercent(3),
    ...surface(color._F7F2FD, 4),
  },
  // Longer texts take more space than the usual two lines.
  texts: { flex: 1, justifyContent: 'space-between', minHeight: widthPercent(12.25) },
  name: typography('DomineBold', [4.8, 7], color._171717),
  benefits: typography('SourceSansProRegular', 'small', color._565E66),
});
