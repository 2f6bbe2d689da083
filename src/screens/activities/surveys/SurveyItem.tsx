import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import {
  type ActivityContentItem,
  useActivitySurveys,
} from '#/hooks/activities/use-activity-surveys';
import { formatDay } from '#/hooks/app/format-day';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate } from '#/utils/texts';
import { SurveyCard } from './SurveyCard';

interface SurveyItemProps {
  survey: ActivityContentItem;
  containerStyle?: StyleProp<ViewStyle>;
  badgeContainerStyle?: StyleProp<ViewStyle>;
  surveyDescStyle?: StyleProp<TextStyle>;
}

/** The `SurveyCard` of a survey that the user can open. */
export function SurveyItem({ survey, ...looks }: SurveyItemProps) {
  const { SellMoreViewTranslation } = useTranslate();
  const { redirectToSurveyView } = useActivitySurveys();
  const { endDate } = survey;
  return (
    <SurveyCard
      {...looks}
      survey={survey}
      untilDate={
        endDate
          ? getMessageFromTemplate(SellMoreViewTranslation.untilDate, {
              endDate: formatDay(endDate),
            })
          : undefined
      }
      onPressFeedBack={() => redirectToSurveyView(survey)}
    />
  );
}
