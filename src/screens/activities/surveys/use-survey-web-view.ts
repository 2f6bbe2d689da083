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

/** Query parameter in a survey's address that contains the store's id. */
const storeParameter = 'STOREID';

/** Returns the address of a survey, and reports the survey when the user reaches its last page. */
export function useSurveyWebView(opened: ActivityContentItem) {
  const { surveyData } = useActivitySurveys();
  const { applyMultiplier } = useTier();
  const activity = useActivityReport(ActivitySlugTypes.SurveyActivity);
  const storeId = useAppSelector(selectStoreId) ?? '';
  // The content may be newer than the record that the previous screen has passed.
  const survey = surveyData.find(({ id }) => id === opened.id) ?? opened;
  const { url = '' } = opened;
  const address = url.includes(storeParameter) ? url : addQueryParam(url, storeParameter, storeId);

  const { SURVEY_COMPLETED_URL: end } = environment;
  // The survey's own address may contain the address of its last page.
  const isEnd = (next: string) => end !== '' && next !== address && next.includes(end);

  return {
    activity,
    address,
    /** Points earned by this survey. Stores on a higher loyalty tier get more. */
    pointsAwarded: applyMultiplier(
      survey.activity?.activitySlug ?? '',
      activity.earned?.pointsAwarded,
    ),
    /** Returns true if the web view may open this address. */
    onNavigate(next: string): boolean {
      if (!isEnd(next)) return true;
      const isOpen = survey.activity?.activityCompleted === false && !activity.earned;
      if (isOpen) void activity.report(survey);
      return false;
    },
  };
}
