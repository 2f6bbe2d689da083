import { StyleSheet } from 'react-native';
import { color } from '#/components/theme/colors';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { thinBorder } from '#/utils/viewport';
import { HelpBottomSheetHelpline, HelpBottomSheetHelplineKind } from './HelpBottomSheetHelpline';
import { HelpBottomSheetItem } from './HelpBottomSheetItem';
import type { HelpActions } from './use-help-actions';
import { useHelpline } from './use-helpline';

interface ClassicHelpRowsProps {
  actions: HelpActions;
  showHelpline: boolean;
  showTopics: boolean;
  onCloseModal: () => void;
}

function useTopics(actions: HelpActions) {
  const { Translate } = useTranslate();
  const { isTooltipTutorialSteps: hasTopics, hideCustomerSupportTopic } = useLocalFeatureFlag();
  const topics = [
    {
      id: 1,
      icon: appImages.FAQ,
      title: Translate.HBS_answer_to_your_questions,
      isShown: hasTopics,
      onPress: actions.openFaq,
    },
    {
      id: 2,
      icon: appImages.CustomerSupport,
      title: Translate.HBS_customer_support,
      isShown: hasTopics && !hideCustomerSupportTopic,
      onPress: actions.openCustomerSupportFromSheet,
    },
  ];
  return topics.filter(({ isShown }) => isShown);
}

/** The help options in the classic design. */
export function ClassicHelpRows({
  actions,
  showHelpline,
  showTopics,
  onCloseModal,
}: ClassicHelpRowsProps) {
  const { Translate } = useTranslate();
  const { isWhatsAPPEnabled } = useFeatureFlagHook();
  const topics = useTopics(actions);
  const helpline = useHelpline();
  return (
    <>
      {showTopics &&
        topics.map(({ id, icon, title, onPress }) => (
          <HelpBottomSheetItem
            key={id}
            Icon={icon}
            text={title}
            onPress={() => {
              onCloseModal();
              onPress();
            }}
            helpBottomSheetContainerStyle={styles.topic}
            testID={`_topic_${id}`}
          />
        ))}
      {isWhatsAPPEnabled && (
        <HelpBottomSheetHelpline
          kind={HelpBottomSheetHelplineKind.WHATSAPP}
          headingText={Translate.Helpline_whatsapp_title}
          onIconPress={actions.onPressWhatsApp}
          testID="_whatsapp"
        />
      )}
      {showHelpline && (
        <HelpBottomSheetHelpline
          headingText={helpline.titleWithNumber}
          firstLineText={Translate.Helpline_text}
          secondLineText={helpline.hours}
          onIconPress={helpline.call}
          testID="_helpline"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  topic: { ...thinBorder(color._E0E4E8), backgroundColor: color._WHITE },
});
