import { environment } from '#/api/environment';
import { ActivitySlugTypes } from '#/constants';
import {
  type ActivityContentItem,
  useActivitySurveys,
} from '#/hooks/activities/use-activity-surveys';
import { useTier } from '#/hooks/rewards/use-tier';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { addQueryParam } from '#/utils/urls';
import { useActivityReport } from '../use-activity-report';

/** Parameter in a survey's address that says which store answers. */
const storeParameter = 'STOREID';

/** The page of a survey, and the points for whoever reaches its end. */
export function useSurveyWebView(opened: ActivityContentItem) {
  const { surveyData } = useActivitySurveys();
  const { applyMultiplier } = useTier();
  const activity = useActivityReport(ActivitySlugTypes.SurveyActivity);
  const storeId = useAppSelector(selectStoreId) ?? '';
  // The content has it newer than the screen that the user came from.
  const survey = surveyData.find(({ id }) => id === opened.id) ?? opened;
  const { url = '' } = opened;
  const address = url.includes(storeParameter) ? url : addQueryParam(url, storeParameter, storeId);

  const { SURVEY_COMPLETED_URL: end } = environment;
  // A survey may be told in its own address where to go at its end.
  const isEnd = (next: string) => end !== '' && next !== address && next.includes(end);

  return {
    activity,
    address,
    /** What this survey has given; stores on a higher step get more. */
    pointsAwarded: applyMultiplier(
      survey.activity?.activitySlug ?? '',
      activity.earned?.pointsAwarded,
    ),
    /** Whether the page may go there. */
    onNavigate(next: string): boolean {
      if (!isEnd(next)) return true;
      const isOpen = survey.activity?.activityCompleted === false && !activity.earned;
      if (isOpen) void activity.report(survey);
      return false;
    },
  };
}
