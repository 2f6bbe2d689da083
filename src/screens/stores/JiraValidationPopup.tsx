import { JiraWarningPopup } from '#/components/popups/JiraWarningPopup';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useGlobal } from '#/hooks/app/use-global';
import { findEnrolmentWarning, getEnrolmentTexts } from '#/hooks/session/enrolment';
import { signoutUserFromAirship } from '#/hooks/session/push-contact';
import { useSessionApi } from '#/hooks/session/session-api';
import { useAuth } from '#/hooks/session/use-auth';
import { useTranslate } from '#/i18n/use-translate';
import { getFeatureFlagAction } from '#/state/global/loading';
import { useAppSelector } from '#/state/hooks';
import { resetJiraApiAction } from '#/state/modal/reducer';

/**
 * Blocks users whose current store isn't verified: they can only open its verification, or sign
 * out.
 */
export function JiraValidationPopup() {
  const api = useSessionApi();
  const { Translate } = useTranslate();
  const { handleLogOut } = useAuth();
  const { handleOpenUrl } = useGlobal();
  const { Registration_JiraValidation } = useFeatureFlagHook();
  const isKnown = useAppSelector((state) => state.modal.jiraApiCalled);
  const stores = useAppSelector((state) => state.store);
  const warning = isKnown && findEnrolmentWarning(stores);
  if (!warning) return null;

  const closeVerificationModal = async () => {
    // Closes the pop-up at once, so that its button can't be pressed twice.
    api.dispatch(resetJiraApiAction());
    signoutUserFromAirship();
    await handleLogOut();
    // The next user may need other feature flags. The sign-out doesn't wait for them.
    void api.dispatchApi(getFeatureFlagAction);
  };

  const { buttonText, description } = getEnrolmentTexts(Translate, warning);
  return (
    <JiraWarningPopup
      visible
      headerText={Translate.Verification_Personal_Documentation}
      messageText={description}
      confirmationText={buttonText}
      onConfirm={() => void handleOpenUrl(warning.link, Registration_JiraValidation)}
      onCloseModal={() => void closeVerificationModal()}
    />
  );
}
