import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { ConfirmationModalPopup, type ConfirmationProps } from './ConfirmationModal';

type JiraWarningPopupProps = Pick<
  ConfirmationProps,
  | 'visible'
  | 'headerText'
  | 'headerStyle'
  | 'messageText'
  | 'messageStyle'
  | 'secondryMessageText'
  | 'secondaryMessageStyle'
  | 'confirmationText'
  | 'onConfirm'
  | 'onCloseModal'
  | 'imageStyle'
  | 'footerContainer'
  | 'testID'
>;

/** Says that the store's documents are still being checked. */
export function JiraWarningPopup({ visible, ...props }: JiraWarningPopupProps) {
  return visible && <Warning {...props} />;
}

function Warning({ testID = 'jira_warning_popup', ...props }: JiraWarningPopupProps) {
  const { getAppImagesById } = useAppImage();
  return (
    <ConfirmationModalPopup
      visible
      imgSourceUrl={getAppImagesById(AppImagesId.VerificationDocImage)}
      {...props}
      testID={testID}
    />
  );
}
