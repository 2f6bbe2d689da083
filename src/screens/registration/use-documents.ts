import { ContentTag } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useGlobal } from '#/hooks/app/use-global';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import type { Registration } from './registration';
import type { RegistrationStates } from './registration-state';
import { useCommonRegistration } from './use-common-registration';

type Documents = Pick<Registration, 'OpenHTMLScreen' | 'onPressGDPR' | 'onLinkPress'>;

/** Opens the legal documents of a registration, in the app or on their external pages. */
export function useDocuments({ state, update }: RegistrationStates): Documents {
  const { RedirectToView } = useNavigate();
  const { handleOpenUrl } = useGlobal();
  const { isPoland } = useLocalFeatureFlag();
  const { gdprDetail, privacyPolicyAndPrivacyNoticeDetail, termsAndConditionDetail } =
    useCommonRegistration();

  const addresses: Readonly<Record<string, string | undefined>> = {
    [ContentTag.TERMS_AND_CONDITION]: termsAndConditionDetail?.url,
    [ContentTag.PRIVACY_POLICY_NOTE]: privacyPolicyAndPrivacyNoticeDetail?.url,
    [ContentTag.LEGAL_POLICY]: privacyPolicyAndPrivacyNoticeDetail?.url,
  };

  const OpenHTMLScreen: Documents['OpenHTMLScreen'] = (isCheckBoxVisible, contentTag) =>
    RedirectToView(views.htmlContent, {
      contentTag,
      isCheckBoxVisible,
      checkBoxValue: state.dataProtectionPermission,
      backButtonIconName: 'x',
      // Lets the user save the document as a file.
      redirectedFromRegistrationFirstStep: isPoland,
      onReturn({ GDPRPermissionValue: isAccepted }: { GDPRPermissionValue: boolean }) {
        if (isAccepted) update({ dataProtectionPermission: true, GDPRPermissionError: false });
      },
    });

  return {
    OpenHTMLScreen,
    onPressGDPR(isGDPRVisible) {
      if (gdprDetail?.url && !isGDPRVisible) void handleOpenUrl(gdprDetail.url);
      else OpenHTMLScreen(isGDPRVisible, ContentTag.GDPR);
    },
    onLinkPress(contentTag) {
      const address = addresses[contentTag];
      if (address) void handleOpenUrl(address);
      else OpenHTMLScreen(false, contentTag);
    },
  };
}
