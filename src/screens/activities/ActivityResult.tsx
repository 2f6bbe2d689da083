import type { StyleProp, TextStyle } from 'react-native';
import { useHelpline } from '#/components/help/use-helpline';
import { SuccessFailureModal } from '#/components/popups/SuccessFailureModal';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useBackKey } from '#/hooks/navigation/use-back-key';
import { useTranslate } from '#/i18n/use-translate';
import type { ActivityReport } from './use-activity-report';

interface ActivityResultProps {
  activity: ActivityReport;
  /** Id of the picture in the store's content. */
  imageId: string;
  header?: string;
  message?: string;
  secondMessage?: string;
  buttonTitle: string;
  buttonWithRightArrow?: boolean;
  messageStyle?: StyleProp<TextStyle>;
  secondaryMessageStyle?: StyleProp<TextStyle>;
  /** Called when the user closes the message about the earned points. */
  onDone: () => void;
}

/** Shows the points earned by a finished survey or video, or an error with a retry button. */
export function ActivityResult({
  activity,
  imageId,
  header,
  message,
  secondMessage,
  buttonTitle,
  onDone,
  ...looks
}: ActivityResultProps) {
  const { SurveyViewTranslation: texts } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const helpline = useHelpline();
  // Blocks the back button during the request: a user who left would miss the earned points or the
  // retry button.
  useBackKey(() => activity.isBusy);
  return (
    <SuccessFailureModal
      {...looks}
      showSuccess={activity.earned !== undefined}
      imgSourceUrl={getAppImagesById(imageId)}
      successTranslate={{
        headerText: header,
        messageText: message,
        secondryMessageText: secondMessage,
        confirmationText: buttonTitle,
      }}
      onCloseSuccess={() => {
        activity.closeSuccess();
        onDone();
      }}
      showFailure={activity.hasFailed}
      failureTranslate={{
        title: texts.Sorry_we_could_not_complete_your_request_label,
        description: texts.Try_again_header,
        primaryBtnTitle: texts.Try_again_content,
        secondaryBtnTitle: texts.Helpline_call_help_center,
      }}
      onRetry={activity.retry}
      onCloseFailure={activity.closeFailure}
      onContinueErrorModal={helpline.call}
    />
  );
}
