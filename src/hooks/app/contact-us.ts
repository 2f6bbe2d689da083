import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';

interface ContactRequest<Route> {
  loginStatus: boolean;
  /**
   * True in countries whose users register with a commercial register number (CRN). There only
   * signed-in users can send the feedback form.
   */
  registrationFlowWithCRNAndCustomerID: boolean;
  /** A mail link. */
  url?: string;
  Translate: {
    Helpline_contact_us_failure_title: string;
    Helpline_contact_us_failure_message: string;
  };
  RedirectToView: (route: Route) => void;
  views: { userFeedback: Route };
  onCloseModal?: () => void;
}

/** Opens the feedback form, or the user's mail app if they have to sign in for the form. */
export async function onHandleContactUs<Route>({
  loginStatus,
  registrationFlowWithCRNAndCustomerID: requiresSignIn,
  url,
  Translate,
  RedirectToView,
  views,
  onCloseModal,
}: ContactRequest<Route>): Promise<void> {
  if (loginStatus || !requiresSignIn || !url) {
    onCloseModal?.();
    RedirectToView(views.userFeedback);
    return;
  }
  try {
    await links.open(url);
  } catch {
    showAlert(
      Translate.Helpline_contact_us_failure_title,
      Translate.Helpline_contact_us_failure_message,
    );
  }
}
