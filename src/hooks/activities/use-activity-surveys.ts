import { ContentTag } from '#/constants';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { rewardsCatalogueTab, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import type { ContentItem } from '#/state/global/types';
import { useAppSelector } from '#/state/hooks';
import { getMessageFromTemplate } from '#/utils/texts';

/** A survey or a film that earns points. */
export interface ActivityContentItem extends ContentItem {
  points?: number;
  activity?: {
    /** Tells the activity when it is reported. */
    activitySlug?: string;
    activityCompleted?: boolean;
    activityPerformed?: number;
    lifetimeLimit?: number;
  };
}

const isDone = ({ activity }: ActivityContentItem) => Number(activity?.activityCompleted === true);

/** The surveys of the store, those that are still open first, and the ways from there. */
export function useActivitySurveys() {
  const { RedirectToView } = useNavigate();
  const { handleContentData } = useContent();
  const { pointFormat } = useCurrencyFormatter();
  const { currentLanguageCode } = useLanguage();
  const { ActivityTab, SurveyViewTranslation } = useTranslate();
  const totalRewardPoints = Math.floor(
    useAppSelector(({ user }) => Number(user.userRewardPoints ?? 0)),
  );
  const surveys: ActivityContentItem[] = handleContentData(ContentTag.SURVEY) ?? [];
  const navigateToFAQ = () => RedirectToView(views.faq);

  return {
    surveyData: surveys.toSorted((a, b) => isDone(a) - isDone(b)),
    totalRewardPoints,
    pointFormat,
    currentLanguageCode,
    ActivityTab,
    SurveyViewTranslation,
    navigateToFAQ,
    /** Who has no points yet reads how to earn some. */
    handleTradePointsClick() {
      if (totalRewardPoints <= 0) {
        navigateToFAQ();
        return;
      }
      RedirectToView(views.MainTab, rewardsCatalogueTab);
    },
    redirectToSurveyView: (item: ActivityContentItem) =>
      RedirectToView(views.surveyWebView, { item }),
    getCompletedButtonTitle: (points?: number) =>
      points
        ? getMessageFromTemplate(SurveyViewTranslation.Completed_Button_Title, { points })
        : SurveyViewTranslation.Surveys_completed_tag,
  };
}
