import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { typography } from '#/components/theme/fonts';
import { AppImagesId, CountrySiteId, type SiteId } from '#/constants';
import { modalViews } from '#/hooks/navigation/routes';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '#/utils/texts';
import { NavigationModalWrapper } from './NavigationModalWrapper';

type Texts = TranslationResult['Translate'];

interface ButtonRequest {
  API_SITE_ID: SiteId;
  welcomeDiscount?: number;
  translate: Texts;
  /** True if the discount has already been announced. */
  toShowWelcomeDiscount: boolean;
}

/** Returns the title of the welcome pop-up's button, which depends on the next pop-up. */
export function getWelcomeModelBtnDetails({
  API_SITE_ID,
  welcomeDiscount = 0,
  translate,
  toShowWelcomeDiscount,
}: ButtonRequest): string {
  // In Saudi Arabia the button never mentions the discount.
  const mentionsDiscount =
    Number(API_SITE_ID) !== CountrySiteId.SaudiArabia &&
    welcomeDiscount > 0 &&
    !toShowWelcomeDiscount;
  return mentionsDiscount
    ? translate.Earn_Login_Continue_Welcome
    : translate.Earn_Login_Continue_Text;
}

interface LoginPointsModalProps {
  loginPopUpVisible: boolean;
  loginPointsEarned?: number;
  Translate: Texts;
  getAppImagesById: (id: string) => string | null;
  /** Title of the button. */
  welcomeButtonDetails: string;
  onClosePointsEarnedModal: () => void;
}

/** Shows the points that the store gets for signing in. */
export function LoginPointsModal({
  loginPopUpVisible,
  loginPointsEarned,
  Translate,
  getAppImagesById,
  welcomeButtonDetails,
  onClosePointsEarnedModal,
}: LoginPointsModalProps) {
  const points = { points: loginPointsEarned };
  // The discount may be loaded later. The text of the button mustn't change just before a press.
  const [buttonText] = useState(welcomeButtonDetails);
  return (
    <NavigationModalWrapper
      visible={loginPopUpVisible}
      opensByItself
      routeName={modalViews.loginPointsModalPopup}
      uniqueModalId={modalViews.loginPointsModalPopup}
      messageStyle={styles.headline}
      messageText={getMessageFromTemplate(Translate.Onboarding_congrats_title, points)}
      secondryMessageText={Translate.Earn_Login_Point_Desc}
      imgSourceUrl={getAppImagesById(AppImagesId.RegisterEarnedPointImage)}
      confirmationText={buttonText}
      onConfirm={onClosePointsEarnedModal}
      onCloseModal={onClosePointsEarnedModal}
      testID="vw_earn_login_ConfirmationModal_Popup"
    />
  );
}

const styles = StyleSheet.create({
  headline: typography('DomineRegular', 'h2'),
});
