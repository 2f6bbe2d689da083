import { StyleSheet } from 'react-native';
import { iconFamilies } from '#/components/display/icon-families';
import { color } from '#/components/theme/colors';
import type { TranslationResult } from '#/i18n/translation';
import { ClearAllConfirmation } from './ClearAllConfirmation';

interface StoreChangeWarningModalProps {
  showWarningPopup: boolean;
  confirmModalObject: { title: string; subTitle: string };
  changeStore: () => void;
  closeChangeStoreAlert: () => void;
  Translate: TranslationResult['Translate'];
  testID?: string;
}

/** Asks the user for confirmation before a switch of stores that deletes something. */
export function StoreChangeWarningModal({
  showWarningPopup,
  confirmModalObject,
  changeStore,
  closeChangeStoreAlert,
  Translate,
  testID = 'change_store_alert',
}: StoreChangeWarningModalProps) {
  return (
    <ClearAllConfirmation
      show={showWarningPopup}
      iconType={iconFamilies.AntDesign}
      iconName="warning"
      iconStyle={styles.icon}
      iconContainerStyle={styles.background}
      hideCrossIcon
      title={confirmModalObject.title}
      description={confirmModalObject.subTitle}
      primaryBtnTitle={Translate.Profile_cancel}
      onClose={closeChangeStoreAlert}
      secondaryBtnTitle={Translate.StoreSelector_change_store}
      onContinue={changeStore}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  icon: { color: color._Tangerine_Orange },
  background: { backgroundColor: color._FFF2D9 },
});
