import { StyleSheet, View } from 'react-native';
import { SectionHeader } from '#/components/display/SectionHeader';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SafeView } from '#/components/layout/SafeView';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { COLOR } from '#/components/theme/colors';
import { useActivitySurveys } from '#/hooks/activities/use-activity-surveys';
import { useTranslate } from '#/i18n/use-translate';
import { thinBorder, widthPercent } from '#/utils/viewport';
import { SurveyItem } from './SurveyItem';

/** All surveys of the store, on the page that their section `Survey` leads to. */
export function SurveyDetailsView() {
  const { SurveyViewTranslation, Translate } = useTranslate();
  const { surveyData } = useActivitySurveys();
  return (
    <SafeView>
      <ScreenHeader headerText={Translate.Opportunities_activities_survey_label} />
      <LazyLoadScrollView showsScrollToTopButton>
        <SectionHeader
          headerText={SurveyViewTranslation.Survey_detail_title}
          subHeaderText={SurveyViewTranslation.Survey_detail_subtitle}
        />
        <View style={styles.cards}>
          {surveyData.map((survey) => (
            <SurveyItem
              key={survey.id}
              survey={survey}
              containerStyle={styles.card}
              badgeContainerStyle={styles.badge}
              surveyDescStyle={survey.activity?.activityCompleted && styles.doneText}
            />
          ))}
        </View>
      </LazyLoadScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  cards: { gap: widthPercent(4), padding: widthPercent(4) },
  card: { marginTop: 0, ...thinBorder(COLOR.LIGHT_SILVER) },
  badge: { marginEnd: widthPercent(3) },
  doneText: { marginTop: widthPercent(1) },
});
