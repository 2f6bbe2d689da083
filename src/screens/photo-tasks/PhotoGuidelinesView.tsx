import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { OcelisPhotoGuidelines } from './OcelisPhotoGuidelines';
import { noTask, useTaskStart } from './use-task-start';

export function PhotoGuidelinesView({ route }: ScreenRoute<'PhotoGuidelines'>) {
  const { taskData = noTask } = route.params ?? {};
  const { Translate } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { isStarting, start } = useTaskStart(taskData);
  return (
    <SafeView>
      <ScreenHeader
        headerText={getLocaleValue(taskData.taskTitle)}
        onBackClick={() => RedirectToView(views.onboardingTaskView, { taskData })}
        testID={`modal_header_${taskData.executionId}`}
      />
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title} testID="subtitle">
          {Translate.Ocelis_rewards_targets_photo_guidelines}
        </Text>
        <OcelisPhotoGuidelines />
      </ScrollView>
      <View style={styles.foot}>
        <Button
          title={Translate.Ocelis_rewards_targets_continue}
          onPress={start}
          isLoading={isStarting}
          testID="btn_continue_text"
        />
      </View>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  page: { gap: widthPercent(6), padding: widthPercent(6) },
  title: typography('DomineBold', 'h4', color._171717),
  foot: { padding: widthPercent(5) },
});
