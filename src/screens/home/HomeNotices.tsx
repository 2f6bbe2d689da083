import { HelpBottomSheet } from '#/components/help/HelpBottomSheet';
import { WrapperBonusRewardsModal } from './BonusRewardsModal';
import { CreditInfo } from './CreditInfo';
import { CutOffBottomBarWrapper } from './CutOffBottomBar';
import { HomeItems } from './HomeItems';
import { WrapperSurveyModal } from './SurveyModal';
import { WrapperTargetCompleteModal } from './TargetCompleteModal';
import { TessaroSDK } from './TessaroSDK';
import type { useHome } from './use-home';

interface HomeNoticesProps
  extends Pick<ReturnType<typeof useHome>, 'enableHelpBottomSheet' | 'isTessaroDisabled'> {
  /** The button that leads to help is out of the way. */
  isHelpHidden: boolean;
}

/** What comes over the home screen, and what has to be done on each visit. */
export function HomeNotices({
  enableHelpBottomSheet,
  isTessaroDisabled,
  isHelpHidden,
}: HomeNoticesProps) {
  return (
    <>
      {enableHelpBottomSheet && <HelpBottomSheet showTopics isButtonHidden={isHelpHidden} />}
      <CutOffBottomBarWrapper />
      <WrapperSurveyModal />
      <WrapperTargetCompleteModal />
      <HomeItems />
      <WrapperBonusRewardsModal />
      {!isTessaroDisabled && <TessaroSDK />}
      <CreditInfo />
    </>
  );
}
