import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#/components/layout/ScrollView';
import { COLOR } from '#/components/theme/colors';
import { useActivitySurveys } from '#/hooks/activities/use-activity-surveys';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { thinBorder, widthPercent } from '#/utils/viewport';
import { OpportunityActivityItem, snapToInterval } from '../OpportunityActivityItem';
import { SurveyItem } from './SurveyItem';

/** All surveys of the store side by side, among its other activities. */
export function Survey() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { surveyData } = useActivitySurveys();
  if (surveyData.length === 0) return null;
  return (
    <View>
      <OpportunityActivityItem.Header
        title={Translate.Opportunities_activities_survey_label}
        showArrow
        onPress={() => RedirectToView(views.surveyDetailsView)}
      />
      <ScrollView
        horizontal
        snapToInterval={snapToInterval}
        decelerationRate="fast"
        contentContainerStyle={styles.cards}
      >
        {surveyData.map((survey) => (
          <SurveyItem
            key={survey.id}
            survey={survey}
            containerStyle={[styles.card, surveyData.length === 1 && styles.onlyCard]}
            surveyDescStyle={survey.activity?.activityCompleted && styles.doneText}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: {
    gap: widthPercent(4),
    paddingHorizontal: widthPercent(4),
    paddingBottom: widthPercent(2),
  },
  card: { width: widthPercent(86), ...thinBorder(COLOR.LIGHT_SILVER) },
  onlyCard: { width: widthPercent(91.5) },
  doneText: { marginTop: widthPercent(5) },
});
