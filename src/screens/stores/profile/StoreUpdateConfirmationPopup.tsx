import { Icon } from '#/components/display/Icon';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate } from '#/utils/texts';

interface StoreUpdateConfirmationPopupProps {
  /** Name of the store to switch to; without it the pop-up is closed. */
  storeNickName?: string;
  onConfirm: () => void;
  closeConfirmationModal: () => void;
}

export function StoreUpdateConfirmationPopup({
  storeNickName,
  onConfirm,
  closeConfirmationModal,
}: StoreUpdateConfirmationPopupProps) {
  const { Translate } = useTranslate();
  const fill = (template: string) =>
    getMessageFromTemplate(template, { storeName: storeNickName ?? '' });
  return (
    <ClearAllConfirmation
      show={storeNickName !== undefined}
      iconType={Icon.Types.AntDesign}
      iconName="warning"
      hideCrossIcon
      title={fill(Translate.MyStoreView_Confirmation_Title)}
      description={fill(Translate.MyStoreView_Confirmation_Description)}
      secondaryBtnTitle={Translate.MyStoreView_Confirm_Button_Text}
      onContinue={onConfirm}
      primaryBtnTitle={Translate.Transfer_points_cancel_btn}
      onClose={closeConfirmationModal}
      testID="store_update"
    />
  );
}
