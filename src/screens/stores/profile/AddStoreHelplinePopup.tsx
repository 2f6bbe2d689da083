import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { HelpBottomSheetHelpline } from '#/components/help/HelpBottomSheetHelpline';
import { useHelpline } from '#/components/help/use-helpline';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';

interface AddStoreHelplinePopupProps {
  visible: boolean;
  closeConfirmationModal: () => void;
}

/** Refers the user to the helpline, in countries where stores can't be added in the app. */
export function AddStoreHelplinePopup({
  visible,
  closeConfirmationModal,
}: AddStoreHelplinePopupProps) {
  return (
    <OverlayModal
      visible={visible}
      onCloseModal={closeConfirmationModal}
      renderBody={() => <Body close={closeConfirmationModal} />}
    />
  );
}

function Body({ close }: { close: () => void }) {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const helpline = useHelpline();
  // This flag stands for Saudi Arabia, where users write to the maker instead of calling.
  const { registrationFlowWithCRNAndCustomerID: hasContactForm } = useLocalFeatureFlag();

  const contact = () => {
    close();
    RedirectToView(views.userFeedback);
  };
  return (
    <View style={styles.body}>
      <appImages.InfoLavender width={48} height={48} />
      <Text role="heading" style={styles.title}>
        {Translate.AccountView_Add_Your_Store}
      </Text>
      <Text style={styles.text}>{Translate.AccountView_Add_Your_Store_Description}</Text>
      <HelpBottomSheetHelpline
        icon={hasContactForm ? appImages.MailIconRound : appImages.PhoneCall}
        headingText={
          hasContactForm ? Translate.Helpline_contact_us_title : helpline.titleWithNumber
        }
        firstLineText={hasContactForm ? undefined : Translate.AccountView_Call_Center_Support}
        onIconPress={hasContactForm ? contact : helpline.call}
        helpBottomSheetContainerStyle={styles.helpline}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(3) },
  title: { textAlign: 'center', ...typography('SourceSansProSemiBold', 5, color._171717) },
  text: { textAlign: 'center', ...typography('SourceSansProRegular', [4, 5.8], color._4d5256) },
  helpline: { alignSelf: 'stretch' },
});
