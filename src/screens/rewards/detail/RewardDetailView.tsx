import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Banner } from '#/components/display/Banner';
import { Icon } from '#/components/display/Icon';
import { COLOR } from '#/components/theme/colors';
import { NotoSansBold } from '#/components/theme/fonts';
import type { RewardItem } from '#/domain/pricing/rewards';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { getMessageFromTemplate } from '#/utils/texts';
import { widthPercent } from '#/utils/viewport';
import { StoreRewardBag } from '../StoreRewardBag';
import { NoReward, RewardPage } from './RewardPage';
import { useRewardDetailView } from './use-reward-detail-view';

/**
 * The page of a reward. If the store can pay for missing points in cash, it is `RewardProofView`.
 */
export function RewardDetailView() {
  const { reward } = useScreenParams<'RewardDetail'>();
  return reward ? <Detail reward={reward} /> : <NoReward />;
}

function Detail({ reward }: { reward: RewardItem }) {
  const detail = useRewardDetailView({ rewardItem: reward });
  const isFocused = useIsFocused();
  return (
    <RewardPage
      reward={reward}
      page={detail}
      notices={<Notices detail={detail} />}
      isAddDisabled={detail.isAddDisabled}
      onAdd={detail.handleAddToBag}
    >
      {isFocused && (
        <StoreRewardBag
          visible={detail.visibleBottomSheet}
          onClose={detail.toggleBag}
          onBrowse={detail.redirectToAllRewards}
        />
      )}
    </RewardPage>
  );
}

const ErrorIcon = () => (
  <Icon
    type={Icon.Types.MaterialIcons}
    name="report-gmailerrorred"
    size={widthPercent(6)}
    color={COLOR.DARKRED}
  />
);
const WarningIcon = () => (
  <Icon
    type={Icon.Types.MaterialIcons}
    name="warning-amber"
    size={widthPercent(6)}
    color={COLOR.ORANGE}
  />
);

/** The reasons why the store can't order the reward. */
function Notices({ detail }: { detail: ReturnType<typeof useRewardDetailView> }) {
  const { isLimitReached, isOtherKind, isShortOfPoints, Translate, unusedTrevalovouchers } = detail;
  const error = { Icon: ErrorIcon, bannerContainerStyle: styles.error, titleStyle: styles.title };
  return (
    <>
      {isShortOfPoints && (
        <Banner
          {...error}
          title={Translate.RewardBag_Error_Points_Title}
          description={Translate.RewardBag_Error_Points_Descritpion}
          bottomButtonProps={{
            bottomButton: true,
            bottomButtonTitle: Translate.RewardBag_Go_To_Targets,
            bottomButtonPress: detail.navigateToTargets,
          }}
          testID="vw_btn_banner_check_status_button"
        />
      )}
      {isLimitReached && (
        <Banner
          {...error}
          title={Translate.Reward_Bag_Limit_Reached_Title}
          description={getMessageFromTemplate(Translate.Reward_Bag_Limit_Reached_Description, {
            unusedTrevalovouchers,
          })}
          testID="vw_banner_limit_reached"
        />
      )}
      {isOtherKind && (
        <Banner
          Icon={WarningIcon}
          title={Translate.RewardBag_Error_Header_Text}
          description={Translate.RewardBag_Error_Message_Text}
          bannerContainerStyle={styles.warning}
          titleStyle={styles.title}
          testID="vw_banner_other_kind"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  error: { borderColor: COLOR.ERROR, backgroundColor: COLOR.BLUSH_PINK },
  warning: { borderColor: COLOR.ORANGE, backgroundColor: COLOR.WARNING_BACKGROUND },
  title: { fontFamily: NotoSansBold },
});
