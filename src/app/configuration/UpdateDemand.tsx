import { UpdateModalPopup } from '#/components/popups/UpdateModalPopup';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';

/** Requires an update. The only way to continue is the app store. */
export function UpdateDemand({ onConfirm }: { onConfirm: () => void }) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  return (
    <UpdateModalPopup
      testID="update_modal_popup"
      visible
      imgSourceUrl={getAppImagesById(AppImagesId.UpdateAvailableImage)}
      titleText={Translate.AccountView_App_update}
      descriptionText={Translate.AccountView_Update_app_text}
      buttonText={Translate.AccountView_App_download}
      onConfirm={onConfirm}
    />
  );
}
