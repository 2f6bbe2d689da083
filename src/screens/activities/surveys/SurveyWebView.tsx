import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/feedback/Loader';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { AppImagesId } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { WebView } from '#/platform/web-view';
import { getParameters } from '#/utils/dialogs';
import { ActivityResult } from '../ActivityResult';
import { usePointsText } from '../earned-points';
import { useSurveyWebView } from './use-survey-web-view';

/** The web page of a survey. Its last page earns the points. */
export function SurveyWebView(screen: { route: { params?: object } }) {
  const { item = { id: '' } } = getParameters<ScreenParams['SurveyWebView']>(screen);
  const { TabTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const [isLoading, setLoading] = useState(Boolean(item.url));
  const survey = useSurveyWebView(item);
  const title = getLocaleValue(item.title);
  return (
    <SafeView>
      <ScreenHeader
        headerText={isNewDesignEnabled ? title : TabTranslation.Activity_label}
        numberOfLines={1}
      />
      <View style={styles.body}>
        <WebView
          source={{ uri: survey.address }}
          title={title}
          onNavigate={survey.onNavigate}
          onLoadEnd={() => setLoading(false)}
          renderFailure={(retry) => <LoadFailure onRetry={retry} />}
          style={styles.body}
          testID="survey_web_view"
        />
        <Loader loading={isLoading} withModal={false} />
      </View>
      <PrivacyPolicyFooter />
      <SurveyResult survey={survey} />
    </SafeView>
  );
}

function SurveyResult({ survey }: { survey: ReturnType<typeof useSurveyWebView> }) {
  const { SurveyViewTranslation: texts } = useTranslate();
  const fill = usePointsText();
  const { GoBack, RedirectToView } = useNavigate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { pickyPointsStyle: keepsDefaultStyle } = useLocalFeatureFlag();
  const { activity, pointsAwarded } = survey;
  const button = texts.Surveys_Success_Ok_Button_Title;

  if (isNewDesignEnabled) {
    return (
      <ActivityResult
        activity={activity}
        imageId={AppImagesId.SuccessPointsImage}
        message={texts.Survey_completed}
        secondMessage={fill(texts.Survey_success_message, pointsAwarded)}
        buttonTitle={button}
        messageStyle={!keepsDefaultStyle && styles.message}
        secondaryMessageStyle={!keepsDefaultStyle && styles.secondMessage}
        onDone={GoBack}
      />
    );
  }
  return (
    <ActivityResult
      activity={activity}
      imageId={AppImagesId.ActivitySuccessImage}
      header={texts.Surveys_success_header}
      message={fill(texts.Surveys_earned_point_message, pointsAwarded)}
      secondMessage={fill(texts.Surveys_total_points_message, activity.earned?.point)}
      buttonTitle={button}
      onDone={() => RedirectToView(views.surveys)}
    />
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  message: { textAlign: 'center', ...typography('SourceSansProSemiBold', 'h2', color._WHITE) },
  secondMessage: {
    textAlign: 'center',
    ...typography('SourceSansProRegular', [4, 5.8], color._WHITE),
  },
});
