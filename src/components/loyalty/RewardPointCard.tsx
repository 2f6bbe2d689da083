import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { COLOR, color, theme } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { usePointsWord } from '#/hooks/rewards/use-points-word';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, surface, thinBorder, widthPercent } from '#/utils/viewport';
import { ClubLoyaltyCard } from './ClubLoyaltyCard';
import { EarnPointsModal } from './EarnPointsModal';
import { MedalPanel } from './MedalPanel';

interface RewardPointCardProps {
  totalRewardPoints?: number;
  pointFormat: (points: number) => string;
  /** Title of the button; without one there is no button. */
  buttonTitle?: string;
  onPressTradePointsClick?: () => void;
  hideTradePointsBtn?: boolean;
  /** With a title the card shows it above the subtitle, in place of the points and the button. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  /** Route of the screen whose points are explained behind a link. */
  showEarnPointsHint?: string;
  withPointsEarnedText?: boolean;
  cardContainerStyle?: StyleProp<ViewStyle>;
  cardStyle?: StyleProp<ViewStyle>;
}

/** Shows the store's points, with a button to use or earn them. */
export function RewardPointCard(props: RewardPointCardProps) {
  const { ClubLoyalty_Program } = useFeatureFlagHook();
  const { cardContainerStyle, cardStyle, title, totalRewardPoints, withPointsEarnedText } = props;
  if (ClubLoyalty_Program) {
    return (
      <ClubLoyaltyCard
        totalRewardPoints={totalRewardPoints}
        withPointsEarnedText={withPointsEarnedText}
        cardContainerStyle={cardContainerStyle}
      />
    );
  }
  return (
    <View style={[styles.frame, cardContainerStyle]}>
      <View style={[styles.card, cardStyle]}>
        <MedalPanel />
        {title === undefined ? <Points {...props} /> : <Titles {...props} />}
      </View>
    </View>
  );
}

function Points({
  buttonTitle,
  hideTradePointsBtn = false,
  onPressTradePointsClick,
  pointFormat,
  showEarnPointsHint,
  subTitle,
  subTitleStyle,
  totalRewardPoints,
}: RewardPointCardProps) {
  const { Translate } = useTranslate();
  const getPointsWord = usePointsWord();
  const { Profile_NeedHelpRequired } = useFeatureFlagHook();
  const hasPoints = (totalRewardPoints ?? 0) >= 1;
  // Without points the button leads to the help about earning some, which not every country has.
  const isButtonHidden = hideTradePointsBtn || (!hasPoints && !Profile_NeedHelpRequired);
  const amount = totalRewardPoints === undefined ? '' : pointFormat(totalRewardPoints);
  return (
    <View style={styles.texts}>
      <Text style={styles.line} testID="vw_reward_point_firs_line">
        {`${Translate.HomeView_points_msg} `}
        <Text style={styles.points} testID="vw_reward_point">
          {`${amount} ${getPointsWord(totalRewardPoints)}`}
        </Text>
      </Text>
      {!!showEarnPointsHint && <EarnPointsModal showEarnPointsHint={showEarnPointsHint} />}
      {!!buttonTitle && !isButtonHidden && (
        <TouchableWrapper
          onPress={() => onPressTradePointsClick?.()}
          style={styles.button}
          testID="vw_trade_point_button"
        >
          <Text style={styles.buttonText} testID="tradingButton_title">
            {buttonTitle}
          </Text>
        </TouchableWrapper>
      )}
      {isButtonHidden && !!subTitle && (
        <Text style={[styles.subTitle, subTitleStyle]} testID="vw_free_goods_subtitle">
          {subTitle}
        </Text>
      )}
    </View>
  );
}

function Titles({ title, titleStyle, subTitle, subTitleStyle }: RewardPointCardProps) {
  const { isIncreaseLineHeightForText } = useLocalFeatureFlag();
  const lineHeight = widthPercent(isIncreaseLineHeightForText ? 7.5 : 6.5);
  return (
    <View style={styles.texts} testID="vw_reward_points_text_container">
      <Text style={[styles.line, { lineHeight }, titleStyle]} testID="vw_reward_point_firs_line">
        {title}
      </Text>
      <Text style={[styles.subTitle, subTitleStyle]} testID="vw_reward_point">
        {subTitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    width: widthPercent(93),
    minHeight: widthPercent(24),
    padding: widthPercent(1),
    ...surface(color._F7F2FD, 5),
  },
  card: {
    flexGrow: 1,
    ...centeredRow,
    gap: widthPercent(2),
    padding: widthPercent(3),
    ...surface(color._WHITE, 4, color._E9DBFB),
    boxShadow: `0 2px 8px ${COLOR.BLUE_SHADOW}1f`,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: widthPercent(1.5) },
  line: typography('SourceSansProRegular', [4.3, 6.5]),
  points: { fontFamily: SourceSansProBold },
  subTitle: typography('DomineBold', [6, 8.5]),
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: widthPercent(5),
    ...thinBorder(theme.PRIMARY_COLOR),
    borderRadius: 22,
  },
  buttonText: typography('SourceSansProSemiBold', 4, theme.PRIMARY_COLOR),
});
