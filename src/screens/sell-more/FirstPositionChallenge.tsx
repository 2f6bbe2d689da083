import { SellMoreType } from '#/constants';
import { useActivitySellMoreData } from '#/hooks/activities/use-activity-sell-more-data';
import { useLanguage } from '#/hooks/language/use-language';
import { stepViews } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { SectionFrame } from './SectionFrame';
import { SectionTracking } from './SectionTracking';
import { useSectionLoad } from './use-section-load';

/** The challenge to have the maker's shelf in the first position, with the visits that check it. */
export function FirstPositionChallenge({ isFirst }: { isFirst: boolean }) {
  const { SellMoreViewTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { getFirstPositionPerfectStore } = useActivitySellMoreData();
  const challenge = useAppSelector((state) => state.activity.firstPositionData);
  useSectionLoad('firstPosition', getFirstPositionPerfectStore);
  if (!challenge.visits?.length) return null;
  return (
    <SectionFrame hasWaveAbove={!isFirst} testID="sell_more_first_position">
      <SectionTracking
        sellMoreType={SellMoreType.FirstPositionChallenge}
        data={challenge}
        title={SellMoreViewTranslation.sellMoreProductsEarnPoints}
        subTitle={SellMoreViewTranslation.sellMoreVisitMonth}
        targetName={getLocaleValue(challenge.targetName)}
        targetDescription={getLocaleValue(challenge.targetDescription)}
        onPress={() => RedirectToView(stepViews.firstPositionChallenge)}
      />
    </SectionFrame>
  );
}
