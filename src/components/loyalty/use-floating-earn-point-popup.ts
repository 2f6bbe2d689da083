import { ContentTag, contentID } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useContent } from '#/hooks/content/use-content';
import { views } from '#/hooks/navigation/routes';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectBalance } from '#/state/selectors';
import { invokeAsync } from '#/utils/deferred';

/** Milliseconds until the pop-up has closed: phones can't open a screen below one. */
const closeAnimationMs = 1_000;

/** Returns the content and the links of the pop-up about the loyalty club. */
export function useFloatingEarnPointPopup() {
  const { Translate } = useTranslate();
  const { handleContentData } = useContent();
  const { RedirectToView } = useNavigate();
  const { pointFormat } = useCurrencyFormatter();
  const { ClubLoyalty_Program } = useFeatureFlagHook();
  const totalRewardPoints = useAppSelector(selectBalance);

  const [club] = handleContentData(ContentTag.LOYALTY_CLUB) ?? [];
  const findPicture = (wanted: string) => club?.images?.find(({ id }) => id === wanted)?.image;
  const leaveTo = (view: ScreenName) => () => {
    invokeAsync(() => RedirectToView(view), closeAnimationMs);
  };
  return {
    ClubLoyalty_Program,
    Translate,
    aboutVelmiraHeadingImage: findPicture(contentID.DRAWER_CLUB_LOYALTY_LOGO),
    pointPlusSubImage: findPicture(contentID.POINTS_BANNER_CLUB_LOGO),
    totalRewardPoints,
    pointFormat,
    RedirectToTargetView: leaveTo(views.TargetView),
    RedirectToYourRewards: leaveTo(views.yourRewardsView),
    RedirectToAboutVelmira: leaveTo(views.aboutVelmira),
    RedirectToPointsBreakdown: leaveTo(views.pointsBreakdown),
  };
}
