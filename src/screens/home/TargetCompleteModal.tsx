import { ConfirmationModalPopup } from '#/components/popups/ConfirmationModal';
import { AppImagesId } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTargetCompleteModal } from './use-target-complete-modal';

function TargetCompleteModal() {
  const { getAppImagesById } = useAppImage();
  const target = useTargetCompleteModal();
  return (
    <ConfirmationModalPopup
      visible={target.showConfirmationModal}
      imgSourceUrl={getAppImagesById(AppImagesId.TargetAchievedImage)}
      headerText={target.headerText}
      messageText={target.messageText}
      confirmationText={target.confirmationText}
      buttonWithRightArrow
      opensByItself
      onConfirm={target.continueConfirmationModal}
      onCloseModal={target.closeConfirmationModal}
      testID="target_complete_modal"
    />
  );
}

/** Pop-up about completed photo tasks, in countries that have them. */
export function WrapperTargetCompleteModal() {
  const { Activities_StoreExecutionEnabled } = useFeatureFlagHook();
  return Activities_StoreExecutionEnabled && <TargetCompleteModal />;
}
