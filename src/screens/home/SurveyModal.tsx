import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { H6 } from '#/components/display/H6';
import { RadioButton } from '#/components/inputs/RadioButton';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { appImages } from '#/resources/icons/app-images';
import { getLanguageWithFallback } from '#/utils/languages';
import { centered, circle, widthPercent } from '#/utils/viewport';
import { useSurveyModal } from './use-survey-modal';

function SurveyModal() {
  const { visible, onCloseModal, ...survey } = useSurveyModal();
  return (
    <OverlayModal
      visible={visible}
      onCloseModal={onCloseModal}
      renderBody={() => <Survey {...survey} onCloseModal={onCloseModal} />}
    />
  );
}

function Survey({
  survey,
  currentLanguageCode,
  answerIndex,
  Translate,
  onCloseModal,
  handleSurveyAnswer,
  handleSubmit,
}: Omit<ReturnType<typeof useSurveyModal>, 'visible'>) {
  const question = getLanguageWithFallback(survey?.question, currentLanguageCode);
  const isChosen = answerIndex >= 0;
  return (
    <View style={styles.body} testID="welcome_survey">
      <View style={styles.badge}>
        <appImages.circleInfoIcon
          width={widthPercent(7.5)}
          height={widthPercent(7.5)}
          color={color._0073DA}
        />
      </View>
      <H6 style={styles.question}>{question}</H6>
      <View role="radiogroup" aria-label={question} style={styles.answers}>
        {survey?.answer?.map((answer, index) => (
          <RadioButton
            // biome-ignore lint/suspicious/noArrayIndexKey: answers are identified by their index
            key={index}
            title={getLanguageWithFallback(answer, currentLanguageCode)}
            value={index === answerIndex}
            onPress={() => handleSurveyAnswer(index)}
            onTextPress={() => handleSurveyAnswer(index)}
            radioButtonWidth={24}
            radioButtonHeight={24}
          />
        ))}
      </View>
      <Button
        title={Translate.Submit_Btn_Text}
        disabled={!isChosen}
        onPress={handleSubmit}
        testID="btn_survey_submit"
      />
      <Button
        variant="secondary"
        title={Translate.Close_Btn_Text}
        onPress={onCloseModal}
        testID="btn_survey_close"
      />
    </View>
  );
}

/** A question to new stores, in countries that ask it. */
export function WrapperSurveyModal() {
  const { Registration_SurveyPrompt } = useFeatureFlagHook();
  return Registration_SurveyPrompt && <SurveyModal />;
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(3) },
  badge: { ...centered, ...circle(widthPercent(16)), backgroundColor: color._F2F8FD },
  question: { textAlign: 'center', ...typography('DomineBold', [5, 8], color._0073DA) },
  answers: { alignSelf: 'stretch', gap: widthPercent(1) },
});
