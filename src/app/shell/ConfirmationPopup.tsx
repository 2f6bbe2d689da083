import { ConfirmationModalPopup } from '#/components/popups/ConfirmationModal';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';

export interface ConfirmationPopupProps {
  showConfirmationPopUp: boolean;
  closeConfirmationModal: () => void;
  handleExitApp: () => void;
}

/** Asks the user whether to close the app. */
export function ConfirmationPopup({ showConfirmationPopUp, ...actions }: ConfirmationPopupProps) {
  return showConfirmationPopUp && <ExitQuestion {...actions} />;
}

function ExitQuestion({
  closeConfirmationModal,
  handleExitApp,
}: Omit<ConfirmationPopupProps, 'showConfirmationPopUp'>) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  return (
    <ConfirmationModalPopup
      visible
      imgSourceUrl={getAppImagesById(AppImagesId.HeartBrokenImage)}
      headerText={Translate.AccountView_exit_app}
      confirmationText={Translate.AccountView_confirmation_yes}
      onConfirm={handleExitApp}
      footerText={Translate.AccountView_confirmation_cancel}
      onFooterLinkBtnPress={closeConfirmationModal}
      onCloseModal={closeConfirmationModal}
      showHelpLineBanner
      testID="confirmation_modal_popup"
    />
  );
}
