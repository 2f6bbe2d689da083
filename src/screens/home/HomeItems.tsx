import { UpdateModalPopup } from '#/components/popups/UpdateModalPopup';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';
import { useHomeItems } from './use-home-items';

/** Blocks app versions that are too old, and runs the tasks of each visit. */
export function HomeItems() {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { appUpdate } = useHomeItems();
  return (
    appUpdate.isOutdated && (
      <UpdateModalPopup
        visible
        imgSourceUrl={getAppImagesById(AppImagesId.UpdateAvailableImage)}
        titleText={Translate.AccountView_App_update}
        descriptionText={Translate.AccountView_Update_app_text}
        buttonText={Translate.AccountView_App_download}
        onConfirm={appUpdate.handleConfirmUpdatePopup}
      />
    )
  );
}
