import { HelpBottomSheet } from '#/components/help/HelpBottomSheet';
import { TessaroSDK } from '#/pending';
import { WrapperBonusRewardsModal } from './BonusRewardsModal';
import { CreditInfo } from './CreditInfo';
import { CutOffBottomBarWrapper } from './CutOffBottomBar';
import { WrapperSurveyModal } from './SurveyModal';
import { WrapperTargetCompleteModal } from './TargetCompleteModal';
import type { useHome } from './use-home';

type HomeNoticesProps = Pick<
  ReturnType<typeof useHome>,
  'enableHelpBottomSheet' | 'isTessaroDisabled'
>;

/** The bars, questions and news that come over the home screen. */
export function HomeNotices({ enableHelpBottomSheet, isTessaroDisabled }: HomeNoticesProps) {
  return (
    <>
      {enableHelpBottomSheet && <HelpBottomSheet showTopics />}
      <CutOffBottomBarWrapper />
      <WrapperSurveyModal />
      <WrapperTargetCompleteModal />
      <WrapperBonusRewardsModal />
      {!isTessaroDisabled && <TessaroSDK />}
      <CreditInfo />
    </>
  );
}
