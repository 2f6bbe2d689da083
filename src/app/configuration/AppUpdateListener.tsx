import type { PropsWithChildren } from 'react';
import { UpdateModalPopup } from '#/components/shared/UpdateModalPopup';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';
import { useAppUpdate } from './use-app-update';

/** Takes the place of the whole app when a newer one is demanded. */
export function AppUpdateListener({ children }: PropsWithChildren) {
  const { showUpdatePopUp, handleConfirmUpdatePopup } = useAppUpdate();
  return showUpdatePopUp ? <UpdateDemand onConfirm={handleConfirmUpdatePopup} /> : children;
}

function UpdateDemand({ onConfirm }: { onConfirm: () => void }) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  return (
    <UpdateModalPopup
      visible
      imgSourceUrl={getAppImagesById(AppImagesId.UpdateAvailableImage)}
      titleText={Translate.AccountView_App_update}
      descriptionText={Translate.AccountView_Update_app_text}
      buttonText={Translate.AccountView_App_download}
      onConfirm={onConfirm}
    />
  );
}
