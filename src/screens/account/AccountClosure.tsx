import { Icon } from '#/components/display/Icon';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import {
  ConfirmationModalPopup,
  ConfirmationModalView,
} from '#/components/popups/ConfirmationModal';
import { QuestionModal } from '#/components/popups/QuestionModal';
import { COLOR } from '#/components/theme/colors';
import { ICON } from '#/components/theme/ui-constants';
import { AppImagesId } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { modalViews } from '#/hooks/navigation/routes';
import { useToday } from '#/hooks/ui/use-today';
import { useTranslate } from '#/i18n/use-translate';
import { GetDate } from '#/utils/dates/date-texts';
import { getMessageFromTemplate } from '#/utils/texts';
import type { useAccountClosure } from './use-account-closure';

interface Props {
  closure: ReturnType<typeof useAccountClosure>;
}

/**
 * Asks the user to confirm before the account is closed, and shows a farewell message afterwards.
 */
export function AccountClosure({ closure }: Props) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return isNewDesignEnabled ? (
    <>
      <Question closure={closure} />
      <Goodbye closure={closure} />
    </>
  ) : (
    <>
      <ClassicQuestion closure={closure} />
      <ClassicGoodbye closure={closure} />
    </>
  );
}

function Question({ closure }: Props) {
  const { Translate } = useTranslate();
  return (
    <QuestionModal
      visible={closure.isConfirming}
      onRequestClose={closure.cancel}
      icon={{
        iconType: Icon.Types.MaterialCommunityIcons,
        iconName: ICON.NAME.MAIL_ERROR,
        iconColor: COLOR.WHITE,
        iconSize: 36,
      }}
      title={Translate.Profile_delete_ask_confirmation_new_msg}
      text={Translate.Profile_delete_account_new_subtitle}
      answers={[
        { title: Translate.AccountView_new_confirmation_cancel, onPress: closure.cancel },
        { title: Translate.AccountView_new_confirmation_continue, onPress: closure.closeAccount },
      ]}
    />
  );
}

function ClassicQuestion({ closure }: Props) {
  const { Translate } = useTranslate();
  const { isShowScrollableDescription, isShowHelpLineBannerAtDeleteAccountModal } =
    useLocalFeatureFlag();
  return (
    <ClearAllConfirmation
      show={closure.isConfirming}
      onClose={closure.cancel}
      iconType={Icon.Types.AntDesign}
      iconName="warning"
      closeIconType={Icon.Types.Ionicons}
      closeIconName="close"
      title={Translate.Profile_delete_ask_confirmation_msg}
      description={Translate.Profile_delete_account_subtitle}
      isDescriptionHtml={isShowScrollableDescription}
      isScrollableDescription={isShowScrollableDescription}
      onLinkPress={closure.openConfirmationLink}
      primaryBtnTitle={Translate.AccountView_confirmation_cancel}
      secondaryBtnTitle={Translate.Profile_delete_account_confirm_btn}
      onContinue={closure.closeAccount}
      showHelpLineBanner={isShowHelpLineBannerAtDeleteAccountModal}
      testID="close_account"
    />
  );
}

const fillDate = (text: string, today: number) =>
  getMessageFromTemplate(text, { today_date: GetDate(today) });

/** The user can't return to a closed account: every way of leaving this pop-up signs them out. */
function Goodbye({ closure }: Props) {
  const today = useToday();
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { showGDPRPopUpAtDeleteAccountModal } = useLocalFeatureFlag();
  return (
    <ConfirmationModalView.Wrapper
      visible={closure.isClosed}
      routeName={modalViews.accountClosureModalView}
      uniqueModalId={modalViews.accountClosureModalView}
      imgSourceUrl={getAppImagesById(AppImagesId.HeartBrokenImage)}
      headerText={Translate.Profile_delete_sorry_title}
      secondryMessageText={
        showGDPRPopUpAtDeleteAccountModal
          ? fillDate(Translate.account_new_come_back_msg, today)
          : Translate.Profile_delete_sorry_non_gdpr_title
      }
      textWithRichText
      confirmationText={Translate.Profile_delete_sorry_btn}
      onConfirm={closure.signOut}
      onCloseModal={closure.signOut}
      onLinkPress={closure.readDocument}
      testID="account_closed"
    />
  );
}

function ClassicGoodbye({ closure }: Props) {
  const today = useToday();
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  return (
    <ConfirmationModalPopup
      visible={closure.isClosed}
      onCloseModal={closure.signOut}
      imgSourceUrl={getAppImagesById(AppImagesId.HeartBrokenImage)}
      headerText={Translate.Profile_delete_sorry_msg}
      richText={fillDate(Translate.account_come_back_msg, today)}
      onLinkPress={closure.openFarewellLink}
      confirmationText={Translate.Profile_welcome_page}
      onConfirm={closure.signOut}
      showHelpLineBanner
      testID="account_closed"
    />
  );
}
