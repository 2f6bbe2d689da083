import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import type { ContentItem } from '#/types/content';
import { sortByValue } from '#/utils/sorting';
import { getMessageFromTemplate } from '#/utils/texts';

/** A survey or a video that earns points. */
export interface ActivityContentItem extends ContentItem {
  points?: number;
  /** Last day on which the activity earns points. */
  endDate?: string | null;
  activity?: {
    /** Name of the activity in analytics. */
    activitySlug?: string;
    activityCompleted?: boolean;
    activityPerformed?: number;
    lifetimeLimit?: number;
  };
}

const isDone = ({ activity }: ActivityContentItem) => Number(activity?.activityCompleted === true);

/** Returns the surveys of the store, open ones first. */
export function useActivitySurveys() {
  const { RedirectToView } = useNavigate();
  const { handleContentData } = useContent();
  const { SurveyViewTranslation } = useTranslate();
  const surveys: ActivityContentItem[] = handleContentData(ContentTag.SURVEY) ?? [];
  return {
    surveyData: sortByValue(surveys, isDone),
    redirectToSurveyView: (item: ActivityContentItem) =>
      RedirectToView(views.surveyWebView, { item }),
    getCompletedButtonTitle: (points?: number | string) =>
      points
        ? getMessageFromTemplate(SurveyViewTranslation.Completed_Button_Title, { points })
        : SurveyViewTranslation.Surveys_completed_tag,
  };
}
